namespace Quorvane.Tests;

/// <summary>A clan, its board, and other people, as a server tells them: for pictures.</summary>
static class PeopleSamples
{
    const int Leader = 0, Deputy = 1, Member = 2, Head = 30, Body = 65, Legs = 66, Badge = 331;

    static int now => (int)(DateTimeOffset.UtcNow.ToUnixTimeSeconds() - 1_000_000_000);

    static void says(int command, Bytes payload) => Controller.gI().onMessage(new Message(command, payload.toArray().toSbyteArray()));

    static Bytes member(Bytes into, int id, string name, int role, bool isOwn)
    {
        into.i(id).s(Head, -1, Body, Legs).u(name).b(role).u("1.034.200").i(12, 7, 25);
        return (isOwn ? into.i(12) : into).i(1_760_000_000);
    }

    static Bytes entry(Bytes into, int kind, int id, int sender, string name, int role, int age) => into.b(kind).i(id, sender).u(name).b(role).i(now - age);

    public static void clan(int ownRole, bool isAlone = false)
    {
        int me = Char.myCharacter().charId;
        var own = new Bytes().i(7).u("Cánh Diều Đỏ").u("If the string snaps, run after the kite, over hill and dale!").b(21).u("2.068.400").u("Nang Som").b(isAlone ? 1 : 3, 20, ownRole).i(25).b(3);
        member(own, me, "Nang Som", ownRole, isOwn: true);
        if (!isAlone)
            member(member(own, 3001, "Bach Ly", Deputy, isOwn: true), 3002, "Rung Tram", Member, isOwn: true);
        own.b(isAlone ? 0 : 5);
        if (!isAlone)
        {
            entry(own, 2, 5, 3003, "Tí Nị", 3, 20);
            entry(own, 1, 4, 3001, "Bach Ly", Deputy, 400).b(2, 5, 1);
            entry(own, 0, 3, 3002, "Rung Tram", Member, 4000).u("Who is coming to the terraces this afternoon, now that the wind is up?").b(0);
            entry(own, 1, 2, me, "Nang Som", ownRole, 9000).b(1, 5, 1);
            entry(own, 0, 1, me, "Nang Som", ownRole, 200_000).u("Hello!").b(1);
        }
        says(-53, own);
        openClanTab();
    }

    /// <summary>It comes with a later task than the gallery's character has.</summary>
    static void openClanTab()
    {
        GameCanvas.panel.setCharacterTabs(TextTable.mainTabsClan);
        GameCanvas.panel.open(PanelKind.Character);
        GameCanvas.panel.selectTab(3);
    }

    public static void leaderAmongMembers()
    {
        clan(Leader);
        GameCanvas.panel.view<ClanTab>().members.showOwn();
    }

    public static void clansToJoin()
    {
        says(-53, new Bytes().i(-1));
        openClanTab();
    }

    public static void emblems()
    {
        clansToJoin();
        says(-46, new Bytes().b(1, 4).b(20).u("Wind curl").i(200, 0).b(21).u("Hill star").i(2000, 0).b(22).u("Tea leaf").i(0, 3).b(23).u("Flame").i(0, 12));
        GameCanvas.panel.openEmblemPicker("Gio Lon");
    }

    static Bytes person(Bytes into, int id) => into.i(id).s(Head, -1, Body, Legs);

    public static void friends() => says(-80, person(person(new Bytes().b(0, 2), 3001).b(255).u("Bach Ly").b(1).u("1.034.200").s(Badge, -1), 3002).b(255).u("Rung Tram").b(0).u("16.070").s(-1, -1));

    public static void enemies() => says(-99, person(new Bytes().b(0, 1), 3002).s(-1).u("Rung Tram").u("16.070").b(1).s(Badge, -1));

    public static void messages()
    {
        foreach (string text in new[] { "Are you coming?", "|5|See you at the bridge | bring beans", "The wind is up and the kites are out, hurry, or the best place is gone!" })
            says(92, new Bytes().u("Bach Ly").u(text).i(3001).s(Head, -1, Body, -1, Legs).b(text.Length % 2).s(Badge, -1));
        GameCanvas.panel.openChatView();
    }

    /// <summary>What can be asked of somebody who stands on the map; the server answers.</summary>
    public static void inhabitant()
    {
        Char.myCharacter().charFocus = GameScreen.findChar(Practice.Inhabitants.FirstId + 1);
        GameScreen.getInstance().perform(ScreenCommand.Inspect, null);
    }

    public static void ranking() => says(-96, ranked(new Bytes().b(0).u("Who is the strongest?").b(12)));

    static Bytes ranked(Bytes list)
    {
        for (int rank = 1; rank <= 12; rank++)
            person(list.i(rank), rank == 3 ? Char.myCharacter().charId : 3000 + rank).u("Player " + rank).u($"{13 - rank}.034.200").u("Keeper of the Gate");
        return list;
    }

    public static void rewards() => says(-76, new Bytes().b(0, 4).u("Warm-up").u("Knock over 2 training posts").s(1).b(1, 1).u("Not alone").u("Make a friend").s(10).b(1, 0)
        .u("Under one roof").u("Join or found a clan").s(2).b(0, 0).u("Bean giver").u("Give your clan 3 beans").s(2).b(0, 0));

    /// <summary>What the row offers, and its detail.</summary>
    public static void choose(Action list, int row)
    {
        list();
        GameCanvas.panel.slideX = 0;
        GameCanvas.panel.selected = row;
        GameCanvas.panel.list.choose(row);
    }
}
