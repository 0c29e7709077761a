using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>A server answers late, in words alone or not at all, while it goes on to tell of others.</summary>
public sealed class WaitTests : InTheWorld
{
    static Char me => Char.myCharacter();

    public WaitTests(ClientHost host) : base(host)
    {
        host.stopClock();
        host.step(); // what the client has waited for so far took real time
        host.run(() =>
        {
            TileMap.mapId = 3;
            _ = new Waypoint(912, 240, 960, 336, false, false, "Field");
        });
    }

    static byte[] text(string line) => new Bytes().u(line).toArray();

    /// <summary>Others move, as on any real map: the line is never silent.</summary>
    void passAmongOthers(int seconds)
    {
        for (; seconds > 0; seconds--)
        {
            long before = host.run(() => MainSession.gI().receivedBytes);
            server.sends(-7, new Bytes().i(SampleMessages.Other).s(330, 312).toArray());
            Assert.True(host.waitUntil(() => MainSession.gI().receivedBytes > before));
            host.pass(1000);
            host.step(5);
        }
    }

    void hold(int key, int steps)
    {
        host.keyDown(key);
        host.step(steps);
        host.keyUp(key);
        host.step();
    }

    void walkIntoTheExit()
    {
        host.run(() => (me.cx, me.cy, me.statusMe) = (860, 312, Char.StateStand));
        hold(Keys.right, 20);
        Assert.True(Char.waitingMapChange && WaitBox.isWaiting);
    }

    bool canWalk()
    {
        int x = me.cx;
        hold(Keys.left, 8);
        return me.cx < x - 10;
    }

    int exitRequests => server.requests().Count(request => request.StartsWith("-23"));

    [Fact]
    public void whoIsPutIntoAnExitLeavesOnlyWhenTheyComeBackToIt()
    {
        server.says(46, new Bytes().s(950, 312));
        host.step(30);
        hold(Keys.up, 30);
        host.step(250);
        Assert.Equal((0, false, 312, true), (exitRequests, Char.waitingMapChange, me.cy, me.isInScreen()));
        hold(Keys.left, 30);
        hold(Keys.right, 60);
        Assert.Equal((1, true), (exitRequests, Char.waitingMapChange));
    }

