using System.Text.RegularExpressions;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>
/// Paints every screen to artifacts/gallery/NAME-LANGUAGE-SIZE.png, to judge them by eye, and fails when one of them complains:
///
///   dotnet build tests
///   tests/bin/Debug/net10.0/Quorvane.Tests --filter-class Quorvane.Tests.Gallery
///
/// GALLERY=form before it paints only those whose file name fits the expression, as in GALLERY="bag.*en-1024".
///
/// A new screen is one line of the table: its name, and what shows it. That runs on the client's thread; the own character
/// stands in the village of a practice server. says() hands the client a message. Afterwards the game screen comes back.
/// </summary>
[Collection("client")]
public class Gallery(ClientHost host)
{
    /// <param name="steps">until the picture is taken: a screen may slide in, and its icons must arrive</param>
    /// <param name="map">where the character stands</param>
    /// <param name="serve">what somebody in the practice world does first, to open the panel</param>
    sealed record Picture(string name, Action show, int steps = 40, int map = Practice.Maps.Village, Action<Player>? serve = null);

    static readonly Picture[] pictures =
    [
        new("game", () => { }),
        new("bamboo", () => { }, map: Practice.Maps.Lane),
        new("age-notice", () => says(-89, new Bytes().b(1))),
        new("login", () => GameCanvas.getLoginScreen().switchToMe()),
        new("servers", () => ScreenSamples.servers("Kite ", 9)),
        new("servers-many", () => ScreenSamples.servers("The wind over the terraces ", 33)),
        new("server-list", ScreenSamples.serverList),
        new("panel-task", () => panel(PanelKind.Character, 0)),
        new("panel-planet-map", () => panel(PanelKind.PlanetMap)),
        new("panel-skills", () => { says(112, new Bytes().b(0).s(567).u("Adds 40% to each blow while less than a third of the HP is left, and the KI that a blow costs comes back with every second one")); panel(PanelKind.Character, 2); }),
        new("panel-skill-detail", () => { panel(PanelKind.Character, 2); choose(6); }),
        new("panel-options", () => panel(PanelKind.Character, TextTable.mainTabs.Length - 1)),
        new("panel-account", () => panel(PanelKind.Account)),
        new("panel-settings", () => panel(PanelKind.Settings)),
        new("panel-commands", () => { GameScreen.getInstance().showPlayerMenu(new Char { charId = 9 }); GameCanvas.panel.openCommandList(Char.myCharacter()); }),
        new("panel-zones", () => says(29, new Bytes().b(3).b(0, 0, 4, 15, 0).b(1, 1, 12, 15, 1).u("Bach Ly").i(3).u("Rung Tram").i(17).b(2, 2, 15, 15, 0))),
        new("panel-destinations", () => says(-91, new Bytes().b(2).u("Terraced village").u("Land of the Earth folk").u("Glow cave").u("Behind the terraces"))),
        new("panel-news", () => { says(50, new Bytes().b(1).s(7).u("A new stall").u("The smith at the bridge mends what the storm has torn.")); panel(PanelKind.News); }),
        new("form-fields", () => says(-125, new Bytes().u("Gift code").b(3).u("Name of your character").b(1).u("Number").b(0).u("Password").b(2))),
        new("form-many-fields", () => says(-125, ScreenSamples.manyFields())),
        new("form-identity", () => says(42, new Bytes().b(0))),
        new("form-card", () => says(-28, new Bytes().b(16))),
        new("journey-ship", () => says(-105, new Bytes().s(6).b(0)), steps: 100),
        new("journey-diver", () => says(-105, new Bytes().s(0).b(1)), steps: 70),
        new("wheel-turning", () => ScreenSamples.spin(LuckyWheelScreen.Turning), map: Practice.Maps.Hall),
        new("wheel-picking", () => ScreenSamples.spin(LuckyWheelScreen.Picking), map: Practice.Maps.Hall),
        new("wheel-striking", () => ScreenSamples.spin(LuckyWheelScreen.Striking), map: Practice.Maps.Hall),
        new("wheel-prizes", () => ScreenSamples.spin(LuckyWheelScreen.Finished), map: Practice.Maps.Hall),
        new("panel-bag", () => { panel(PanelKind.Character, 1); GameCanvas.panel.scroll.moveTo(160); }, steps: 90),
        new("panel-bag-item", () => { panel(PanelKind.Character, 1); choose(11); }),
        new("panel-box", () => says(-35, new Bytes().b(1, 1))),
        new("panel-box-item", () => { says(-35, new Bytes().b(1, 1)); choose(2); }),
        new("panel-disciple", () => panel(PanelKind.Disciple)),
        new("panel-disciple-orders", () => panel(PanelKind.Disciple, 1)),
        new("shop", () => { }, serve: ShopRequests.open),
        new("shop-item", () => choose(2), serve: ShopRequests.open),
        new("shop-stones", () => GameCanvas.panel.selectTab(3), serve: ShopRequests.open),
        new("shop-rarities", () => choose(0), serve: ShopRequests.openRarities),
        new("shop-armfuls", () => choose(0), serve: ShopRequests.openArmfuls),
        new("shop-books", () => choose(0), serve: ShopRequests.openLessons),
        new("gifts", () => choose(0), serve: GiftRequests.open),
        new("market", () => { GameCanvas.panel.selectTab(1); GameCanvas.panel.view<ShopList>().pageByTab[1] = (1, 3); }, serve: MarketRequests.open),
        new("market-own", () => GameCanvas.panel.selectTab(4), serve: MarketRequests.open),
        new("combine", () => says(-81, new Bytes().b(1, 2, 8, 3).s(0)), serve: CombineRequests.choices[0].answer),
        new("combine-empty", () => { }, serve: CombineRequests.choices[0].answer),
        new("combine-stars", () => { }, serve: CombineRequests.choices[1].answer),
        new("combine-scene", () => { says(-81, new Bytes().b(1, 2, 8, 3).s(13)); says(-81, new Bytes().b(2).s(13)); }, steps: 70, serve: CombineRequests.choices[0].answer),
        new("combine-done", () => { says(-81, new Bytes().b(1, 2, 8, 3).s(13)); says(-81, new Bytes().b(4).s(106).s(13)); }, steps: 125, serve: CombineRequests.choices[1].answer),
        new("flags", () => RequestSender.gI().changeFlag(0, -1)),
        new("special-skill", () => RequestSender.gI().requestSpecialSkill(0)),
        new("trade", () => trade(1)),
        new("trade-locked", () => { trade(1); says(-86, new Bytes().b(5)); GameCanvas.panel.view<OwnOfferList>().mine.isLocked = true; }),
        new("clan-search", PeopleSamples.clansToJoin, steps: 80),
        new("clan-emblems", PeopleSamples.emblems, steps: 80),
        new("clan-board", () => PeopleSamples.clan(ownRole: 0)),
        new("clan-board-detail", () => PeopleSamples.choose(() => PeopleSamples.clan(ownRole: 0), 4)),
        new("clan-alone", () => PeopleSamples.clan(ownRole: 0, isAlone: true)),
        new("clan-members", PeopleSamples.leaderAmongMembers),
        new("clan-member-detail", () => PeopleSamples.choose(PeopleSamples.leaderAmongMembers, 3)),
        new("person", PeopleSamples.inhabitant, steps: 80),
        new("friends", PeopleSamples.friends),
        new("friends-detail", () => PeopleSamples.choose(PeopleSamples.friends, 0)),
        new("enemies", PeopleSamples.enemies),
        new("messages-none", () => GameCanvas.panel.openChatView()),
        new("messages", PeopleSamples.messages),
        new("messages-private", () => { PeopleSamples.messages(); GameCanvas.panel.close(); showOverlay(); }),
        new("messages-detail", () => PeopleSamples.choose(PeopleSamples.messages, 1)),
        new("ranking", PeopleSamples.ranking),
        new("ranking-detail", () => PeopleSamples.choose(PeopleSamples.ranking, 1)),
        new("rewards", PeopleSamples.rewards),
        new("automation-menu", ModMenu.openMenu),
        new("question-long", () => says(32, new Bytes().s(0).u(LongText).b(3).u("Yes").u("No").u("Ask me again tomorrow"))),
        new("message-long", () => GameCanvas.startOKDlg(string.Join(' ', Enumerable.Repeat(LongText, 3)))),
        new("question-picture", askWithPicture, steps: 60),
        new("invitation", () => { panel(PanelKind.Character, 1); says(-57, new Bytes().u("lá non invites you to the clan").i(1).i(1)); }),
        new("automation-overlay", showOverlay),
        new("automation-items", () => showAutomation(0)),
        new("automation-switches", () => showAutomation(1)),
        new("automation-help", () => showAutomation(2)),
        new("cards-none", () => says(127, ScreenSamples.cards(0))),
        new("cards-one", () => says(127, ScreenSamples.cards(1))),
        new("cards-twelve", () => says(127, ScreenSamples.cards(12))),
        new("cards-sixty", () => { says(127, ScreenSamples.cards(60)); RadarScreen.gI().selectedSlot = 4; }),
        new("cards-in-use", () => { says(127, ScreenSamples.cards(12)); RadarScreen.gI().doAction(0); }),
        new("war", ScreenSamples.war),
        new("duel", ScreenSamples.duel),
        // the last one: its map stays
        new("create-character", () => CreateCharacterScreen.gI().switchToMe()),
    ];

