using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>A player among people: joins a clan, helps, founds one, makes a friend and is rewarded. Client and server tell the same story all along.</summary>
[Collection("client")]
public sealed class ClanLifeTests(ClientHost host)
{
    const string name = "Nang Som";
    const int Board = 2;
    /// <summary>From the right edge of a row to the middle of its last button.</summary>
    const int LastButton = 24;

    PracticePlayer player = null!;

    static GamePanel panel => GameCanvas.panel;
    static ClanTab tab => panel.view<ClanTab>();

    [Fact]
    public void aPlayerFindsAClanAFriendAndARewardAndKeepsThem()
    {
        using (player = new PracticePlayer(host))
        {
            player.enterAs(name);
            joinAClan();
            talkToTheClan();
            giveABean();
            comeBack();
            untilTheyAgree("after a new login");

            leaveAndFoundAClan();
            makeAFriend();
            claimAReward();
            comeBack();
            untilTheyAgree("at the end");
            Assert.Equal("Gio Lon", host.run(() => Char.myCharacter().clan!.name));
            Assert.Empty(player.faults);
        }
    }

    void comeBack()
    {
        player.restartClient();
        player.until(() => GameCanvas.gameTick % 10 == 0 && player.pressOn(name), "the world again");
    }

    void joinAClan()
    {
        openClanTab();
        player.until(() => tab.rowCount == Board + 3, "the clans of the country");
        tapRow(Board);
        player.choose(() => TextTable.requestJoin);
        player.until(() => Char.myCharacter().clan != null, "a clan");
        untilTheyAgree("after joining");
    }

    void talkToTheClan()
    {
        openClanTab();
        tapButton(0);
        write("Hello kites");
        player.until(() => boardOfClient().Contains("Nang Som: Hello kites"), "the own line on the board");
        untilTheyAgree("after a line");
    }

    void giveABean()
    {
        player.onServer(me => BoardRequests.live(me, pause: 0));
        player.until(() => wish() >= 0, "somebody who wants a bean");
        int beans = beansOfClient();
        int row = Board + host.run(wish);
        lock (player.server.sync) // the answer comes late
            for (int i = 0; i < 2; i++)
            {
                tapRow(row, LastButton);
                host.step(20);
            }
        player.until(() => tab.messages.entries.elementAt(wish())!.received == 1, "a bean that was given");
        untilTheyAgree("after a bean");
        Assert.Equal(beans - 1, beansOfClient());
        Assert.Single(player.serverTold.Split('\n'), line => line.Contains("request -54 "));
    }

    /// <summary>The row that asks for beans; answers to what was said may come before it.</summary>
    static int wish() => Enumerable.Range(0, tab.messages.count).FirstOrDefault(row => tab.messages.buttonsOf(row).Length == 1, -1);

    void leaveAndFoundAClan()
    {
        openClanTab();
        tapButton(2);
        player.until(() => tab.showsMembers, "the members");
        tapButton(1);
        player.click(() => TextTable.yes);
        player.until(() => Char.myCharacter().clan == null && tab.rowCount == Board + 3, "freedom");

        tapButton(1);
        write("Gio Lon");
        player.until(() => panel.layer is PanelListWidget && ShortIdRegistry.emblems.size() == Emblems.all.Length, "the emblems");
        host.step(20);
        // both are beside the panel that lies below
        var (middle, centre) = host.run(() => (GameCanvas.halfWidth, GameCanvas.halfHeight));
        host.tap(middle, centre);
        host.tap(middle - 50, centre + 100);
        player.until(() => Char.myCharacter().clan?.name == "Gio Lon", "a clan of one's own");
        untilTheyAgree("after founding");

        player.until(() => tab.messages.count == 1 && panel.layer == null, "somebody who wants to join");
        tapRow(Board, LastButton);
        player.until(() => tab.members.own.size() == 2, "a second member");
        untilTheyAgree("after the first follower");
    }