    /// <summary>At the map's end, where nobody can walk. On the way there the keys are dead, and the fallen have no choice.</summary>
    [Theory]
    [InlineData(800, 250, false)]
    [InlineData(940, 290, false)]
    [InlineData(940, 312, true)]
    public void whoFliesIntoAnExitByOrderArrivesAndStays(int fromX, int fromY, bool isDying)
    {
        host.run(() => me.putAt(fromX, fromY));
        if (isDying)
            server.says(-17, new Bytes().b(0).s(950, 312).l(1200));
        else
            server.says(46, new Bytes().s(950, 312));
        host.step(150);
        Assert.Equal((0, isDying ? Char.StateDead : Char.StateStand), (exitRequests, me.statusMe));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void whoStandsInAnExitLeavesByItsSignAndByRunningOn(bool bySign)
    {
        server.says(46, new Bytes().s(936, 312));
        host.step(30);
        if (bySign)
            host.run(() => TileMap.waypoints.elementAt(0)!.label!.command!.performAction());
        else
            hold(Keys.right, 20);
        host.step(5);
        Assert.Equal(1, exitRequests);
    }

    /// <summary>For the server the hero is there already: it would take the wish for one more step.</summary>
    [Fact]
    public void whoIsSentToAnotherMapAsksForNoneAtAnExit()
    {
        host.run(() => Controller.gI().onNext(new Message(-24, new Bytes().b(2, 0, 1, 0, 0).u("Field").b(0).s(300, 312).b(0, 0, 0).toArray().toSbyteArray())));
        host.run(() => (me.cx, me.cy, me.statusMe) = (860, 312, Char.StateStand));
        hold(Keys.right, 20);
        host.run(AutoMap.goRightExit);
        Assert.Equal(0, exitRequests);
    }

    public static readonly TheoryData<string> farewells = ["a refusal in a notice", "a refusal in a message", "a ship", "a cloud", "a hand", "a lock", "death at the exit"];

    /// <summary>Only the next map would end it.</summary>
    [Theory, MemberData(nameof(farewells))]
    public void whoseNextMapNeverComesGoesOnWalking(string farewell)
    {
        switch (farewell)
        {
            case "a refusal in a notice":
                walkIntoTheExit();
                server.says(-25, text("You are too weak"));
                Assert.True(WaitBox.isWaiting, "nothing shows why the keys are dead");
                break;
            case "a refusal in a message":
                walkIntoTheExit();
                server.says(-26, text("You are too weak"));
                host.key(Keys.enter);
                Assert.True(canWalk());
                break;
            case "a ship" or "a cloud":
                server.says(-65, new Bytes().i(SampleMessages.Me).b(farewell == "a ship" ? 1 : 2));
                host.step(300);
                Assert.False(canWalk());
                break;
            case "a hand":
                server.says(52, new Bytes().b(1).i(SampleMessages.Me).s(300, 200));
                Assert.False(canWalk());
                break;
            case "a lock":
                server.says(-22);
                Assert.False(canWalk());
                break;
            case "death at the exit":
                walkIntoTheExit();
                server.says(-17, new Bytes().b(0).s(900, 312).l(1200));
                host.step(60);
                Assert.NotNull(GameScreen.getInstance().center);
                Assert.False(WaitBox.isWaiting, "the dead can't choose");
                server.says(-16);
                break;
        }
        passAmongOthers(32);
        host.step(60);
        Assert.True(canWalk());
        Assert.Empty(server.faults);
    }

    [Fact]
    public void aMapWhoseTilesNeverComeIsALostLine()
    {
        server.says(-24, new Bytes().b(9, 0, 1, 0, 0).u("Nowhere").b(0).s(300, 312));
        passAmongOthers(59);
        Assert.True(Char.awaitingMap);
        host.pass(3000);
        host.step(3);
        Assert.IsType<ServerListScreen>(GameCanvas.currentScreen);
    }

    [Fact]
    public void whoGetsUpIsHeldByNobody()
    {
        server.says(-124, new Bytes().b(1, 0, 42).i(SampleMessages.Me));
        server.says(52, new Bytes().b(1).i(SampleMessages.Me).s(300, 200));
        server.says(-17, new Bytes().b(0).s(300, 312).l(1200));
        host.step(60);
        server.says(-22);
        Assert.NotNull(GameScreen.getInstance().center);
        server.says(-16);
        host.step(30);
        Assert.True(canWalk());
    }

    /// <summary>The hero recovers and gains power while something is thrown away, bought or learnt: who pressed again would do it twice.</summary>
    [Fact]
    public void whatComesByItselfIsNoAnswer()
    {
        (int command, Bytes payload)[] news =
        [
            (-30, new Bytes().b(5).i(90)), (-3, new Bytes().b(2).i(5)), (-68, new Bytes().s(90)), (-34, new Bytes().b(2).s(5).i(60)),
            (-30, new Bytes().b(62).s(6).b(0).s(4)), (50, new Bytes().b(1).s(3).u("News").u("Text")),
        ];
        (int command, Bytes payload)[] answers =
        [
            (-18, new Bytes().b(0).s(9, 300, 312)), (-30, new Bytes().b(23).s(7)), (-30, new Bytes().b(62).s(7)),
        ];
        foreach (var (answer, payload) in answers)
        {
            host.run(WaitBox.awaitAnswer);
            foreach (var (command, told) in news)
                server.says(command, told);
            Assert.True(WaitBox.awaitsAnswer);
            server.says(answer, payload);
            Assert.False(WaitBox.awaitsAnswer);
        }
    }

    /// <summary>Nearly every talk is answered within a frame or two.</summary>
    [Fact]
    public void pleaseWaitIsSaidOnlyWhenTheAnswerTakesLonger()
    {
        host.run(WaitBox.startWait);
        host.step(5);
        Assert.True(WaitBox.isWaiting && !WaitBox.isSeen);
        host.step(5);
        Assert.True(WaitBox.isSeen);
        host.run(WaitBox.hide);
    }

    /// <summary>Whoever pressed again because somebody had spoken would pay twice.</summary>
    [Fact]
    public void whatCostsSomethingWaitsForItsOwnAnswer()
    {
        const int buyOffer = 10016, toTheTop = 10018;
        foreach (var (list, action) in (ReadOnlySpan<(PanelView, int)>)[(GameCanvas.panel.view<ShopList>(), buyOffer), (GameCanvas.panel.view<ConsignedList>(), toTheTop)])
        {
            host.run(() => list.perform(action, new Item()));
            server.says(-59, new Bytes().b(3).i(SampleMessages.Other, 100).u("A duel?"));
            Assert.True(WaitBox.isWaiting);
            server.says(-25, text("Thank you!"));
            Assert.False(WaitBox.isWaiting);
        }
    }

    /// <summary>A purchase goes on when others speak or are listed, and the map's name can be read to its end.</summary>
    [Theory]
    [InlineData(-25, false)]
    [InlineData(-98, false)]
    [InlineData(-125, false)]
    [InlineData(88, false)]
    [InlineData(38, false)]
    [InlineData(-100, false)]
    [InlineData(-107, false)]
    [InlineData(-30, false)]
    [InlineData(-50, true)]
    [InlineData(-47, true)]
    [InlineData(-59, true)]
    [InlineData(-57, true)]
    [InlineData(92, true)]
    public void anyWordEndsAWaitButOthersAnswerNoPurchase(int command, bool isOfOthers)
    {
        byte[] words = (command switch
        {
            -98 => new Bytes().b(0).u("Really?").u("key"),
            -125 => new Bytes().u("Form").b(0),
            88 => new Bytes().u("Name?").s(1),
            38 or -100 or -107 or -50 or -47 => SampleMessages.all.Last(sample => sample.command == command).payload,
            -30 => new Bytes().b(63, 0),
            -59 => new Bytes().b(3).i(SampleMessages.Other, 100).u("A duel?"),
            -57 => new Bytes().u("Join us?").i(1, 2),
            92 => new Bytes().u("Long").u("Hello").i(SampleMessages.Other).s(6, -1, 57, -1, 58).b(0).s(0, 0),
            _ => new Bytes().u("No"),
        }).toArray();

        host.run(WaitBox.startWait);
        server.says(command, words);
        Assert.False(WaitBox.isShowing);
        host.run(WaitBox.awaitAnswer);
        server.says(command, words);
        Assert.Equal(isOfOthers, WaitBox.awaitsAnswer);
        host.run(() =>
        {
            WaitBox.hide();
            WaitBox.show("Village", null, 30);
        });
        server.says(command, words);
        Assert.True(WaitBox.isShowing);
    }
}
