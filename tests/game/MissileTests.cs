namespace Quorvane.Tests;

/// <summary>Arrows and darts of skills, shots of monsters, and the lists that drive overlay effects.</summary>
[Collection("client")]
public class MissileTests
{
    readonly ClientHost host;

    public MissileTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static ShortTableRecord dart(int steps = 3, int speed = 2048) => new()
    {
        stepsPerUpdate = (short)steps, speed = speed,
        trailImages = [1, 2, 3, 4], trailUnderImages = [1, 2, 3, 4], sparkImagesEven = [1, 2, 3, 4], sparkImagesOdd = [1, 2, 3, 4],
        headImages = [[1, 2, 3]], headUnderImages = [[1, 2, 3]], sparkChance = 50,
    };

    static Char player()
    {
        var me = SmallWorld.map(100, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        GameScreen.effects = [.. Enumerable.Range(1, 100).Select(i => new EffectTemplate { id = i, frames = [new EffectTemplateFrame()] })];
        GameScreen.darts = [dart()];
        (me.cx, me.cy) = (600, 192);
        TileMap.mapId = 5;
        return me;
    }

    [Theory]
    [InlineData(100, 0, new[] { 25, 43, 73, 86, 94, 97, 100 })]
    [InlineData(-40, 0, new[] { -20, -30, -35, -37, -40 })]
    [InlineData(3, 0, new[] { 3 })]
    public void anArrowNearsItsTargetByHalvesOrQuarters(int dx, int dy, int[] places) => host.run(() =>
    {
        var owner = player();
        (owner.cx, owner.cy) = (0, 0);
        owner.mobFocus = new Monster { x = dx, y = dy, mobId = 3 };
        var arrow = owner.projectile = new Projectile(owner, new ProjectileKind()) { life = 10 };
        foreach (int place in places[..^1])
        {
            arrow.update();
            Assert.Equal(place, arrow.x);
        }
        Assert.NotNull(owner.projectile);
        arrow.update();
        Assert.Null(owner.projectile);
    });

    [Theory]
    [InlineData(70, 0, 930, 81)]
    [InlineData(70, MonsterShot.harmless, 1000, 81)]
    [InlineData(70, MonsterShot.hitOnly, 1000, 80)]
    public void aShotBringsWhatItWasGiven(int hpDamage, int mpDamage, int hpAfter, int lastEffect) => host.run(() =>
    {
        var me = player();
        MonsterShot.create(400, 100, true, hpDamage, mpDamage, me, 0);
        var shot = (MonsterShot)OverlayEffect.mainEffects.elementAt(0)!;
        for (int i = 0; i < 60 && OverlayEffect.mainEffects.contains(shot); i++)
            shot.update();

        Assert.False(OverlayEffect.mainEffects.contains(shot));
        Assert.InRange(shot.x, 580, 620);
        Assert.Equal(hpAfter, me.hp);
        var effects = Enumerable.Range(0, OverlayEffect.mainEffects.size()).Select(i => (EffectInstance)OverlayEffect.mainEffects.elementAt(i)!);
        Assert.Equal(lastEffect, effects.Last().template.id);
    });

    [Fact]
    public void aShotThatCannotReachItsTargetHitsAllTheSame() => host.run(() =>
    {
        var me = player();
        me.cx = 30000;
        MonsterShot.create(400, 100, true, 70, 0, me, 0);
        var shot = (MonsterShot)OverlayEffect.mainEffects.elementAt(0)!;
        for (int i = 0; i < 20; i++)
            shot.update();
        Assert.Equal(1000, me.hp);
        shot.update();
        Assert.Equal((61, 930), (shot.stepCount, me.hp));
    });

    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(90, 12, 0, 5)]
    [InlineData(180, 8, 0, 2)]
    [InlineData(270, 4, 0, 6)]
    [InlineData(360, 0, 0, 0)]
    [InlineData(344, 1, 1, 0)]
    public void aDartIsTurnedToItsHeading(int heading, int sector, int column, int transform)
    {
        int found = MonsterShot.directionIndex(360 - heading);
        Assert.Equal((sector, column, transform), (found, MonsterShot.directionFrames[found], MonsterShot.directionTransforms[found]));
    }