    void makeAFriend()
    {
        host.run(() => RequestSender.gI().chatPlayer("Hi!", Inhabitants.FirstId));
        player.until(() => panel.chatLines.size() == 1, "an answer");
        host.run(panel.openChatView);
        tapRow(1);
        player.choose(() => TextTable.makeFriend);
        player.untilServer(me => me.character.friends.Count == 1, "a friend");
        host.run(() => RequestSender.gI().addFriend(0, -1));
        player.until(() => panel.list is FriendList { rowCount: 1 } list && list.people.elementAt(0) is { online: true, sender.charId: Inhabitants.FirstId }, "the list of friends");
    }

    void claimAReward()
    {
        int rubies = host.run(() => Char.myCharacter().bonusGems);
        player.onServer(RewardRequests.send);
        player.until(() => panel.list is RewardList { rowCount: > 1 }, "the rewards");
        tapRow(1, LastButton);
        player.until(() => Char.myCharacter().textEntries[1].isClaimed && Char.myCharacter().bonusGems == rubies + 1, "a red gem");
        tapRow(1, LastButton);
        untilTheyAgree("after a reward");
    }

    // ---- hands

    void openClanTab()
    {
        host.run(() =>
        {
            panel.open(PanelKind.Character);
            panel.selectTab(3);
        });
        player.until(() => panel.slideX == 0, "the panel");
    }

    /// <summary>Row 0 is the bar of buttons in the clan's tab.</summary>
    void tapRow(int row, int fromRight = 100)
    {
        player.until(() => panel.slideX == 0 && row < panel.list.rowCount, "row " + row);
        var (x, y) = host.run(() => (panel.listX + panel.listWidth - fromRight, panel.listY + row * panel.list.rowHeight - panel.scroll.offset + 10));
        host.tap(x, y);
        host.step(12); // the chosen row is seen first
    }

    void tapButton(int button)
    {
        tapRow(0, host.run(() => panel.listX + panel.listWidth - tab.barLeft - button * tab.buttonWidth - tab.buttonWidth / 2));
    }

    void write(string text)
    {
        player.until(() => panel.isPrompting, "a question");
        host.type(text);
        host.key(Engine.Keys.enter);
    }

    // ---- both sides

    static int beansOfClient() => Char.myCharacter().bagItems.Where(item => item?.template.id == Items.Bean).Sum(item => item!.quantity);

    static string boardOfClient()
    {
        string board = "";
        for (int i = 0; i < tab.messages.entries.size(); i++)
            if (tab.messages.entries.elementAt(i) is { } entry)
                board += $"{entry.playerName}: {string.Join(' ', entry.lines)}{entry.received}/{entry.wanted}\n";
        return board;
    }

    static string storyOfClient()
    {
        Char me = Char.myCharacter();
        string story = $"{me.gold} {me.gems} {me.bonusGems} beans {beansOfClient()}\n{me.clan?.name} {me.clan?.iconId} {me.clanRole}\n{boardOfClient()}";
        for (int i = 0; i < tab.members.own.size(); i++)
            if (tab.members.own.elementAt(i) is { } member)
                story += $"{member.id} {member.role} {member.beansGiven} {member.beansReceived} {member.clanCapsules}\n";
        return story;
    }

    string storyOfServer() => player.ask(me =>
    {
        Character c = me.character;
        Clan clan = player.server.clans.of(me.id)!;
        string story = $"{c.gold} {c.gems} {c.rubies} beans {c.bag.Where(stack => stack?.item == Items.Bean).Sum(stack => stack!.quantity)}\n{clan.name} {clan.emblem} {clan.find(me.id)!.role}\n";
        foreach (BoardEntry entry in clan.board)
            story += $"{entry.senderName}: {entry.text.english}{entry.received}/{entry.wanted}\n";
        foreach (ClanMember member in clan.members)
            story += $"{member.id} {member.role} {member.beansGiven} {member.beansReceived} {member.capsules}\n";
        return story;
    });

    void untilTheyAgree(string when)
    {
        string client = "", server = "";
        for (int i = 0; i < 1000; i++)
        {
            (client, server) = (host.run(storyOfClient), storyOfServer());
            if (client == server)
                return; // a moment later somebody may write the next line
            host.step();
            Thread.Sleep(5);
        }
        Assert.Fail($"{when}\n{client}\n---\n{server}");
    }
}
