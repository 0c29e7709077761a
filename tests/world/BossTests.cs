/*
 * Runs four kinds of server-driven bosses through attacks, walks, a leap and death. Tests prepare
 * the map with arena(), pick a boss by name through boss() and order attacks through attack(),
 * which hides their different signatures. Mob updates carry out blows and moves, while damage
 * brought by shots also needs the overlay effects to be updated. Targets start with 1000 hp and a
 * blow takes 50, so 950 means exactly one hit.
 */
namespace Quorvane.Tests;

[Collection("client")]
public class BossTests
{
    const int ground = 240;

    readonly ClientHost host;

    public BossTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static Char arena()
    {
        var me = SmallWorld.map(100, ".", ".", ".", ".", ".", ".", ".", ".", ".", ".", "=", "=");
        (me.cx, me.cy) = (600, ground);
        // The tick is static; a fixed start keeps a test from depending on how many steps earlier
        // ones made.
        GameCanvas.gameTick = 1;
        GameScreen.darts = [.. Enumerable.Repeat(new ShortTableRecord { stepsPerUpdate = 3, speed = 8192 }, 25)];
        return me;
    }

    /// <summary>
    /// Frame lists by row. The empty rows let an attack without frames of its own be tried as well.
    /// </summary>
    static readonly int[][] largeMobTable =
    [
        [0, 1], [2, 3, 4], [5, 6, 7, 8, 9, 10], [], [], [], [], [], [], [], [], [], [], [11, 12, 13], [], [4], [0],
    ];

    /// <summary>
    /// The frame table is stored under "5", the number the large mob is built with. All kinds are
    /// built at 480 but stand at 500, from which the expected positions are counted. A name that is
    /// not listed gives the effect boss.
    /// </summary>
    static ServerDrivenMob boss(string kind)
    {
        SmallWorld.kind(5, Monster.MOVE_WALK1, speed: 4, size: 50);
        Controller.mobFrameTables.put("5", largeMobTable);
        return kind switch
        {
            "walking" => new WalkingBossMob(0, 480, ground, 71, 100, 100, 0),
            "large" => new LargeMob(0, 480, ground, 5, 100, 100, 0),
            "boss" => new BossMob(0, 480, ground, 72, 100, 100, 3),
            _ => new EffectBossMob(0, 480, ground, 70, 100, 100, 0),
        };
    }

    static void attack(ServerDrivenMob boss, Char?[] targets, int kind)
    {
        // Null targets get a damage too, so both arrays keep the same length.
        int[] damages = [.. targets.Select(_ => 50)];
        switch (boss)
        {
            case WalkingBossMob b: b.attack(targets, damages, kind); break;
            case LargeMob b: b.attack(targets, damages, kind, 1); break;
            case BossMob b: b.attack(targets, damages, kind); break;
            case EffectBossMob b: b.attack(targets, damages, kind); break;
        }
    }

    /// <summary>
    /// hitStep is the number of the update in which the hp first drops; 0 means that the order
    /// itself already hurts. The ten updates beforehand show that earlier animation does not shift
    /// the hit, and the later ones up to 40 would reveal a second one.
    /// </summary>
    [Theory]
    [InlineData("walking", 3, 8)]
    [InlineData("walking", 4, 8)]
    [InlineData("boss", 0, 8)]
    [InlineData("boss", 2, 12)]
    [InlineData("effect", 1, 18)]
    [InlineData("effect", 2, 13)]
    [InlineData("effect", 4, 0)]
    [InlineData("large", 1, 4)]
    public void anAttackHitsOnceAtItsFrameWhateverWasPlayedBefore(string kind, int attackKind, int hitStep) => host.run(() =>
    {
        var me = arena();
        var mob = boss(kind);
        for (int i = 0; i < 10; i++)
            mob.update();

        attack(mob, [null, me], attackKind);
        int hitAt = me.hp < 1000 ? 0 : -1;
        for (int i = 1; i <= 40; i++)
        {
            mob.update();
            if (hitAt < 0 && me.hp < 1000)
                hitAt = i;
        }
        Assert.Equal((hitStep, 950), (hitAt, me.hp));
    });

    [Theory]
    [InlineData("boss", 1)]
    [InlineData("effect", 0)]
    public void aVolleyBringsItsDamageByShots(string kind, int attackKind) => host.run(() =>
    {
        var me = arena();
        var mob = boss(kind);
        attack(mob, [me], attackKind);
        for (int i = 0; i < 40; i++)
        {
            mob.update();
            // The shots are overlay effects, so updating the mob alone would not bring them to the
            // target.
            OverlayEffect.updateAll(OverlayEffect.mainEffects);
        }
        Assert.Equal((500, 950), (mob.x, me.hp));
    });

