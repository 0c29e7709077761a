/*
 * Checks the states a character can be in besides plain movement: damage and shown hp, death and
 * revival, buffs, holds, teleports, mounts and name labels. Tests start from player(), which puts
 * the own character on flat ground, then set fields or give orders and advance with run(). Some
 * outcomes live outside the character, in the screen's center button, the input lock and the
 * game's pulses; as these are static or shared, tests set them by hand where they matter.
 */
using static Quorvane.Tests.SmallWorld;

namespace Quorvane.Tests;

[Collection("client")]
public class CharModeTests
{
    const int Ground = 192;

    readonly ClientHost host;

    public CharModeTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    static Char player()
    {
        var me = SmallWorld.map(60, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (me.cx, me.cy, me.statusMe) = (200, Ground, Char.StateStand);
        return me;
    }

    /// <summary>
    /// The bar stays at 1000 for 20 steps. Step 21 covers half of the gap of 800 and shows 600, and
    /// further steps halve the rest until 200 is reached.
    /// </summary>
    [Fact]
    public void theShownHpWaitsForTheFlashThenHalvesItsWayDown() => host.run(() =>
    {
        var me = player();
        me.hpShown = 1000;
        me.takeDamage(800, 0, false, false);
        me.showHit();
        run(me, 20);
        Assert.Equal((200, 1000, false), (me.hp, me.hpShown, me.hitFlash));
        run(me);
        Assert.Equal(600, me.hpShown);
        run(me, 20);
        Assert.Equal(200, me.hpShown);
    });

    [Fact]
    public void aBlowOnSomebodyElseLeavesTheOwnBarsAlone() => host.run(() =>
    {
        player();
        var screen = GameScreen.getInstance();
        // Cleared first, because a flash left by an earlier blow on the player would look like a
        // failure.
        screen.hpFlash = screen.mpFlash = false;
        var other = SmallWorld.character(7, 300, Ground);
        other.takeDamage(10, 0, false, false);
        other.showHit();
        Assert.False(screen.hpFlash || screen.mpFlash);
    });

    /// <summary>
    /// The center button is the dead player's way back. Another character's revival must leave the
    /// same object in place; the player's own removes it and also frees movement and input.
    /// </summary>
    [Fact]
    public void whoeverRisesAgainIsFreeAndOnlyThePlayerLosesTheWayBack() => host.run(() =>
    {
        var me = player();
        me.dieOnNextHit = Char.inputLocked = true;
        me.startDeathFlight(200, Ground);
        run(me, 40);
        var wayBack = GameScreen.getInstance().center;
        Assert.NotNull(wayBack);

        var other = SmallWorld.character(7, 300, Ground);
        other.startDeathFlight(300, Ground);
        other.revive();
        Assert.Same(wayBack, GameScreen.getInstance().center);

        me.revive();
        Assert.Equal((null, false, false, false), (GameScreen.getInstance().center, me.lockMove, me.dieOnNextHit, Char.inputLocked));
    });

    [Fact]
    public void ordersThatComeLateDoNotRaiseTheDead() => host.run(() =>
    {
        // Each of these touches the state or position of a character and would be able to
        // interrupt a death flight if it were obeyed.
        Action<Char>[] orders =
        [
            c => c.sleepFor(0), c => c.sleepFor(60), c => c.startTeleport(300, Ground, 0), c => c.hideFlags = [0, 300, 100],
            c => c.returnTo(300, 100), c => c.noBlink = true, c => c.isLeavingUp = true,
        ];
        foreach (var order in orders)
        {
            var me = player();
            // Without this, the button left by the order before could pass for the one this death
            // has to create.
            GameScreen.getInstance().center = null;
            me.startDeathFlight(200, Ground);
            order(me);
            run(me, 40);
            Assert.Equal((Char.StateDead, true, true), (me.statusMe, me.lockMove, GameScreen.getInstance().center != null));
            // Some orders leave holds or flags behind, so these are cleared before the check that
            // the revived player stands within two steps.
            me.revive();
            me.endHolds();
            me.isLeavingUp = false;
            run(me, 2);
            Assert.Equal((Char.StateStand, false), (me.statusMe, me.lockMove));
        }
    });

    /// <summary>
    /// The damage of 5000 is more than he has, yet hp stops at 0 instead of going below, and the
    /// flag is used up by the blow.
    /// </summary>
    [Fact]
    public void aBlowThatWasToKillKills() => host.run(() =>
    {
        var me = player();
        me.dieOnNextHit = true;
        me.takeDamage(5000, 500, false, false);
        Assert.Equal((0, 0, Char.StateDying, false), (me.hp, me.mp, me.statusMe, me.dieOnNextHit));
    });

    /// <summary>
    /// Starting from 500 hp and 50 mp, one short pulse adds param: 30 gives 530, while 9999 stops
    /// at the maximum of 1000. Poison takes 30 even with a param of 0.
    /// </summary>
    [Theory]
    [InlineData(BuffTemplate.HealBoth, 30, 530, 80)]
    [InlineData(BuffTemplate.InvisibleAndHealBoth, 30, 530, 80)]
    [InlineData(BuffTemplate.HealHp, 30, 530, 50)]
    [InlineData(BuffTemplate.HealHpToo, 9999, 1000, 50)]
    [InlineData(BuffTemplate.Poison, 0, 470, 50)]
    public void aBuffWorksOnEveryPulse(int kind, int param, int hp, int mp) => host.run(() =>
    {
        var me = player();
        CharBuff.templates = [new BuffTemplate { kind = (sbyte)kind }];
        me.buffs.addElement(new CharBuff(0, 0, 3999, (short)param));
        // The time is given in milliseconds and cut to whole seconds, so 3999 gives 3.
        Assert.Equal(3, me.buffs.firstElement().seconds);
        (me.hp, me.mp) = (500, 50);
        // The pulses are static and might still be on; the first step shows that nothing happens
        // between pulses.
        GameCanvas.pulseShort = GameCanvas.pulseLong = false;
        run(me);
        Assert.Equal((500, 50), (me.hp, me.mp));
        GameCanvas.pulseShort = true;
        run(me);
        Assert.Equal((hp, mp), (me.hp, me.mp));
    });

    /// <summary>Heroes of some years come near the largest number; one more would be less than none.</summary>
    [Fact]
    public void whoHasTheMostHpDoesNotFallDeadWhileResting() => host.run(() =>
    {
        // Adding 9 to int.MaxValue would wrap around to a negative number, which counts as dead,
        // so both values must stay at the limit.
        var me = player();
        (me.hp, me.hpMax, me.mp, me.mpMax, me.hpRegen, me.mpRegen) = (int.MaxValue, int.MaxValue, int.MaxValue, int.MaxValue, 9, 9);
        GameCanvas.pulseLong = true;
        run(me);
        Assert.Equal((int.MaxValue, int.MaxValue), (me.hp, me.mp));
    });

    /// <summary>
    /// For 150 steps the speed of 4 has no effect. The hold ends within the next two, and by then a
    /// single step has brought him to 204.
    /// </summary>
    [Fact]
    public void aHoldAtAPointFreezesTheCharacterAndEndsByItself() => host.run(() =>
    {
        var me = player();
        (me.drawAtFixed, me.statusMe, me.vx) = (true, Char.StateRun, 4);
        run(me, 150);
        Assert.Equal((200, true), (me.cx, me.drawAtFixed));
        run(me, 2);
        Assert.Equal((204, false), (me.cx, me.drawAtFixed));
    });

    [Fact]
    public void aTeleportLandsWhereTheServerSaid() => host.run(() =>
    {
        var me = player();
        // A walk that was under way must be dropped, or it would lead him away from the new place.
        me.currentMovePoint = new MovePoint(900, Ground);
        me.startTeleport(600, 100, 1);
        run(me);
        // The sent position equals the new one, so the teleport leaves no difference to report. He
        // then falls from 100 to the ground.
        Assert.Equal((600, 100, 600, 100, Char.StateFall, null), (me.cx, me.cy, me.xSent, me.ySent, me.statusMe, me.currentMovePoint));
        run(me, 60);
        Assert.Equal((600, Ground, Char.StateStand), (me.cx, me.cy, me.statusMe));
    });

    [Fact]
    public void aMountComesOnALongFlightAndLeavesAtTheGround() => host.run(() =>
    {
        var me = player();
        me.bodyItems = [null, new Item { template = new ItemTemplate(900, 23, 0, "", "", 1, 0, 0, 5, false) }];
        bool came = false;
        (me.statusMe, me.vy, me.vx, me.dir) = (Char.StateJump, -10, 4, 1);
        for (int i = 0; i < 120; i++)
        {
            // Keeps the flight going, since no key is pressed that would do so.
            if (me.statusMe == Char.StateFly)
                me.vx = 5;
            run(me);
            // The mount may not set out before 70 pixels of flight are covered.
            if (me.flightDistance < 70 && !came)
                Assert.False(me.mountArriving);
            came |= me.mountOld;
        }
        // Once it has come, the mount shares the rider's position exactly. Without further pushes
        // the flight ends and the mount is gone on landing.
        Assert.Equal((true, 30005, me.cx, me.cy), (came, me.mountId, me.mountX, me.mountY));
        run(me, 100);
        Assert.Equal((Char.StateStand, false), (me.statusMe, me.mountOld));
    });

    [Fact]
    public void othersRideTheirMountsToo() => host.run(() =>
    {
        player();
        var other = SmallWorld.character(7, 200, Ground);
        other.setMount(30005);
        // Twelve points lead 40 pixels on and 30 up each time, no higher than y 70, which keeps
        // the other character in flight long enough for the mount to come.
        for (int i = 0; i < 12; i++)
        {
            other.moveTo(other.cx + 40, Math.Max(other.cy - 30, 70), 0);
            run(other, 10);
        }
        Assert.True(other.mountOld);
        Assert.Equal((other.cx, other.cy), (other.mountX, other.mountY));
    });

    /// <summary>
    /// Names 30 pixels apart hide each other, both of them, while one 170 pixels from its neighbour
    /// stays visible.
    /// </summary>
    [Fact]
    public void aNameGivesWayToSomebodyTooClose() => host.run(() =>
    {
        player();
        var left = SmallWorld.character(7, 300, Ground);
        var right = SmallWorld.character(8, 330, Ground);
        var alone = SmallWorld.character(9, 500, Ground);
        foreach (var c in new[] { left, right, alone })
        {
            GameCanvas.gameTick = 20;
            c.updateLabelVisibility();
        }
        Assert.Equal((false, false, true), (left.labelVisible, right.labelVisible, alone.labelVisible));
    });
}
