namespace Quorvane.Tests;

/// <summary>The clan's board, what a role allows, and private texts, while the lists change under the player's hands.</summary>
public sealed class PeopleListTests(ClientHost host) : InTheWorld(host)
{
    const int Stranger = 90;

    static GamePanel panel => GameCanvas.panel;
    static ClanTab tab => panel.view<ClanTab>();

    string board() => host.run(() => string.Join(' ', Enumerable.Range(0, tab.messages.count).Select(i => tab.messages.entries.elementAt(i)!.id)));

    static Bytes entry(int kind, int id, int sender = SampleMessages.Other) => new Bytes().b(kind).i(id, sender).u("Long").b(2).i(700_000_000);
    void says(int id) => server.says(-51, entry(0, id).u("Hello").b(0));
    void wants(int id, int received, int wanted, bool isNew) => server.says(-51, entry(1, id).b(received, wanted, isNew ? 1 : 0));

    [Fact]
    public void theBoardKeepsTheNewestAndEachWishOnce()
    {
        for (int id = 1; id <= 25; id++)
            says(id);
        Assert.Equal("25 24 23 22 21 20 19 18 17 16 15 14 13 12 11 10 9 8 7 6", board());
        says(24);
        wants(23, 1, 5, isNew: false);
        Assert.StartsWith("25 24 23 22", board());
        wants(22, 0, 5, isNew: true);
        Assert.StartsWith("22 25 24 23", board());
        // two granted wishes in a row go, and what stands behind them is found
        wants(22, 5, 5, isNew: false);
        wants(25, 5, 5, isNew: false);
        wants(24, 1, 5, isNew: false);
        Assert.StartsWith("24 23 21", board());
    }

    /// <summary>While it is open the automation chooses others. What the server adds names nobody, and may come when the list has gone.</summary>
    [Fact]
    public void eachCommandMeansThePersonWhoseListIsOpen()
    {
        var own = SampleMessages.all.First(sample => sample.command == -53);
        server.says(own.command, own.payload);
        var more = new Bytes().b(63, 1).u("Praise").u("").s(7);
        server.says(-30, more);
        Char other = host.run(() => GameScreen.findChar(SampleMessages.Other)!);
        host.run(() =>
        {
            (other.clanId, Char.myCharacter().clanRole) = (-1, 0);
            // the tap would find these first
            GameScreen.npcsOnMap.removeAllElements();
            GameScreen.itemsOnMap.removeAllElements();
        });
        host.step(2);
        host.doubleTap(host.run(() => other.cx - GameScreen.camX), host.run(() => other.cy - 10 - GameScreen.camY));
        server.says(-30, more);
        server.requests();
        host.run(() =>
        {
            Char.myCharacter().clearFocus();
            for (int i = 0; i < panel.commandList.size(); i++)
                panel.commandList.elementAt(i)!.performAction();
        });
        Assert.Equal(["-86 0000000002", "-80 0100000002", "-57 0000000002", "-59 000300000002", "-30 40000000020007"], server.requests());
    }

    /// <summary>Enter comes a moment later. A member who leaves is a row of another page.</summary>
    [Fact]
    public void theSelectionStaysOnItsEntryWhileOthersComeAndGo()
    {
        var own = SampleMessages.all.First(sample => sample.command == -53);
        server.says(own.command, own.payload);
        wants(31, 0, 5, isNew: true);
        says(32);
        host.run(() =>
        {
            panel.setCharacterTabs(TextTable.mainTabsClan);
            panel.open(PanelKind.Character);
            panel.selectTab(3);
            panel.selected = ClanTab.FirstRow + 1;
        });
        server.says(-52, new Bytes().b(1, 0));
        Assert.Equal(31, selectedId());
        says(33);
        wants(31, 1, 5, isNew: false);
        Assert.Equal(31, selectedId());
        wants(31, 2, 5, isNew: true);
        Assert.Equal(31, selectedId());
        Assert.Equal(1, tab.members.own.size());

        int selectedId() => host.run(() => tab.messages.entries.elementAt(panel.selected - ClanTab.FirstRow)!.id);
    }

