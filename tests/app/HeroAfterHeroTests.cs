using System.Collections;
using System.Reflection;

namespace Quorvane.Tests;

/// <summary>Two heroes follow each other on one client.</summary>
[Collection("client")]
public class HeroAfterHeroTests(ClientHost host)
{
    /// <summary>Later than any other number that the client keeps: what is as large is a time.</summary>
    const long Now = 1_000_000_000_000;

    /// <summary>What the second may find changed; anything else that is new here belongs to the first hero, and has to go with him.</summary>
    static readonly string[] mayStay =
    [
        // pictures and tables
        "AnimEffect.dataCache", "BossChar.sprite", "WorkAhead.", "EffectEnd.pictures", "GameCanvas.scenery", "GameScreen.spImages", "ImageSourceEntry.fromServer",
        "RadarScreen.places", "StaticTables.", "TileMap.tilePictures",
        // beats and counters of the program
        "GameCanvas.gameTick", "Main.", "MainSession.", "QuestGuidePointer.animTick", "ServerWait.heardBytes", "SoundAndOptions.",
        "SpeechPopup.inputDelay", "TextField.typingTick",
        // made anew before anybody sees it
        "AutoMap.targetMapId", "GameCanvas.msgDlg", "GameScreen.fly", "GameScreen.infoBubbleA.x", "GameScreen.infoBubbleA.y", "PlayerListOverlay.players", "RadarScreen.instance",
        "Sight.", "TextField.focusedField", "TransportScreen.",
    ];

    /// <summary>Switches stay as the player has set them, but these stand for something that is under way.</summary>
    static readonly Switch[] jobs = [AutoMap.running, AutoLuckyWheel.turning, ItemActionQueue.working, AutoOptionRoll.rolling, AutoChat.enabled];

    [Theory]
    [InlineData("logout")]
    [InlineData("server's order")]
    [InlineData("identity form")]
    public void theSecondFindsWhatAFreshStartShows(string wayOut)
    {
        SortedDictionary<string, string> fresh, second;
        using (var server = new ServerTalk(host))
            fresh = arrive(server, heroId: 9);
        using (var server = new ServerTalk(host))
        {
            arrive(server, SampleMessages.Me);
            live(server);
            host.run(() => GameScreen.getInstance().switchToMe());
            if (wayOut == "server's order")
                server.says(-88);
            else if (wayOut == "identity form")
                host.run(() => new IdentityFormScreen(0).exitCommand.performAction());
            else
                host.run(() => GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen));
            server.connect();
            second = arrive(server, heroId: 9);
        }
        var changed = fresh.Keys.Union(second.Keys)
            .Where(name => fresh.GetValueOrDefault(name) != second.GetValueOrDefault(name) && !mayStay.Any(name.StartsWith))
            .Select(name => $"{name}: {fresh.GetValueOrDefault(name)} -> {second.GetValueOrDefault(name)}");
        Assert.Equal([], changed);
    }

    [Fact]
    public void whoComesBackAfterALostLineGoesOnWithHisWordsAndHisItems()
    {
        using var server = new ServerTalk(host);
        arrive(server, SampleMessages.Me);
        live(server);
        foreach (byte hero in (byte[])[SampleMessages.Me, 9])
        {
            host.run(() => GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen));
            server.connect();
            arrive(server, hero, cut: 5); // not all servers end the record alike
            bool isBack = hero == SampleMessages.Me;
            Assert.Equal((isBack, isBack), (AutoChat.enabled.isOn, AutoItemUse.items.Count > 0));
        }
    }

    SortedDictionary<string, string> arrive(ServerTalk server, byte heroId, int cut = 0)
    {
        host.run(() => SystemUtil.clock = () => Now);
        byte[] hero = SampleMessages.ownCharacter.toArray();
        hero[4] = heroId;
        SampleMessages.enter(server, hero[..^cut]);
        return host.run(rememberAll);
    }

    /// <summary>Everything that a server can say, and all that the player can begin.</summary>
    void live(ServerTalk server) => host.run(() =>
    {
        foreach (var (command, payload) in SampleMessages.all)
            server.says(command, payload);
        foreach (var command in ModCommands.all)
            command.perform();
        AutoReviveAndPickup.autoLogin.isOn = false;
        AutoMap.travelTo(5);
        foreach (Switch job in jobs)
            job.isOn = true;
        AutoItemUse.toggleAutoUse(new Item { template = ItemTemplates.get(0)! });
        AutoSkill.targetList.addElement(Char.myDisciple());
        for (int kind = 0; kind < PanelTypes.count; kind++)
            GameCanvas.panel.open(kind);
        foreach (Screen screen in (Screen[])[CreateCharacterScreen.gI(), TwoFieldForm.gI()])
        {
            screen.switchToMe();
            host.type("Nang Som");
        }
    });

    /// <summary>All statics of the client and what hangs on them, by their names.</summary>
    static SortedDictionary<string, string> rememberAll()
    {
        var found = new SortedDictionary<string, string>(StringComparer.Ordinal);
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        foreach (var type in typeof(Main).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters && !type.Name.Contains('<')))
            rememberFields(type, null, type.Name, found, seen);
        return found;
    }

    static void rememberFields(Type type, object? owner, string name, SortedDictionary<string, string> found, HashSet<object> seen)
    {
        var kind = owner == null ? BindingFlags.Static : BindingFlags.Instance;
        foreach (var field in type.GetFields(kind | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (!field.IsLiteral)
                remember(field.GetValue(owner), $"{name}.{field.Name}", found, seen);
    }

    static void remember(object? value, string name, SortedDictionary<string, string> found, HashSet<object> seen)
    {
        if (value is long and >= Now)
            value = 0L;
        if (value is string || value?.GetType() is { IsPrimitive: true } or { IsEnum: true })
            found[name] = value.ToString()!;
        else if (value is Switch it && jobs.Contains(it))
            found[name] = it.isOn.ToString();
        else if (value is null or Switch or Image or CommandButton or Delegate or MemberInfo || !value.GetType().IsValueType && !seen.Add(value))
            return;
        else if (value is IEnumerable list)
            rememberEach(list, name, found, seen);
        else if (value.GetType().Namespace!.StartsWith("Quorvane") || value.GetType().IsValueType)
            for (var type = value.GetType(); type != null; type = type.BaseType)
                rememberFields(type, value, name, found, seen);
    }

    static void rememberEach(IEnumerable list, string name, SortedDictionary<string, string> found, HashSet<object> seen)
    {
        int count = 0;
        foreach (object? element in list)
            remember(element, $"{name}[{count++}]", found, seen);
        found[name] = count.ToString();
    }
}