    /// <summary>
    /// The same mob takes all orders in turn, so each attack must also leave it ready for the next.
    /// Both an empty list and a list of nulls count as nobody.
    /// </summary>
    [Theory]
    [InlineData("walking", 3, 4)]
    [InlineData("boss", 0, 1, 2)]
    [InlineData("effect", 0, 1, 2, 4, 7)]
    [InlineData("large", 1, 2, 3, 4, 5, 6, 7, 8, 9, 10)]
    public void anAttackOnNobodyHarmsNobodyAndEnds(string kind, params int[] attackKinds) => host.run(() =>
    {
        var me = arena();
        var mob = boss(kind);
        foreach (int attackKind in attackKinds)
            foreach (Char?[] targets in new Char?[][] { [], [null, null] })
            {
                attack(mob, targets, attackKind);
                for (int i = 0; i < 200; i++)
                {
                    mob.update();
                    OverlayEffect.updateAll(OverlayEffect.mainEffects);
                }
                // one pose is held until the next order
                int end = (kind, attackKind) == ("effect", 7) ? Monster.STATUS_ATTACK : Monster.STATUS_STAND;
                // attackKind stands on both sides only so that a failure shows which attack it
                // was.
                Assert.Equal((attackKind, 1000, end), (attackKind, me.hp, mob.status));
            }
    });

    [Fact]
    public void aLargeMonsterWithoutTheRowOfItsAttackStillDealsTheDamage() => host.run(() =>
    {
        var me = arena();
        var mob = boss("large");
        attack(mob, [me], kind: 2);
        mob.update();
        Assert.Equal((950, Monster.STATUS_STAND), (me.hp, mob.status));
    });

    /// <summary>
    /// The second order comes before any update, while the mob is still at 500; it is then put at
    /// 900 at once, and the updates must not replay the older way to 800.
    /// </summary>
    [Fact]
    public void aLargeMonsterThatLagsBehindIsPlacedAndStaysThere() => host.run(() =>
    {
        arena();
        var mob = (LargeMob)boss("large");
        mob.moveTo(800, ground);
        mob.moveTo(900, ground);
        Assert.Equal(900, mob.x);
        for (int i = 0; i < 20; i++)
            mob.update();
        Assert.Equal(900, mob.x);
    });

    /// <summary>
    /// From 500 the ways are 60 and 61 pixels. With the speed of 4 given to kind 5, 61 is no whole
    /// number of steps, so a mob that only took full steps would pass 439 and turn back.
    /// </summary>
    [Theory]
    [InlineData("walking", 560, 1)]
    [InlineData("walking", 439, -1)]
    [InlineData("large", 560, 1)]
    [InlineData("large", 439, -1)]
    public void aBossThatArrivesDoesNotTurnAround(string kind, int x, int dir) => host.run(() =>
    {
        arena();
        var mob = boss(kind);
        mob.update();
        if (mob is WalkingBossMob walking)
            walking.moveTo(x);
        else
            ((LargeMob)mob).moveTo(x, -1);
        for (int i = 0; i < 60; i++)
            mob.update();
        Assert.Equal((x, dir, Monster.STATUS_STAND), (mob.x, mob.dir, mob.status));
    });

    [Fact]
    public void aLeapGoesOffTheScreenAndLandsOnItsPoint() => host.run(() =>
    {
        arena();
        var mob = (EffectBossMob)boss("effect");
        (mob.xFirst, mob.targetX, mob.yFirst, mob.targetY) = (800, 800, 200, 200);
        mob.leap();
        // y grows downward, so the smallest y is the highest point.
        int highest = mob.y;
        for (int i = 0; i < 150; i++)
        {
            mob.update();
            highest = Math.Min(highest, mob.y);
        }
        Assert.InRange(highest, -600, -490);
        Assert.Equal((800, 200, Monster.STATUS_STAND, 10), (mob.x, mob.y, mob.status, GameScreen.shakeTicks));
    });

    /// <summary>
    /// Checks the stored first position, which must include the shift from 480 to 500.
    /// </summary>
    [Fact]
    public void aRevivedBossStandsWhereItWasPlaced() => host.run(() =>
    {
        arena();
        Assert.All(["walking", "large", "boss", "effect"], kind => Assert.Equal((500, ground), (boss(kind).xFirst, boss(kind).yFirst)));
    });

    /// <summary>Its bar is shown even now.</summary>
    [Fact]
    public void aDeadBossHasAnEmptyBar() => host.run(() =>
    {
        arena();
        var mob = boss("boss");
        mob.startDie();
        Assert.Equal(0, mob.hpPercent);
    });
}
