/*
 * Plays the attacks, the death and the grab of a boss character on a small flat map. Each test
 * takes the boss from boss(), gives him an order as the server would, and lets play() alternate
 * updates and pictures until the outcome can be read. The player, the list of characters and the
 * game tick are static, so boss() sets the scene anew each time.
 */
namespace Quorvane.Tests;

[Collection("client")]
public class BossCharTests
{
    /// <summary>
    /// Eight empty rows of 24 pixels lie above the ground row, which puts its top at 192.
    /// </summary>
    const int Ground = 192;

    readonly ClientHost host;

    public BossCharTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static BossChar boss()
    {
        var me = SmallWorld.map(60, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (me.cx, me.cy, me.statusMe) = (700, Ground, Char.StateStand);
        var boss = new BossChar { charId = 9, clanId = -100, cx = 300, cy = Ground, groundX = 300, groundY = Ground, dir = -1 };
        GameScreen.charsOnMap.addElement(boss);
        return boss;
    }

    /// <summary>One step and one picture at a time, as in the game.</summary>
    void play(BossChar boss, int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            GameCanvas.gameTick++;
            boss.update();
            host.draw(boss.paint);
        }
    }

    /// <summary>
    /// Damages belong to targets by index, so the null target uses up the 5. After 30 steps the
    /// shot is still flying and nobody is hurt; ten steps later 100 and 200 are taken, and he faces
    /// left again.
    /// </summary>
    [Fact]
    public void aShotStrikesAllTargetsWhereItWasAimed() => host.run(() =>
    {
        var b = boss();
        var other = SmallWorld.character(7, 600, Ground);
        b.setAttack(BossChar.Cast, 600, Ground, [Char.myCharacter(), null, other], [100, 5, 200]);
        play(b, 30);
        Assert.Equal((1000, 1, true), (other.hp, b.dir, b.shotFlying));
        play(b, 10);
        Assert.Equal((900, 800, -1, BossChar.None, 0), (Char.myCharacter().hp, other.hp, b.dir, b.action, b.shotOffset));
    });

    /// <summary>
    /// Null targets are skipped without shifting the damages, and he ends at x 100, where the last
    /// target stands.
    /// </summary>
    [Fact]
    public void aDashGoesFromTargetToTarget() => host.run(() =>
    {
        var b = boss();
        var (first, last) = (SmallWorld.character(7, 600, Ground), SmallWorld.character(8, 100, Ground));
        b.setAttack(BossChar.Rise, 600, Ground, [null, first, null, last], [1, 100, 1, 200]);
        play(b, 60);
        Assert.Equal((900, 800, BossChar.None, 100), (first.hp, last.hp, b.action, b.cx));
    });

    [Fact]
    public void theNameBesideHimStaysInItsPlaceWhileHeStrikes() => host.run(() =>
    {
        var b = boss();
        var other = SmallWorld.character(7, 310, Ground);
        (b.name, b.typePk, other.name, other.typePk) = ("master", Char.PkHostile, "pupil", Char.PkHostile);
        int liftOfOther()
        {
            // The boss is painted before the other within one writing frame, so the lift read
            // afterwards belongs to this picture.
            host.draw(g =>
            {
                WorldWriting.startFrame();
                b.paint(g);
                other.paint(g);
            });
            return other.nameLift;
        }
        int lift = liftOfOther();
        Assert.NotEqual(0, lift);
        b.setAttack(BossChar.Cast, 600, Ground, [], []);
        Assert.Equal(lift, liftOfOther());
    });

    [Theory]
    [InlineData(BossChar.Dash)]
    [InlineData(BossChar.Cast)]
    [InlineData(9)]
    public void anAttackOnNobodyEnds(int action) => host.run(() =>
    {
        var b = boss();
        b.setAttack((sbyte)action, 400, Ground, [], []);
        play(b, 60);
        Assert.Equal(BossChar.None, b.action);
    });

    /// <summary>
    /// Death arrives in the middle of the stance; it must end the action as well, and he lies at
    /// the given point, 320.
    /// </summary>
    [Fact]
    public void aBossThatIsKilledInItsStanceLiesDown() => host.run(() =>
    {
        var b = boss();
        b.setAttack(BossChar.Stance, 400, Ground, [], []);
        play(b, 5);
        b.setPendingDeathPoint(320, Ground);
        play(b, 40);
        Assert.Equal((BossChar.None, Char.StateDead, 320), (b.action, b.statusMe, b.cx));
    });

    [Fact]
    public void theServerCanLetAGrabbedCharacterGo() => host.run(() =>
    {
        var b = boss();
        var me = Char.myCharacter();
        b.grab(me.charId);
        // Skips ahead in the grab sequence so that 40 steps are enough to bring the player within
        // 10 pixels of the boss at 300.
        b.grabEffect!.seqPos = 30;
        play(b, 40);
        Assert.True(me.cameraOnly);
        Assert.InRange(me.cx, 290, 310);

        // The player is left 2 pixels below the ground line; release and the next update lift him
        // back onto it and record his place as sent.
        me.cy = Ground + 2;
        me.releaseFromCarry();
        me.update();
        Assert.Equal((false, Ground, me.cx), (me.cameraOnly, me.cy, me.xSent));
    });
}