    [Fact]
    public void aSkillsDartFindsAMovingTargetAndHitsOnce() => host.run(() =>
    {
        var owner = player();
        var mob = SmallWorld.monster(900, 192);
        owner.mobFocus = mob;
        owner.homingProjectile = new HomingProjectile(owner, 0, null, owner.cx, owner.cy - 20);
        int steps = 0;
        for (; owner.homingProjectile != null && steps < 100; steps++)
        {
            mob.x += 2;
            owner.homingProjectile.update();
        }
        Assert.InRange(steps, 5, 60);
    });

    [Fact]
    public void aDartKindCutShortIsDrawnWithWhatItHas()
    {
        ShortTableRecord[] kinds =
        [
            dart(), new(), new() { headImages = [[]], headUnderImages = [[1], []], trailImages = [1, 2, 3], sparkChance = 100, stepsPerUpdate = 1 },
        ];
        foreach (var kind in kinds)
        {
            host.run(() =>
            {
                var me = player();
                me.cx = 5000;
                GameScreen.darts = [kind];
                MonsterShot.create(400, 100, true, 1, 0, me, 0);
                MonsterShot.create(400, 100, true, 1, 0, me, 77);
                OverlayEffect.updateAll(OverlayEffect.mainEffects);
            });
            host.draw(g =>
            {
                for (int i = 0; i < OverlayEffect.mainEffects.size(); i++)
                    OverlayEffect.mainEffects.elementAt(i)!.paint(g);
            });
        }
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 6)]
    [InlineData(0, 3)]
    public void anEffectPlaysAsManyPassesAsAsked(int runs, int updates) => host.run(() =>
    {
        player();
        GameScreen.effects[4].frames = [new(), new(), new()];
        EffectInstance.create(5, 10, 10, runs);
        for (int i = 0; i < updates; i++)
        {
            Assert.Equal(1, OverlayEffect.mainEffects.size());
            OverlayEffect.updateAll(OverlayEffect.mainEffects);
        }
        Assert.Equal(0, OverlayEffect.mainEffects.size());
    });

    /// <summary>A hit lasts less than a picture takes to arrive that is asked for when its frame comes.</summary>
    [Fact]
    public void anEffectAsksForAllItsPicturesWhenItBegins() => host.run(() =>
    {
        player();
        IconImageStore.atlasTable = [];
        IconImageStore.entries = new ImageRegionPainter?[10];
        GameScreen.effects[4].frames = [new() { imageId = 3 }, new() { imageId = 4 }, new() { imageId = 7 }];
        EffectInstance.create(5, 10, 10, 1);
        Assert.Equal([3, 4, 7], Enumerable.Range(0, 10).Where(id => IconImageStore.entries[id] != null));
    });

    [Fact]
    public void anEffectThatTheServersTableLacksIsNotMade() => host.run(() =>
    {
        player();
        foreach (int id in new[] { -1, 0, 101, 30000 })
            EffectInstance.create(id, Char.myCharacter(), 1);
        Assert.Equal(0, OverlayEffect.mainEffects.size());
    });

    sealed class Broken : OverlayEffect
    {
        public override void update() => throw new InvalidOperationException("broken");
        public override void paint(DrawContext g) => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void aBrokenEffectNeitherStopsTheOthersNorStays()
    {
        host.run(() =>
        {
            player();
            OverlayEffect.mainEffects.addElement(new Broken());
            EffectInstance.create(5, 10, 10, 5);
        });
        host.draw(g => OverlayEffect.paintAll(OverlayEffect.mainEffects, g));
        Assert.Equal(2, OverlayEffect.mainEffects.size());
        host.run(() => OverlayEffect.updateAll(OverlayEffect.mainEffects));
        Assert.Equal(1, OverlayEffect.mainEffects.size());
    }
}