    [Theory]
    [InlineData(Practice.Text.Vietnamese, 1024, 600)]
    [InlineData(Practice.Text.Vietnamese, 720, 320)]
    [InlineData(Practice.Text.English, 1024, 600)]
    [InlineData(Practice.Text.English, 720, 320)]
    [InlineData(Practice.Text.Indonesian, 1024, 600)]
    [InlineData(Practice.Text.Indonesian, 720, 320)]
    [InlineData(Practice.Text.English, 1280, 720)]
    public void everyScreenPaints(int language, int width, int height)
    {
        string ending = $"-{languages[language]}-{width}x{height}.png";
        Picture[] wanted = [.. pictures.Where(picture => Regex.IsMatch(picture.name + ending, filter))];
        if (wanted.Length == 0)
            return;
        using var player = new PracticePlayer(host, language, width: width, height: height);
        player.enterAs();
        player.onServer(fill);
        player.until(() => Char.myDisciple().bodyItems.Length > 0, "its belongings");
        foreach (Picture picture in wanted)
        {
            bring(player, picture.map);
            if (picture.serve is { } serve)
            {
                player.onServer(serve);
                player.until(() => GameCanvas.panel.isShown, picture.name);
            }
            host.run(picture.show);
            player.play(picture.steps);
            host.shot(Path.Combine(folder, picture.name + ending));
            host.run(backToGame);
            host.step(2);
        }
        Assert.Empty(player.faults);
    }

