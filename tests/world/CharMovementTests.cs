/*
 * Moves characters over small maps and compares where they end and in which state. The own
 * character is driven by speed, keys or a move point, others by points that arrive through moveTo,
 * and both advance through run(). Maps are lists of rows from the top down, and place() sets
 * position, state and speed at once. Expected values follow from the 24-pixel cells: with eight
 * rows above the ground it lies at 192, and 20 columns are 480 pixels wide. Later tests cover
 * holds, death, refused positions and map exits.
 */
using static Quorvane.Tests.SmallWorld;

namespace Quorvane.Tests;

/// <summary>How characters move over the grid: cells are 24 pixels, the ground line is the top of a ground cell.</summary>
[Collection("client")]
public class CharMovementTests
{
    readonly ClientHost host;

    public CharMovementTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    /// <summary>
    /// Direction follows the speed; without any speed he faces right.
    /// </summary>
    static Char place(Char c, int x, int y, int state, int vx = 0, int vy = 0)
    {
        (c.cx, c.cy, c.statusMe, c.vx, c.vy, c.dir) = (x, y, state, vx, vy, vx < 0 ? -1 : 1);
        return c;
    }

    /// <summary>
    /// One table entry: a map, a start, a number of steps and the position and state expected after
    /// them.
    /// </summary>
    public record Move(string what, string[] map, int x, int y, int state, int vx, int vy, int steps, int endX, int endY, int endState);

    /// <summary>
    /// A row with a single sign fills the whole width; in longer rows each sign is one cell. In
    /// ledge, columns 5 to 9 carry the platform, x 120 to 239, with its top at 96.
    /// </summary>
    static readonly string[] flat = [".", ".", ".", ".", ".", ".", ".", ".", "="];
    static readonly string[] walls = [".", ".", ".", ".", ".", ".", ".", "#....#....", "="];
    static readonly string[] ledge = [".", ".", ".", ".", ".....=====.", ".", ".", ".", "="];
    static readonly string[] lowRoof = [".", ".", ".", ".", ".", "^", ".", ".", "="];
    static readonly string[] slow = [".", ".", ".", ".", ".", ".", ".", "s", "="];

    const int Stand = Char.StateStand, Run = Char.StateRun, Jump = Char.StateJump, Fall = Char.StateFall, Fly = Char.StateFly, Dying = Char.StateDying;

    /// <summary>
    /// The results can be added up by hand. A run at 4 covers 4+3+2+1 = 10 pixels, a jump at -10
    /// rises 10+9+...+1 = 55, and a fall from rest covers 1+...+6 = 21 in six steps. Half of -3 is
    /// rounded down to -2. Speed in a fall stops growing at 8, so five steps make 40. The low roof
    /// ends at 144 and stops the feet 24 pixels below it, at 168.
    /// </summary>
    static readonly Move[] ownMoves =
    [
        new("a run without a key dies out", flat, 200, 192, Run, 4, 0, 10, 210, 192, Stand),
        new("a wall on the right stops the edge of the body", walls, 105, 192, Run, 4, 0, 3, 109, 192, Stand),
        new("a wall on the left stops the edge of the body", walls, 39, 192, Run, -4, 0, 3, 35, 192, Stand),
        new("slow ground halves a step, toward minus infinity to the left", slow, 200, 192, Run, -3, 0, 1, 198, 192, Run),
        new("a run off a ledge ends on the ground below", ledge, 236, 96, Run, 4, 0, 60, 288, 192, Stand),
        new("a jump rises 55 pixels, hangs and comes down", flat, 200, 192, Jump, 4, -10, 60, 250, 192, Stand),
        new("a low roof cuts the jump short", lowRoof, 200, 192, Jump, 0, -10, 6, 200, 168, Fall),
        new("the left edge of the map holds", flat, 12, 192, Run, -4, 0, 5, 10, 192, Stand),
        new("the right edge of the map holds", flat, 468, 192, Run, 4, 0, 5, 470, 192, Stand),
        new("a fall gains a pixel in each step", flat, 200, 20, Fall, 0, 0, 6, 200, 41, Fall),
        new("a long fall keeps its greatest speed", flat, 200, 20, Fall, 0, 8, 5, 200, 60, Fall),
        new("a fall ends on the ground line", flat, 200, 100, Fall, 0, 0, 40, 200, 192, Stand),
        new("who stands on nothing falls", flat, 200, 100, Stand, 0, 0, 40, 200, 192, Stand),
    ];

