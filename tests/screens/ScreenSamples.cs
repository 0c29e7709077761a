namespace Quorvane.Tests;

/// <summary>Larger messages that fill a screen, for the gallery.</summary>
static class ScreenSamples
{
    /// <summary>Monsters and, every third, a friend; from common to rare, and the first half of them owned.</summary>
    public static Bytes cards(int count)
    {
        var list = new Bytes().b(0).s(count);
        for (int i = 0; i < count; i++)
        {
            bool isFriend = i % 3 == 2, isOwned = i < 2 || i * 2 < count;
            list.s(1000 + i, isFriend ? 430 + i % 9 : 400 + i % 8).b(i % 7, isOwned ? 10 - i % 2 * 4 : i % 5, 10, isFriend ? 1 : 0);
            if (isFriend)
                list.s(30, 65, 66, -1);
            else
                list.s(i % 8);
            list.u(isFriend ? "Minh Khê" : Monster.templates[i % 8].name).u("The title of card " + (i + 1)).b(isOwned ? 1 + i % 3 : 0, isOwned && i % 4 == 0 ? 1 : 0)
                .b(4).b(1).s(20).b(0).b(6).s(150).b(1).b(0).s(15).b(1).b(7).s(120).b(2);
        }
        return list;
    }

    /// <summary>The choice among so many.</summary>
    public static void servers(string name, int count) => withServers(name, count, GameCanvas.serverPickScreen.switchToMe);

    /// <summary>The first buttons, for a server with a long name.</summary>
    public static void serverList() => withServers("The wind over the terraces 1", 3, GameCanvas.serverListScreen.show);

    static void withServers(string name, int count, Action show)
    {
        ServerEntry[] servers = ServerListScreen.servers;
        ServerListScreen.servers = [.. Enumerable.Range(1, count).Select(i => new ServerEntry(name + i, "127.0.0.1", 1, 1))];
        show();
        ServerListScreen.servers = servers;
    }

    public static Bytes manyFields()
    {
        var form = new Bytes().u("Tell the village about yourself: where you come from, what you like to eat, and how you fly your kite").b(9);
        for (int i = 1; i <= 9; i++)
            form.u("Question " + i).b(1);
        return form;
    }

    /// <summary>The lucky wheel as it looks in one of its phases: three of seven balls are picked, for gold.</summary>
    public static void spin(int phase)
    {
        var wheel = LuckyWheelScreen.gI();
        wheel.open([128, 129, 124, 127, 125, 400, 131], 0, 60, 68);
        run(wheel, 20);
        if (phase == LuckyWheelScreen.Turning)
            return;
        skip(2000);
        foreach (int ball in new[] { 1, 2, 4 })
            wheel.pickBall(ball);
        if (phase == LuckyWheelScreen.Picking)
            return;
        run(wheel, 60);
        wheel.pressButton(0);
        wheel.pressButton(0);
        if (phase == LuckyWheelScreen.Striking)
            return;
        run(wheel, 60);
        wheel.setResult([124, 128, 430]);
    }

    static void run(LuckyWheelScreen wheel, int steps)
    {
        for (int i = 0; i < steps; i++)
            wheel.update();
    }

    static void skip(int millis)
    {
        var clock = SystemUtil.clock;
        SystemUtil.clock = () => clock() + millis;
        GameCanvas.timeNow = SystemUtil.currentTimeMillis();
    }

    /// <summary>Two sides on the map where the character stands.</summary>
    public static void war() => GameScreen.warInfo = new WarInfo
    {
        warId = (short)TileMap.mapId, title = "Kites", text = "Lanterns", matchCount = 20, scoreA = 12, scoreB = 7, state = 3, valueA = 1, timeLeft = 95,
        lastChangeTime = SystemUtil.currentTimeMillis(),
    };

    /// <summary>With the first one on the map.</summary>
    public static void duel()
    {
        const int ring = 130;
        GameScreen.warInfo = null;
        TileMap.mapId = ring;
        Char me = Char.myCharacter(), opponent = GameScreen.charsOnMap.firstElement();
        me.typePk = opponent.typePk = 3;
        me.charFocus = opponent;
    }
}