    /// <summary>Belongings with all that a row can show, and a pupil.</summary>
    static void fill(Player p)
    {
        Character c = p.character;
        foreach (Stack stack in new Stack[]
        {
            new(8, 1) { level = 9, starSlots = 3, stars = 1 }, new(18, 1) { level = 5 }, new(6, 1) { level = 12, starSlots = 9, stars = 9 },
            new(21, 1) { level = 14, starSlots = 12, stars = 12 }, new(22, 1), new(57, 1), new(26, 3), new(39, 12), new(193, 2), new(43, 7),
        })
            Character.put(c.bag, stack);
        Character.put(c.box, new Stack(27, 20));
        Character.put(c.box, new Stack(19, 1) { level = 10 });
        c.power = 16_000;
        c.disciple = new Disciple { name = "mận", head = c.head };
        c.disciple.worn[2] = new Stack(18, 1) { level = 3 };
        DiscipleRequests.introduce(p);
        p.pupil!.accompany();
        p.send(p.pupil.describe());
        ItemLists.sendBag(p);
        ItemLists.send(p, ItemLists.Box);
    }

    static void bring(PracticePlayer player, int map)
    {
        if (TileMap.mapId == map)
            return;
        player.onServer(p => p.goTo(p.zone.world.findZone(map), 470, 312));
        player.until(() => TileMap.mapId == map && !Char.awaitingMap, "map " + map);
    }