    /// <summary>0 leader, 1 deputy, 2 member; -1 for the own row.</summary>
    /// <summary>Somebody may be expelled in the middle of a line.</summary>
    [Theory]
    [InlineData("Hello", true, true)]
    [InlineData("Hello", false, false)]
    [InlineData(" ", true, false)]
    public void onlyALineThatTheClanCanReadIsWaitedFor(string line, bool isMember, bool isWaitedFor)
    {
        var own = SampleMessages.all.First(sample => sample.command == -53);
        server.says(own.command, own.payload);
        host.run(() =>
        {
            panel.open(PanelKind.Character);
            panel.show();
            tab.messages.buttons[0].act();
        });
        if (!isMember)
            server.says(-53, new Bytes().i(-1));
        host.run(() => panel.onChatFromMe(line, ""));
        Assert.Equal(isWaitedFor, host.run(() => WaitBox.isWaiting));
    }

    [Theory]
    [InlineData(0, 2, "promoteCoLeader promoteLeader kickMember")]
    [InlineData(0, 1, "close promoteLeader dismiss kickMember")]
    [InlineData(0, -1, "close")]
    [InlineData(1, 0, "close")]
    [InlineData(1, 2, "promoteCoLeader kickMember")]
    [InlineData(2, 0, "close")]
    public void aRoleOffersWhatItMayDoWithAMember(int ownRole, int role, string offered)
    {
        host.run(() =>
        {
            TextTable.selectLanguage(1);
            Char.myCharacter().clan = new ClanRecord { id = 7 };
            Char.myCharacter().clanRole = (sbyte)ownRole;
            tab.offerMember(new RaceText { id = role < 0 ? SampleMessages.Me : SampleMessages.Other, role = (sbyte)Math.Max(0, role) });
            var items = GameCanvas.menu.items;
            Assert.Equal(offered.Split(' ').Select(slot => (string)typeof(TextTable).GetField(slot)!.GetValue(null)!),
                Enumerable.Range(0, items.size()).Select(i => items.elementAt(i)!.caption!));
        });
    }

    /// <summary>New lines enter the list at its front.</summary>
    [Fact]
    public void aPrivateTextReachesWhomItWasMeantForAlthoughOthersWriteMeanwhile()
    {
        writes(Stranger, "Bach Ly");
        host.run(() =>
        {
            panel.openChatView();
            panel.selected = 1;
            panel.list.choose(1);
            writes(SampleMessages.Other, "Long");
            Assert.Equal(2, panel.selected);
            GameCanvas.menu.items.elementAt(0)!.performAction();
            writes(SampleMessages.Other, "Long");
            server.requests();
            panel.onChatFromMe("Hi", "");
        });
        Assert.Equal([$"-72 {Stranger:X8}00024869"], server.requests());
    }

    void writes(int id, string name) => server.says(92, new Bytes().u(name).u("|5|Hello | there").i(id).s(6, -1, 57, -1, 58).b(1).s(-1, -1));

    [Fact]
    public void anUpdateOfAMemberBringsTheOwnRoleAndTakesNothingAway()
    {
        SampleMessages.all.Where(sample => sample.command == -53).Take(1).ToList().ForEach(sample => server.says(sample.command, sample.payload));
        Assert.Equal((1, 4), host.run(() => ((int)Char.myCharacter().clanRole, tab.members.findOwn(SampleMessages.Me)!.ownCapsules)));
        server.says(-52, new Bytes().b(2).i(SampleMessages.Me).s(6, -1, 57, 58).u("Mai").b(2).u("1.200").i(5, 6, 7).i(700_000_000));
        Assert.Equal((2, 4, 7), host.run(() => ((int)Char.myCharacter().clanRole, tab.members.findOwn(SampleMessages.Me)!.ownCapsules, tab.members.findOwn(SampleMessages.Me)!.clanCapsules)));
    }
}