    /// <summary>
    /// Only the names are handed to the theory, and the test looks the move up with Single, so two
    /// moves may not share a name.
    /// </summary>
    public static TheoryData<string> ownMoveNames => [.. ownMoves.Select(m => m.what)];

    [Theory]
    [MemberData(nameof(ownMoveNames))]
    public void theOwnCharacterMovesOverTheGrid(string what) => host.run(() =>
    {
        var m = ownMoves.Single(m => m.what == what);
        var me = place(SmallWorld.map(20, m.map), m.x, m.y, m.state, m.vx, m.vy);
        run(me, m.steps);
        Assert.Equal((m.endX, m.endY, m.endState), (me.cx, me.cy, me.statusMe));
    });

    /// <summary>
    /// The platform at 96 lies above the recorded start of 150, so he falls through it to 192.
    /// Landing clears the record.
    /// </summary>
    [Fact]
    public void aFallThatBeganInFlightLandsAtOrBelowItsStart() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, ".", ".", ".", ".", "=", ".", ".", ".", "="), 200, 70, Fall);
        me.flyStartY = 150;
        run(me, 40);
        Assert.Equal((192, 0), (me.cy, me.flyStartY));
    });

    /// <summary>
    /// With the floor at 480, far below 200, the end of the flight grants 40 ticks of hovering.
    /// Over the flat map, 92 pixels above the ground, it grants none.
    /// </summary>
    [Fact]
    public void overAnAbyssAFlightThatEndsHangsInTheAirFirst() => host.run(() =>
    {
        string[] abyss = [.. Enumerable.Repeat(".", 20), "="];
        var me = place(SmallWorld.map(20, abyss), 200, 200, Fly);
        run(me, 1);
        Assert.Equal((Fall, 40), (me.statusMe, me.hoverTicks));

        me = place(SmallWorld.map(20, flat), 200, 100, Fly);
        me.hoverTicks = 0;
        run(me, 1);
        Assert.Equal((Fall, 0), (me.statusMe, me.hoverTicks));
    });

    [Theory]
    [InlineData(300, 192, 292)]     // along the ground: ends within 8 pixels of the point
    [InlineData(300, 60, 300)]      // up into the air, and back to the ground
    public void theOwnCharacterGoesToAPoint(int x, int y, int endX) => host.run(() =>
    {
        var me = place(SmallWorld.map(20, flat), 200, 192, Stand);
        bool performed = false;
        me.currentMovePoint = new MovePoint(x, y);
        // The button's action must run on arrival, which the listener records in performed.
        me.exitButton = new CommandButton(null, new Listener(() => performed = true), 7, null);
        run(me, 120);
        Assert.Equal((null, Stand, 192, true), (me.currentMovePoint, me.statusMe, me.cy, performed));
        Assert.InRange(me.cx, endX - 12, endX + 12);
    });

    /// <summary>
    /// The point lies straight below the platform, so he has to walk past its right end at 240
    /// before he can drop and turn back.
    /// </summary>
    [Fact]
    public void aPointBelowTheLedgeIsReachedOverItsEdge() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, ledge), 200, 96, Stand);
        me.currentMovePoint = new MovePoint(234, 192);
        run(me, 120);
        Assert.Equal((null, Stand, 192), (me.currentMovePoint, me.statusMe, me.cy));
    });

    /// <summary>
    /// The wall is two cells high, 48 pixels, which a jump of 55 just clears. It has to work from
    /// both sides.
    /// </summary>
    [Theory]
    [InlineData(60, 250)]
    [InlineData(250, 60)]
    public void aWalkLeadsOverTheWallsInItsWay(int from, int to) => host.run(() =>
    {
        string[] wall = [".", ".", ".", ".", ".", ".", ".....##.....", ".....##.....", "="];
        var me = place(SmallWorld.map(20, wall), from, 192, Stand);
        me.currentMovePoint = new MovePoint(to, 192);
        run(me, 150);
        Assert.Equal((null, Stand, 192), (me.currentMovePoint, me.statusMe, me.cy));
        Assert.InRange(me.cx, to - 16, to + 16);
    });

    /// <summary>
    /// The block spans x 120 to 215 and is three cells high, with its top at 120. Its 72 pixels are
    /// more than a single jump of 55.
    /// </summary>
    static readonly string[] step = [".", ".", ".", ".", ".", ".....####.....", ".....####.....", ".....####.....", "=", "="];

    /// <summary>
    /// The click goes through walkToPoint, because the clicked point itself lies in the earth and
    /// cannot be reached as it is.
    /// </summary>
    [Theory]
    [InlineData(60, 156, 204, 120)]     // into the earth of a step
    [InlineData(60, 132, 144, 120)]
    [InlineData(300, 156, 204, 120)]
    [InlineData(60, 300, 192, 192)]     // over one that is three tiles high
    [InlineData(100, 20, 204, 192)]     // at the map's side
    public void aClickIntoTheEarthEndsOnTopOfIt(int from, int x, int y, int endY) => host.run(() =>
    {
        var me = place(SmallWorld.map(20, step), from, 192, Stand);
        GameScreen.getInstance().walkToPoint(x, y);
        run(me, 150);
        Assert.Equal((null, Stand, endY), (me.currentMovePoint, me.statusMe, me.cy));
        Assert.InRange(me.cx, x - 24, x + 24);
    });

    /// <summary>
    /// Here the point inside the block is set directly, without walkToPoint. It stays out of reach,
    /// so the walk has to give up by itself instead of going on forever.
    /// </summary>
    [Fact]
    public void aWalkThatGainsNothingEnds() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, step), 60, 192, Stand);
        me.currentMovePoint = new MovePoint(132, 144);
        run(me, 150);
        Assert.Equal((null, Stand), (me.currentMovePoint, me.statusMe));
    });

    /// <summary>The floor isn't a wall: it would push the body into the bank.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void whoDropsBesideABankLandsOutsideOfIt(int dir) => host.run(() =>
    {
        string[] pond = [".", ".", ".", ".", ".", ".", "#####....#####", "#####....#####", "#"];
        // Tries each x of the gap between the banks, 120 to 215, but for the first. The start
        // height varies with x by up to 7 pixels, so the falls meet the edges at different points
        // of a step.
        for (int x = 121; x <= 215; x++)
        {
            var me = place(SmallWorld.map(20, pond), x, 60 + x % 8, Fall);
            me.dir = dir;
            run(me, 60);
            // The pixel above the feet may not be ground; otherwise he would be standing inside
            // the bank.
            Assert.Equal((Stand, false), (me.statusMe, TileMap.hasFlagsAt(me.cx, me.cy - 1, TileMap.GROUND)));
        }
    });

    /// <summary>
    /// The flight starts at 110, inside the platform's row of 96 to 119. He is set on top at 96,
    /// and the sent position must match at once.
    /// </summary>
    [Fact]
    public void aFlightThatALedgeCutsShortEndsOnTopOfItAndIsReported() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, ledge), 200, 110, Fly);
        me.currentMovePoint = new MovePoint(300, 160);
        run(me, 5);
        Assert.Equal((200, 96, Stand, 200, 96), (me.cx, me.cy, me.statusMe, me.xSent, me.ySent));
    });

    /// <summary>
    /// Wraps a lambda as a button's listener; the action number and the parameter are ignored.
    /// </summary>
    sealed class Listener(Action action) : IActionListener
    {
        public void perform(int actionId, object? parameter) => action();
    }

    /// <summary>
    /// Points to the right, to the left, up on the platform and at the place where he already
    /// stands. He may end standing or in the follow state, as both are states of rest.
    /// </summary>
    [Theory]
    [InlineData(260, 192, 260, 192)]
    [InlineData(150, 192, 150, 192)]
    [InlineData(230, 96, 230, 96)]      // up onto the ledge
    [InlineData(200, 192, 200, 192)]
    public void anotherCharacterWalksToThePointThatTheServerSent(int x, int y, int endX, int endY) => host.run(() =>
    {
        SmallWorld.map(20, ledge);
        var other = place(SmallWorld.character(7, 200, 192), 200, 192, Stand);
        other.moveTo(x, y, 0);
        run(other, 100);
        Assert.Equal((endX, endY), (other.cx, other.cy));
        Assert.Contains(other.statusMe, new[] { Stand, Char.StateFollow });
    });

    /// <summary>
    /// The point at 50 hangs in the air. He first reaches its x of 290 and then drops to 192
    /// without drifting.
    /// </summary>
    [Fact]
    public void whoStopsInTheAirFallsStraightDown() => host.run(() =>
    {
        SmallWorld.map(20, flat);
        var other = place(SmallWorld.character(7, 200, 40), 200, 40, Stand);
        other.moveTo(290, 50, 0);
        run(other, 100);
        Assert.Equal((290, 192), (other.cx, other.cy));
    });

    /// <summary>
    /// Points lie 72 pixels apart and get 18 steps each, which is 4 pixels a step. Steps are
    /// granted per batch, so the queue runs out just as the next batch comes; a frame outside 2 to
    /// 6 would mean that he stopped in between. The four points in all, 288 pixels, divide evenly
    /// into batches of 1, 2 or 4.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]     // a slow line brings so many together
    public void aRunOfPointsIsOneRunWithoutAStop(int together) => host.run(() =>
    {
        SmallWorld.map(60, flat);
        var other = place(SmallWorld.character(7, 200, 192), 200, 192, Stand);
        for (int x = 200; x < 488; x += 72 * together)
        {
            for (int i = 1; i <= together; i++)
                other.moveTo(x + 72 * i, 192, 0);
            for (int i = 0; i < 18 * together; i++)
            {
                run(other, 1);
                Assert.InRange(other.frame, 2, 6);
            }
        }
        Assert.Equal(488, other.cx);
    });

    [Theory]
    [InlineData(Stand)]
    [InlineData(Char.StateFollow)]
    public void whoWaitsBreathesEvenly(int state) => host.run(() =>
    {
        SmallWorld.map(20, flat);
        var other = place(SmallWorld.character(7, 200, 192), 200, 192, state);
        int[] breaths = new int[2];
        for (int i = 0; i < 62; i++)
        {
            run(other, 1);
            // A waiting character shows only frames 0 and 1; another one would run out of the
            // array and fail the test. In 62 steps they appear 22 and 40 times.
            breaths[other.frame]++;
        }
        Assert.Equal([22, 40], breaths);
    });

    /// <summary>
    /// The jump happens inside moveTo, before any step. It is taken for 101 pixels to the side, for
    /// 301 down and, with type 1, even for 10. The trail keeps the old position for 10 ticks.
    /// </summary>
    [Theory]
    [InlineData(301, 192, 0)]
    [InlineData(200, 493, 0)]
    [InlineData(210, 192, 1)]
    public void aFarPointIsTakenAtOnceAndLeavesAnAfterimage(int x, int y, int type) => host.run(() =>
    {
        SmallWorld.map(20, flat);
        var other = place(SmallWorld.character(7, 200, 192), 200, 192, Run);
        other.moveTo(x, y, type);
        Assert.Equal((x, y, 25, 200, 192, 10), (other.cx, other.cy, other.frame, other.trailX, other.trailY, other.trailTicks));
    });

    /// <summary>
    /// The map is only five rows high above the ground at 120, so he leaves its top soon. He must
    /// still come back to 120 with the input free again.
    /// </summary>
    [Fact]
    public void whoIsThrownUpOnALowMapComesDownAgain() => host.run(() =>
    {
        Char me = SmallWorld.map(40, ".", ".", ".", ".", ".", "=");
        place(me, 300, 120, Fall);
        me.isLeavingUp = true;
        run(me, 60);
        Assert.Equal((120, false, false), (me.cy, me.isLeavingUp, Char.inputLocked));
    });

    /// <summary>
    /// The exit reaches from y 120 to 192. Above it, at 60, he is stopped 36 pixels before the
    /// map's end at 960; level with it he gets as far as the usual 10.
    /// </summary>
    [Theory]
    [InlineData(60, 960 - 36)]
    [InlineData(150, 960 - 10)]
    public void whoFliesPastAnExitStaysInTheView(int y, int endX) => host.run(() =>
    {
        Char me = SmallWorld.map(40, flat);
        _ = new Waypoint(950, 120, 960, 192, false, false, "");
        place(me, 900, y, Jump, vx: 8, vy: -1);
        for (int i = 0; i < 12; i++)
        {
            // Eleven steps of 8 would carry him from 900 to 988, past the edge, so it is the limit
            // that decides where he ends.
            me.vx = i < 11 ? 8 : 0;
            run(me, 1);
        }
        Assert.Equal(endX, me.cx);
    });

    /// <summary>
    /// Each hold is tried alone on a fresh character running at 4, so one that is ignored shows as
    /// a changed x.
    /// </summary>
    [Fact]
    public void whoIsHeldDoesNotMove() => host.run(() =>
    {
        SmallWorld.map(20, flat);
        Action<Char>[] holds =
            [c => c.isStunned = true, c => c.isTrapped = true, c => c.heldBy = SmallWorld.character(8, 100, 192), c => c.showLink = true, c => c.isFrozenByServer = true, c => c.cameraOnly = true];
        foreach (var hold in holds)
        {
            var other = place(SmallWorld.character(7, 200, 192), 200, 192, Run, 4);
            hold(other);
            run(other, 5);
            Assert.Equal(200, other.cx);
        }
    });

    /// <summary>
    /// Each hold is in force when death is ordered, for the player and for another character alike;
    /// death has to win over it.
    /// </summary>
    [Fact]
    public void nothingHoldsTheDeadUpright() => host.run(() =>
    {
        var me = SmallWorld.map(20, flat);
        Action<Char>[] holds =
        [
            c => c.isStunned = true, c => c.isTrapped = true, c => c.heldBy = SmallWorld.character(8, 100, 192), c => c.showLink = true, c => c.isFrozenByServer = true,
            c => c.sleepFor(60), c => c.noBlink = true, c => c.startChargedSkill(0), c => c.startChargedSkill(1),
        ];
        foreach (var hold in holds)
        {
            foreach (var victim in new[] { me, SmallWorld.character(7, 200, 192) })
            {
                place(victim, 200, 192, Stand);
                hold(victim);
                victim.setPendingDeathPoint(200, 192);
                run(victim, 40);
                Assert.Equal(Char.StateDead, victim.statusMe);
            }
            // The player is used again for the next hold, so this one must not linger, while the
            // other character is made anew.
            me.endHolds();
        }
    });

    /// <summary>
    /// Zero hp is enough to start the flight, without an order. After seven steps he is 42 pixels
    /// up, and he comes down at the place where he was hit.
    /// </summary>
    [Fact]
    public void theDyingFlyInABowToWhereTheyLie() => host.run(() =>
    {
        SmallWorld.map(20, flat);
        var other = place(SmallWorld.character(7, 200, 192), 200, 192, Stand);
        other.hp = 0;
        run(other, 7);
        Assert.Equal((Dying, 150), (other.statusMe, other.cy));
        run(other, 30);
        Assert.Equal((Char.StateDead, 200, 192), (other.statusMe, other.cx, other.cy));
    });

    /// <summary>
    /// A place on the same ground, 50 pixels away, is taken at once. One in the air takes some
    /// steps and ends with a fall to 192. Either way the wait for a new map is called off.
    /// </summary>
    [Fact]
    public void aRefusedPositionBringsTheCharacterBack() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, flat), 200, 192, Stand);
        Char.waitingMapChange = Char.inputLocked = true;
        me.returnTo(150, 192);
        Assert.Equal((150, Stand, false, false), (me.cx, me.statusMe, Char.waitingMapChange, Char.inputLocked));

        Char.waitingMapChange = true;
        me.returnTo(260, 96);
        run(me, 60);
        Assert.Equal((260, 192, Stand, false), (me.cx, me.cy, me.statusMe, Char.waitingMapChange));
    });

    [Fact]
    public void anExitTakesTheLivingAndLocksTheInputUntilTheNewMapComes() => host.run(() =>
    {
        var me = place(SmallWorld.map(20, flat), 200, 192, Stand);
        TileMap.mapId = 0;
        // The initializer sets the bounds after the constructor has run, so they hold whatever it
        // computed. The player at (200, 192) is inside.
        var exit = new Waypoint(190, 150, 230, 200, false, false, "out") { minX = 190, minY = 150, maxX = 230, maxY = 200 };
        TileMap.waypoints.removeAllElements();
        TileMap.waypoints.addElement(exit);
        // A dead player in the same place must not leave the map; only the state differs between
        // the two checks.
        me.statusMe = Char.StateDead;
        Assert.False(me.isAtMapExit());
        me.statusMe = Stand;
        Assert.True(me.isAtMapExit());
        // One step at the exit is enough to begin the change: the wait box opens and the input is
        // locked.
        run(me, 1);
        Assert.True(Char.waitingMapChange && Char.inputLocked && WaitBox.isShowing);
    });
}
