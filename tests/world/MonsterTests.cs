namespace Quorvane.Tests;

[Collection("client")]
public class MonsterTests
{
    const int ground = 240;

    readonly ClientHost host;

    public MonsterTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    /// <summary>Ten rows of air over a floor; the player stands far away.</summary>
    static Char openField()
    {
        var me = SmallWorld.map(100, ".", ".", ".", ".", ".", ".", ".", ".", ".", ".", "=", "=");
        (me.cx, me.cy) = (2000, ground);
        GameCanvas.gameTick = 0;
        return me;
    }

    static void update(Monster mob, int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            mob.update();
            GameCanvas.gameTick++;
        }
    }

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(2, 0, 15)]
    [InlineData(3, 0, 30)]
    [InlineData(3, 1, 40)]
    public void aWalkerKeepsThePaceOfItsKind(int speed, int mobId, int pixelsInTenSteps) => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, ground, speed: speed);
        mob.mobId = mobId;
        update(mob, 10);
        Assert.Equal(500 + pixelsInTenSteps, mob.x);
    });

    [Theory]
    [InlineData(Monster.MOVE_WALK1, 0, 0)]
    [InlineData(Monster.MOVE_FLY, -40, 40)]
    [InlineData(Monster.MOVE_FLY, -40, 40, true)]
    [InlineData(Monster.MOVE_HOP, -40, 5)]
    public void aRoamingMonsterStaysAboutItsHome(int moveKind, int highest, int lowest, bool wasStruckByThePlayer = false) => host.run(() =>
    {
        var me = openField();
        int homeY = moveKind == Monster.MOVE_FLY ? 150 : ground;
        var mob = SmallWorld.monster(500, homeY, moveKind);
        mob.targetChar = wasStruckByThePlayer ? me : null;
        bool reachedLeft = false, reachedRight = false;
        for (int i = 0; i < 3000; i++)
        {
            update(mob);
            Assert.InRange(mob.x, 500 - 65, 500 + 65);
            Assert.InRange(mob.y, homeY + highest, homeY + lowest);
            reachedLeft |= mob.x < 450;
            reachedRight |= mob.x > 550;
        }
        Assert.True(reachedLeft && reachedRight);
    });

    [Fact]
    public void aMonsterPushedOutOfItsStripFliesHomeWithoutStoppingAtEveryStep() => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, 150, Monster.MOVE_FLY);
        (mob.x, mob.dir) = (700, -1);
        update(mob, 80);
        Assert.InRange(mob.x, 440, 560);
    });

    [Fact]
    public void aWalkerStopsAndLooksAtAPlayerWhoComesNear() => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground);
        me.cx = 470;
        update(mob);
        Assert.Equal((Monster.STATUS_STAND, -1), (mob.status, mob.dir));
    });

    [Fact]
    public void aBiteLandsWithTheLastFrameAndTheMonsterGoesHome() => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground);
        (me.cx, mob.hitDamage) = (530, 70);
        mob.attackChar(me);
        Assert.Equal((500, 1), (mob.x, mob.dir));

        update(mob, 2);
        Assert.Equal(1000, me.hp);
        update(mob);
        Assert.Equal(930, me.hp);

        update(mob, 30);
        Assert.Equal(930, me.hp);
        Assert.NotEqual(Monster.STATUS_ATTACK, mob.status);
    });

    [Theory]
    [InlineData(Monster.STATUS_DYING)]
    [InlineData(Monster.STATUS_WALK)]
    public void theHitOfAnInterruptedAttackIsNotLost(int newStatus) => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground);
        (me.cx, mob.hitDamage) = (530, 70);
        mob.attackChar(me);
        update(mob);
        mob.status = newStatus;
        update(mob, 3);
        Assert.Equal(930, me.hp);
    });

    [Theory]
    [InlineData(true, Monster.STATUS_STAND)]
    [InlineData(false, Monster.STATUS_WALK)]
    public void aMonsterKeepsStandingOnlyWhileWhoItFoughtIsStillThere(bool stays, int status) => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, ground);
        var other = SmallWorld.character(7, 530, ground);
        mob.attackChar(other);
        update(mob, 10);
        if (!stays)
            GameScreen.charsOnMap.removeElement(other);
        update(mob, 40);
        Assert.Equal(status, mob.status);
    });

    [Fact]
    public void aFarTargetIsShotAtAndTheShotBringsTheDamage() => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground);
        (me.cx, mob.hitDamage) = (560 + 30, 70);
        GameScreen.darts = [new ShortTableRecord { stepsPerUpdate = 3, speed = 4096 }];
        mob.attackChar(me);
        update(mob, 3);
        Assert.Equal((500, 1000), (mob.x, me.hp));

        for (int i = 0; i < 25; i++)
            OverlayEffect.updateAll(OverlayEffect.mainEffects);
        Assert.Equal(930, me.hp);
        Assert.Equal(0, OverlayEffect.mainEffects.size());
    });

    /// <summary>It can't walk back, so it must not wait for its arrival at home.</summary>
    [Fact]
    public void aMonsterThatCannotWalkIsNotStuckInItsStrike() => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground, Monster.MOVE_STILL);
        me.cx = 545;
        mob.attackChar(me);
        update(mob, 10);
        Assert.NotEqual(Monster.STATUS_ATTACK, mob.status);
    });

    [Theory]
    [InlineData(1)]
    [InlineData(58)]
    [InlineData(66)]
    [InlineData(76)]
    public void everyKindRecoversFromAHit(int template) => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, ground, template: template);
        update(mob);
        mob.injure();
        Assert.Equal(Monster.STATUS_HURT, mob.status);
        update(mob, 20);
        Assert.NotEqual(Monster.STATUS_HURT, mob.status);
    });

    [Fact]
    public void aDeadMonsterIsThrownBouncesAndWaitsForItsReturnWithFullHp() => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, ground - 1);
        update(mob);
        mob.startDie();
        int highest = mob.y;
        for (int i = 0; i < 60; i++)
        {
            update(mob);
            highest = mob.status == Monster.STATUS_DYING ? Math.Min(highest, mob.y) : highest;
        }
        Assert.True(highest < ground - 4);
        Assert.Equal((Monster.STATUS_GONE, 100), (mob.status, mob.hp));
        Assert.True(GameScreen.monstersOnMap.contains(mob));
    });

    /// <summary>A pet's id is a character id, and may be the number of a monster of the map.</summary>
    [Fact]
    public void aDyingPetTakesNoOrdinaryMonsterAlong() => host.run(() =>
    {
        openField();
        for (int i = 0; i < 3; i++)
            SmallWorld.monster(300 + 100 * i, ground);
        var pet = SmallWorld.monster(500, ground - 1);
        (pet.isPet, pet.mobId) = (true, 2);
        pet.startDie();
        update(pet, 60);
        Assert.Equal(3, GameScreen.monstersOnMap.size());
        Assert.False(GameScreen.monstersOnMap.contains(pet));
    });

    [Fact]
    public void anEleventhKindReleasesOnlySpritesThatNobodyNeeds() => host.run(() =>
    {
        openField();
        for (int id = 1; id <= 10; id++)
            SmallWorld.kind(id, 1, 1, 30);
        SmallWorld.kind(20, 1, 1, 30);
        Monster.mapTemplateIds.removeAllElements();
        var pet = SmallWorld.monster(500, ground, template: 3);
        Monster.mapTemplateIds.removeAllElements();
        SmallWorld.kind(4, 1, 1, 30);
        SmallWorld.kind(5, 1, 1, 30);
        for (int id = 6; id <= 12; id++)
            SmallWorld.kind(id, 1, 1, 30);

        SmallWorld.monster(600, ground, template: 20);
        Assert.NotNull(pet.getTemplate()!.sprite);
        Assert.NotNull(Monster.templates[20].sprite);
        Assert.Null(Monster.templates[7].sprite);
    });

    [Fact]
    public void anEmptyRowOfTheServersFrameTableLeavesTheBuiltInFrames() => host.run(() =>
    {
        openField();
        var mob = SmallWorld.monster(500, ground);
        mob.getTemplate()!.sprite!.dataKind = 2;
        Controller.mobFrameTables.put("1", [[7], [], [8, 8]]);
        update(mob, 5);
        Assert.Equal(8, mob.frame);
        mob.attackChar(Char.myCharacter());
        update(mob, 3);
        Assert.Equal(9, mob.frame);
    });

    [Fact]
    public void theWhiteStripSlidesAfterTheLostHp() => host.run(() =>
    {
        var me = openField();
        var mob = SmallWorld.monster(500, ground);
        mob.getTemplate()!.sprite!.image = Image.createImage(8, 8);
        mob.hp = 40;
        mob.updateHpBar();
        (me.mobFocus, mob.hpBarImage) = (mob, Image.createImage(24, 4));
        Assert.Equal((40, 100), (mob.hpPercent, mob.hpPercentShown));
        host.draw(g =>
        {
            for (int i = 0; i < 60; i++, GameCanvas.gameTick++)
                mob.paint(g);
        });
        Assert.Equal(40, mob.hpPercentShown);
    });

    [Fact]
    public void theShadowOfAFlyerClimbsTheHillsBelowIt() => host.run(() =>
    {
        SmallWorld.map(60, ".", ".", ".", ".", ".", ".", "....................=====.", "....................#####.", "=", "#");
        var mob = SmallWorld.monster(400, 60, Monster.MOVE_FLY);
        int[] heights = [.. new[] { 400, 479, 480, 590, 600, 700, 500 }.Select(x =>
        {
            (mob.x, mob.xFirst) = (x, x);
            mob.standTimer = 100;
            mob.status = Monster.STATUS_STAND;
            update(mob);
            return mob.shadowY;
        })];
        Assert.Equal([192, 192, 144, 144, 192, 192, 144], heights);
    });
}
