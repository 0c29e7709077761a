namespace Quorvane.Automation;

/// <summary>Takes the own character to another map, one way after the other.</summary>
public sealed partial class AutoMap : IActionListener
{
    /// <summary>Pause between two steps, in milliseconds; they also fall on every so many frames.</summary>
    const int StepPause = 1000, StepFrames = 50;

    /// <summary>An exit that stays shut, or a person who isn't there, ends the travel after so many steps.</summary>
    const int MostStepsOnOneMap = 10;

    /// <summary>The way to these maps leads past somebody who wanders about on three maps.</summary>
    const int Ferryman = 38, FirstFerryMap = 27, MiddleFerryMap = 28, LastFerryMap = 29;

    /// <summary>A map that people are sent to, with one way out: home.</summary>
    const int WaitingMap = 84, FirstHomeVillage = 24, HomeGuide = 10;

    static AutoMap? instance;

    public static readonly Switch running = new();
    public static int targetMapId;
    public static long lastActionTime;

    static MapGraph? givenGraph;
    static int stepsOnMap, mapOfLastStep;

    /// <summary>Journeys to named places have a map of their own.</summary>
    public static MapGraph graph => givenGraph ?? links;

    public static AutoMap gI() => instance ??= new();

    public static void reset()
    {
        instance = null;
        (targetMapId, lastActionTime, stepsOnMap, mapOfLastStep) = (0, 0, 0, 0);
        leftExit = centreExit = rightExit = (0, 0);
        givenGraph = null;
        CapsuleJump.reset();
        foreach (Switch setting in (ReadOnlySpan<Switch>)[eatChicken, harvestBeans, useCapsule, saveSettings])
            setting.reset();
    }

    /// <summary>Starts at the next step. The choice of the current map ends a travel.</summary>
    public static void travelTo(int map, MapGraph? by = null)
    {
        (running.isOn, targetMapId, givenGraph) = (true, map, by);
        stepsOnMap = 0;
        CapsuleJump.reset();
        ModHub.report("Go to " + TileMap.nameOf(map));
    }

    public static void stop() => running.isOn = false;

    /// <summary>With all that was asked for on the way, or offered before it.</summary>
    public static void endJourney()
    {
        stop();
        XMapHooks.reset();
        XMapController.forgetDestinations();
    }

    /// <summary>Once in each frame.</summary>
    public static void update()
    {
        long now = SystemUtil.currentTimeMillis();
        if (Char.myCharacter().isDying())
            lastActionTime = now + StepPause;
        if (TileMap.mapId == targetMapId)
            stop();
        if (PlayersTurn.isNow || PlayersTurn.hasChosen)
            return;

        bool isBusyAtHome = doChores(now);
        if (!running || isBusyAtHome || now - lastActionTime <= StepPause || GameCanvas.gameTick % StepFrames != 0)
            return;
        if (groups[FerryGroup].maps.Contains(targetMapId) && TileMap.mapId is >= FirstFerryMap and <= LastFerryMap && GameScreen.findNpc(Ferryman) == null)
            lookForFerryman();
        else
            travelStep(targetMapId);
    }

    static void lookForFerryman()
    {
        bool isInLeftHalf = Char.myCharacter().cx < TileMap.pixelWidth / 2;
        takeLinkTo(TileMap.mapId != MiddleFerryMap ? MiddleFerryMap : isInLeftHalf ? LastFerryMap : FirstFerryMap);
    }

    public static void travelStep(int target)
    {
        links.setOnlyLink(WaitingMap, new(FirstHomeVillage + Char.myCharacter().race, HomeGuide, 0));
        int[]? route = TileMap.hasMap(target) ? graph.findRoute(target, TileMap.mapId) : null;
        if (route == null)
        {
            stop();
            ModHub.report("Không thể tìm thấy đường đi");
        }
        else if (!useCapsule || !CapsuleJump.isUnderWay(route))
        {
            takeLinkTo(route[1]);
        }
    }

    public static void takeLinkTo(int map)
    {
        if (Char.isLeaving || Char.inputLocked)
            return;
        stepsOnMap = TileMap.mapId == mapOfLastStep ? stepsOnMap + 1 : 0;
        mapOfLastStep = TileMap.mapId;
        AutoMapLink? link = graph.linksOf(TileMap.mapId).FirstOrDefault(link => link.to == map);
        if (link == null || stepsOnMap >= MostStepsOnOneMap)
        {
            stop();
            ModHub.report("Không thể thực hiện");
            return;
        }
        link.go();
    }
}
