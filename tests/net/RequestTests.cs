namespace Quorvane.Tests;

[Collection("client")]
public sealed class RequestTests(ClientHost host) : IDisposable
{
    readonly ServerTalk server = new(host);

    public void Dispose() => server.Dispose();

    string sent(Action<RequestSender> request)
    {
        host.run(() => request(RequestSender.gI()));
        return string.Join('|', server.requests());
    }

    /// <summary>Fields that are left out when they say nothing: a strict server counts the bytes.</summary>
    [Fact]
    public void fieldsThatDependOnTheActionAreLeftOut()
    {
        (Action<RequestSender> request, string expected)[] cases =
        [
            (r => r.useItem(0, 1, 3, 77), "-43 000103"),
            (r => r.useItem(0, 1, -1, 77), "-43 0001FF004D"),
            (r => r.buyItem(0, 12, 1), "6 00000C"),
            (r => r.buyItem(1, 12, 5), "6 01000C0005"),
            (r => r.addFriend(0, -1), "-80 00"),
            (r => r.addFriend(1, 7), "-80 0100000007"),
            (r => r.addEnemy(0, 7), "-99 00"),
            (r => r.addEnemy(2, 7), "-99 0200000007"),
            (r => r.changeFlag(0, 3), "-103 00"),
            (r => r.changeFlag(2, 3), "-103 0203"),
            (r => r.clanEdit(1, 3, "x"), "-46 01"),
            (r => r.clanEdit(2, 3, "x"), "-46 0203000178"),
            (r => r.clanMessage(0, "x", 9), "-51 00000178"),
            (r => r.clanMessage(1, "x", 9), "-51 01"),
            (r => r.clanMessage(2, null, 9), "-51 0200000009"),
            (r => r.answerInvite(0, 5, 6, 7), "-57 0000000005"),
            (r => r.answerInvite(1, 5, 6, 7), "-57 010000000600000007"),
            (r => r.luckyWheelAction(1, 0), "-127 01"),
            (r => r.radarRequest(0, -1), "127 00"),
            (r => r.trade(0, 7, -1, -1), "-86 0000000007"),
            (r => r.trade(2, 7, 3, 4), "-86 020300000004"),
            (r => r.trade(5, 7, 3, 4), "-86 05"),
            (r => r.kiGuiAction(4, -1, 2, 6, -1), "-100 040206"),
            (r => r.kiGuiAction(0, 9, 1, 500, 3), "-100 00000901000001F400000003"),
            (r => r.sendTemplatesReady(), "-28 0D13"),
            (r => r.sendChallengeChar('ă'), "-85 0003"),
            (r => r.sendDeviceId(), ""),
        ];
        foreach ((Action<RequestSender> request, string expected) in cases)
            Assert.Equal(expected, sent(request));
    }

    [Fact]
    public void aStepIsReportedOnceAndItsHeightOnlyWhenItChanged()
    {
        Char me = Char.myCharacter();
        host.run(() =>
        {
            (TileMap.columns, TileMap.rows, TileMap.tileIds, TileMap.tileFlags) = (4, 4, new int[16], new int[16]);
            (me.cx, me.cy, me.mp, me.mpMax, me.canFly) = (30, 40, 100, 1000, true);
        });
        Assert.Equal("-7 01001E0028", sent(r => r.charMove()));
        Assert.Equal(90, me.mp);
        Assert.Equal("", sent(r => r.charMove()));
        Assert.Equal("-7 01001F", sent(r => { me.cx = 31; r.charMove(); }));
        Assert.Equal("", sent(r => { me.cx = 32; Char.waitingMapChange = true; r.charMove(); }));
    }

    [Fact]
    public void anAttackNamesItsTargetsAndEndsWithTheFacing()
    {
        ObjectList<Monster> monsters = new(), noMonsters = new();
        ObjectList<Char> people = new(), nobody = new();
        monsters.addElement(new Monster { mobId = 3 });
        monsters.addElement(new Monster { mobId = 70_000, isPet = true });
        people.addElement(new Char { charId = 8 });
        host.run(() => Char.myCharacter().dir = -1);

        Assert.Equal("54 03FF00011170FF", sent(r => r.sendPlayerAttack(monsters, nobody, 1)));
        Assert.Equal("-60 00000008FF", sent(r => r.sendPlayerAttack(noMonsters, people, 2)));
        Assert.Equal("-4 02037000000008FF", sent(r => r.sendPlayerAttack(monsters, people, 1)));
        Assert.Equal("67 02037000000008FF", sent(r => r.sendPlayerAttack(monsters, people, 2)));
        Assert.Equal("", sent(r => r.sendPlayerAttack(monsters, people, 0)));
        Assert.Equal("", sent(r => r.sendPlayerAttack(noMonsters, nobody, 1)));
    }