    static readonly string[] languages = ["vi", "en", "id"];
    static readonly string filter = Environment.GetEnvironmentVariable("GALLERY") ?? "";
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "../../../../artifacts/gallery");

    static void says(int command, Bytes payload) => Controller.gI().onMessage(new Message(command, payload.toArray().toSbyteArray()));

    /// <summary>Opens the panel where its tab was never left before.</summary>
    static void panel(int kind, int tab = 0)
    {
        GameCanvas.panel.open(kind);
        if (tab != 0)
            GameCanvas.panel.selectTab(tab);
    }

    const string LongText = "The storm has blown the ferryman's lanterns into the reeds. If you go and look for them now, the gate closes behind you, and "
        + "what you have left with the storekeeper stays there until the moon is round again. The smith won't wait either: whoever comes late finds a cold "
        + "hearth, an empty yard, and a bill. The trader has packed, the wheel stands still, and nobody knows who will water the beans. Do you want to go all the same?";

    /// <summary>The window's own corner serves as the picture.</summary>
    static void askWithPicture()
    {
        const int Width = 200, Height = 80;
        byte[] frame = Main.window.readPixels(), picture = new byte[Width * Height * 4];
        for (int row = 0; row < Height; row++)
            Array.Copy(frame, row * Main.window.width * 4, picture, row * Width * 4, Width * 4);
        byte[] png = Engine.Png.encode(picture, Width, Height);
        says(-85, new Bytes().b(0).s(png.Length).raw(png).u("ab3de"));
    }

    static void trade(int tab)
    {
        GameCanvas.panel.openTrade(Char.myCharacter());
        GameCanvas.panel.selectTab(tab);
        says(-86, new Bytes().b(6).i(1500).b(2).s(3).i(1).b(1).b(0).i(20).s(6).i(12).b(0));
        GameCanvas.panel.view<OwnOfferList>().mine.items = [Char.myCharacter().bagItems[0]];
    }

    static void choose(int row)
    {
        GameCanvas.panel.selected = row;
        GameCanvas.panel.chooseSoon();
    }

    static void backToGame()
    {
        GameCanvas.endDlg();
        GameCanvas.showAgeNotice = false;
        GameCanvas.menu.drop();
        (GameScreen.getInstance().challengeMonster, GameScreen.getInstance().inviteDialog) = (null, null);
        GameScreen.infoBubbleB.clear();
        GameCanvas.panel.close();
        GameCanvas.panel = new GamePanel();
        if (GameCanvas.currentScreen is not GameScreen)
            GameScreen.getInstance().switchToMe();
        GameCanvas.loadBG(TileMap.backgroundId);
    }

    /// <summary>All it can tell at once: five bosses, one of them here, and a long list of players with long names.</summary>
    static void showOverlay()
    {
        foreach (string place in TileMap.mapNames.Where(name => name != "").Take(5))
            GameScreen.getInstance().showTickerText($"Boss Vua Khỉ Đầu Đàn appear at {place}");
        BossNotice.drawBossLines.isOn = true;
        for (int i = 0; i < 20; i++)
        {
            var c = SmallWorld.character(5000 + i, 100 + 40 * i, 260);
            (c.name, c.race, c.flagId) = ($"{(i % 3 == 0 ? "[SAO]" : "")}{(i % 4 == 0 ? "Trần" : "nguyễn")}Văn{i}", i % 3, (sbyte)(i % 9));
            (c.typePk, c.isStunned, c.isTrapped) = ((sbyte)(i == 4 ? 5 : 0), i == 4, i == 4);
        }
        Char.myCharacter().focusObject(GameScreen.findChar(5004));
    }

    static void showAutomation(int tab)
    {
        if (!AutoItemUse.contains(Char.myCharacter().bagItems[0]!.template.iconId))
            AutoItemUse.toggleAutoUse(Char.myCharacter().bagItems[0]!);
        ModPanelTab.open();
        GameCanvas.panel.selectTab(tab);
    }
}
