/*
 * Plays layered skill effects on a small test map and checks how many steps they last, what they
 * do to characters and monsters, and that their targets are let go. The tests call caster() inside
 * host.run to empty the effect list, build the map and set the clock, and only then create an
 * EffectEnd. They step it with play(), or with a loop of their own where flags must be read
 * between steps. Lists, map and clock are static game state, so caster() has to come before the
 * effect.
 */
namespace Quorvane.Tests;

[Collection("client")]
public class SkillEffectTests
{
    readonly ClientHost host;

    public SkillEffectTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static Char caster()
    {
        SkillEffectList.reset();
        // Eight open rows lie over one row of ground, so with tiles of 24 pixels the ground starts
        // at y = 8 * 24 = 192, where the caster is put.
        var me = SmallWorld.map(100, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (me.cx, me.cy, me.dir) = (300, 192, 1);
        // Only the starting value is real time; tests that depend on durations add 33 ms a step by
        // hand, so their step counts don't hang on the speed of the machine.
        GameCanvas.timeNow = SystemUtil.currentTimeMillis();
        return me;
    }

    /// <summary>Updates a layered effect with a clock of 33 ms a step, as the game screen does, until it is over.</summary>
    int play(EffectEnd effect, int maxSteps = 2000)
    {
        host.run(() => GameScreen.addSkillEffect(effect));
        for (int step = 1; step <= maxSteps; step++)
        {
            host.run(() =>
            {
                GameCanvas.timeNow += 33;
                GameCanvas.gameTick++;
                SkillEffectList.updateAll();
            });
            // Painting at every third step takes the painters through the phases of the effect;
            // the pixels themselves aren't checked here.
            if (step % 3 == 0)
                host.draw(g =>
                {
                    SkillEffectList.belowLayer.paintLayer(g);
                    SkillEffectList.aboveLayer.paintLayer(g);
                    SkillEffectList.topLayer.paintLayer(g);
                    SkillEffectList.screenLayer.paintLayer(g);
                });
            // The flag is read after an update, so the smallest result is 1, even for an effect
            // that was finished before it was added.
            if (effect.finished)
                return step;
        }
        // -1 lies outside the ranges the callers expect, so an effect that doesn't end fails its
        // test instead of running on.
        return -1;
    }

    /// <summary>
    /// A duration in milliseconds turns into steps of 33 ms: after 30 steps only 990 ms have
    /// passed, after 31 steps 1023 ms, hence the lower bound of 31 in the rows with 1000.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 0, 101, 101)]
    [InlineData(1, 3, 0, 101, 101)]
    [InlineData(3, 0, 0, 90, 90)]
    [InlineData(9, 1, 1000, 31, 37)]
    [InlineData(10, 0, 0, 23, 26)]
    [InlineData(11, 0, 0, 23, 26)]
    [InlineData(16, 0, -1, 24, 24)]
    [InlineData(16, 1, 1000, 31, 32)]
    [InlineData(17, 0, -1, 16, 16)]
    public void anEffectAtAPointEndsOnTime(int type, int subType, short duration, int earliest, int latest)
    {
        var effect = host.run(() =>
        {
            caster();
            return new EffectEnd(type, subType, 0, 300, 150, type < 3 ? 0 : 1, 0, duration, null);
        });
        Assert.InRange(play(effect), earliest, latest);
    }

    /// <summary>
    /// 2000 ms are passed at step 61 (60 * 33 = 1980), the lower bound for types 20 and 22. Types
    /// 24 and 25 outlast their duration: 1500 ms would be 46 steps, yet at least 60 are expected.
    /// </summary>
    [Theory]
    [InlineData(18, 0, -1, 10, 10)]
    [InlineData(18, 1, -1, 13, 13)]
    [InlineData(19, 0, -1, 9, 9)]
    [InlineData(20, 0, 2000, 61, 62)]
    [InlineData(21, 0, -1, 24, 24)]
    [InlineData(22, 0, 2000, 61, 62)]
    [InlineData(23, 0, -1, 16, 16)]
    [InlineData(24, 0, 1000, 36, 38)]
    [InlineData(25, 0, 1500, 60, 90)]
    public void anEffectOnACasterEndsOnTime(int type, int subType, short duration, int earliest, int latest)
    {
        // The target stands 200 pixels ahead of the caster, at x = 500 or x = 100. Calling
        // caster() in both passes keeps the second from inheriting effects of the first.
        foreach (int dir in new[] { 1, -1 })
        {
            var effect = host.run(() =>
            {
                var me = caster();
                me.dir = dir;
                return new EffectEnd(type, subType, 0, me, new EffectSprite { x = 300 + 200 * dir, y = 180 }, 1, duration, 30);
            });
            Assert.InRange(play(effect), earliest, latest);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void aBeamHoldsTogetherWhileTheScreenShakes(int dir)
    {
        var beam = host.run(() =>
        {
            var me = caster();
            me.dir = dir;
            var beam = new EffectEnd(24, 0, 0, me, new EffectSprite { x = me.cx + 210 * dir, y = me.cy }, 1, 5000, 0);
            for (int i = 0; i < 20; i++)
                beam.update();
            return beam;
        });
        // The shift by one pixel plays the part of the shaking screen. The check then reads x from
        // 20 to 199 pixels ahead of the caster, short of the target at 210, and takes a pixel of 0
        // for a gap in the beam.
        host.draw(g =>
        {
            g.translate(1, 0);
            beam.paint(g);
        });
        // at the height of the hands, from the hand to the head
        Assert.All(Enumerable.Range(20, 180), way => Assert.NotEqual(0, host.pixel((300 + way * dir) * DrawContext.zoomLevel, 180 * DrawContext.zoomLevel)));
    }

    /// <summary>
    /// Kind 1 goes with a character's id and kind 0 with a monster's. Nobody is created here with
    /// the id 999, so a target without an owner is covered too.
    /// </summary>
    static EffectSprite[] targets(Char c, Monster mob) => [new() { kind = 1, id = c.charId }, new() { kind = 0, id = mob.mobId }, new() { kind = 1, id = 999 }];

    [Fact]
    public void theEnergyBallSwallowsItsTargetsAndGivesThemBack()
    {
        var (me, mob, effect) = host.run(() =>
        {
            var me = caster();
            var mob = SmallWorld.monster(500, 192);
            return (me, mob, new EffectEnd(26, 0, 0, 500, 180, 2, 0, 6000, targets(me, mob)));
        });
        host.run(() => GameScreen.addSkillEffect(effect));
        // Holding and hiding are collected over the whole run because they needn't happen in the
        // same step, but character and monster must share a state within one step. The limit of
        // 400 steps is 13.2 s of game time, more than twice the 6000 ms of the ball.
        bool held = false, hidden = false;
        for (int i = 0; i < 400 && !effect.finished; i++)
            host.run(() =>
            {
                GameCanvas.timeNow += 33;
                SkillEffectList.updateAll();
                held |= me.drawAtFixed && mob.isHeld;
                hidden |= me.hiddenByEffect && mob.isHidden;
            });
        Assert.True(held && hidden && effect.finished);
        Assert.False(me.drawAtFixed || me.hiddenByEffect || mob.isHeld || mob.isHidden);
    }

    /// <summary>The own character lives for the whole run: held for ever, the player would stay invisible and frozen.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(120)]
    public void anEnergyBallThatIsClearedLetsItsTargetsGo(int after) => host.run(() =>
    {
        var me = caster();
        var mob = SmallWorld.monster(500, 192);
        GameScreen.addSkillEffect(new EffectEnd(26, 0, 0, 500, 180, 2, 0, 6000, targets(me, mob)));
        for (int i = 0; i < after; i++)
            SkillEffectList.updateAll();
        // This makes sure the ball has really taken the character; otherwise the check after
        // clearAll() would pass without proving anything.
        Assert.True(me.drawAtFixed || me.hiddenByEffect);
        SkillEffectList.clearAll();
        Assert.False(me.drawAtFixed || me.hiddenByEffect || mob.isHeld || mob.isHidden);
    });

    /// <summary>Monsters of all maps have the same numbers.</summary>
    [Fact]
    public void anEnergyBallOfTheLastMapSwallowsNobodyOnTheNext() => host.run(() =>
    {
        var me = caster();
        GameScreen.addSkillEffect(new EffectEnd(26, 0, 0, 500, 180, 2, 0, 6000, targets(me, SmallWorld.monster(500, 192))));
        for (int i = 0; i < 60; i++)
            SkillEffectList.updateAll();
        Assert.True(me.drawAtFixed);

        // After the objects of the map are cleared, sixty more updates would give a ball that
        // lived on the time to seize the new monster or the character again.
        GameScreen.clearMapObjects();
        var mob = SmallWorld.monster(300, 192);
        for (int i = 0; i < 60; i++)
            SkillEffectList.updateAll();
        Assert.False(me.drawAtFixed || me.hiddenByEffect || mob.isHeld || mob.isHidden);
    });

    [Fact]
    public void theBigBallPushesTheCasterBackButNotThroughAWall()
    {
        // -1 means no wall, and the caster is pushed 9 pixels, from 300 to 291. Tile 11 covers x =
        // 264 to 287, directly behind the caster's own tile, and lets him move only 1 pixel, to
        // 299. His y of 191 puts him in the row that gets the wall flag.
        foreach (int wallX in new[] { -1, 11 })
        {
            var (me, effect) = host.run(() =>
            {
                var me = caster();
                if (wallX >= 0)
                    TileMap.addFlagsAt(wallX * TileMap.tileSize, 191, TileMap.WALL_LEFTWARD);
                (me.cx, me.cy) = (300, 191);
                return (me, new EffectEnd(25, 0, 0, me, new EffectSprite { x = 600, y = 180 }, 1, 300, 0));
            });
            play(effect);
            Assert.Equal(wallX < 0 ? 291 : 299, me.cx);
        }
    }

    [Fact]
    public void anEffectThatCannotBeginIsDroppedQuietly()
    {
        var effect = host.run(() =>
        {
            caster();
            return new EffectEnd(16, 9, 0, 300, 150, 1, 0, -1, null);
        });
        // Sub-type 9 leaves the effect finished as soon as it is constructed. Adding it must do no
        // harm: play() notices the end after its first step, and the top layer is left empty.
        Assert.True(effect.finished);
        Assert.Equal(1, play(effect));
        Assert.Equal(0, SkillEffectList.topLayer.size());
    }

    /// <summary>
    /// Directions count down as the angle grows and wrap from 0 to 23 between 194 and 195. An angle
    /// of 90 is six steps of 15, so 12 - 6 = 6; direction 12 lies on both sides of angle 0, as the
    /// rows 0 and 346 show.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(16, 11)]
    [InlineData(90, 6)]
    [InlineData(179, 1)]
    [InlineData(194, 0)]
    [InlineData(195, 23)]
    [InlineData(345, 13)]
    [InlineData(346, 12)]
    public void aPieceKnowsItsDirection(int angle, int direction) => Assert.Equal(direction, new EffectSprite().directionOf(angle));
}