    [Fact]
    public void aRequestThatCannotBeWrittenIsNotSentAndCostsNothingElse()
    {
        Assert.Equal("-71 000168", sent(r =>
        {
            r.chatWorld(null!);
            r.chatWorld("h");
        }));
    }

    [Fact]
    public void dataComesOverTheSecondSessionOnceItIsOpen()
    {
        using var second = new ScriptedServer();
        server.namesSecondServer(second.port);
        second.accept().giveKey([0]);
        Assert.True(host.waitUntil(() => AuxSession.gI().isReady));
        Assert.DoesNotContain("-67", sent(r => r.requestIcon(5)));
        Assert.Contains("-80 00", sent(r => r.addFriend(0, -1)));
        while (second.receive().command != -67) { }
        host.run(MainSession.gI().close);
        Assert.False(AuxSession.gI().isConnected());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void theMainServerIsAskedForWhatTheSecondOneCannotGive(bool hangsUp)
    {
        host.stopClock();
        using var second = new ScriptedServer();
        server.namesSecondServer(second.port);
        second.accept(); // and gives no key
        Assert.Contains("-67 00000005", sent(r => r.requestIcon(5)));

        second.giveKey([0]);
        Assert.True(host.waitUntil(() => AuxSession.gI().isReady));
        Assert.DoesNotContain("-87", sent(r =>
        {
            LoginScreen.pendingData = true;
            r.requestDataUpdate();
            r.requestBgItemImage(7);
        }));
        host.step();
        while (second.receive().command != -32) { }
        if (hangsUp)
            second.hangUp();
        else
            host.pass(16_000);
        Assert.True(host.waitUntil(() => !AuxSession.gI().isConnected()));
        // the client hears of the end in one of its next steps
        string again = "";
        for (int i = 0; i < 100 && !again.Contains("-32 "); i++)
        {
            host.step();
            again += sent(_ => { });
        }
        Assert.Contains("-87", again);
        Assert.Contains("-32 0007", again);
    }

    [Fact]
    public void inPlayASecondServerIsLeftForItsSilenceAndNotForOneMissingPicture()
    {
        SampleMessages.enter(server);
        host.run(PictureRequests.reset); // its monsters
        host.stopClock();
        using var second = new ScriptedServer();
        server.namesSecondServer(second.port);
        second.accept().giveKey([0]);
        Assert.True(host.waitUntil(() => AuxSession.gI().isReady));
        host.run(() =>
        {
            RequestSender.gI().requestBgItemImage(7);
            RequestSender.gI().requestBgItemImage(8);
        });
        host.step();
        host.pass(14_600);
        host.step();
        second.sendLong(-32, new Bytes().s(8).blob(Engine.Png.encode(new byte[16], 2, 2)).toArray());
        Assert.True(host.waitUntil(() => MapDecor.tintedImages.containsKey("8")));
        host.pass(16_000);
        host.step();
        Assert.True(AuxSession.gI().isConnected());

        host.run(() => RequestSender.gI().requestBgItemImage(9));
        host.step();
        for (int i = 0; i < 3; i++)
        {
            host.pass(16_000);
            host.step();
        }
        Assert.False(AuxSession.gI().isConnected());
        Assert.Equal(["-32 0007", "-32 0009"], server.requests().Where(request => request.StartsWith("-32")));
    }

    /// <summary>Monsters would be invisible meanwhile.</summary>
    [Fact]
    public void aServerThatLacksAPictureHoldsTheOthersUpOnce()
    {
        SampleMessages.enter(server);
        host.run(PictureRequests.reset); // its monsters
        host.stopClock();
        host.run(() =>
        {
            for (int id = 1; id <= 4; id++)
                RequestSender.gI().requestBgItemImage(id);
        });
        Assert.Equal("1", askedAfter(0));
        Assert.Equal("", askedAfter(2000));
        server.says(-32, new Bytes().s(1).blob(1)); // the slowest so far
        Assert.Equal("2", askedAfter(0));
        Assert.Equal("", askedAfter(14_000));
        Assert.Equal("3", askedAfter(1000));
        Assert.Equal("", askedAfter(2900));
        Assert.Equal("4", askedAfter(100));

        host.run(() => RequestSender.gI().requestMobTemplate(5));
        server.says(-24, SampleMessages.map);
        host.run(() => RequestSender.gI().requestMobTemplate(6));
        Assert.Equal("6", askedAfter(0));

        string askedAfter(int millis)
        {
            host.pass(millis);
            host.step();
            return string.Concat(server.requests().Where(request => request.StartsWith("-32 ") || request.StartsWith("11 ")).Select(request => request[^1]));
        }
    }
}
