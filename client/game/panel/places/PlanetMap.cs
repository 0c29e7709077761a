namespace Quorvane.Game;

/// <summary>The planet with its places: where the player is, where the task leads, and the name of the place under the pointer.</summary>
public sealed class PlanetMap : PanelView
{
    const int PictureWidth = 250, PictureHeight = 220, KeyStep = 5, Reach = 15, HandHeight = 16;
    /// <summary>A task's map that is not on the picture is marked at this place of the planet.</summary>
    const int FallbackPlace = 4;

    /// <summary>A map and its point on the planet's picture.</summary>
    readonly record struct Place(int map, int x, int y);

    static readonly Place[][] planets =
    [
        places([21, 0, 1, 2, 24, 3, 4, 5, 6, 27, 28, 29, 30, 42, 47, 46],
            [39, 42, 105, 93, 61, 93, 142, 165, 210, 100, 165, 220, 233, 10, 125, 125], [28, 60, 48, 96, 88, 131, 136, 95, 32, 200, 189, 167, 120, 110, 20, 20]),
        places([22, 7, 8, 9, 25, 11, 12, 13, 10, 31, 32, 33, 34, 43],
            [55, 30, 93, 80, 24, 149, 219, 220, 233, 170, 148, 195, 148, 10], [136, 84, 69, 34, 25, 42, 32, 110, 192, 70, 106, 156, 210, 57]),
        places([23, 14, 15, 16, 26, 17, 18, 20, 19, 35, 36, 37, 38, 44],
            [90, 95, 144, 234, 231, 122, 176, 158, 205, 54, 105, 159, 231, 27], [10, 43, 20, 36, 69, 87, 112, 167, 160, 151, 173, 207, 194, 29]),
    ];

    static Place[] places(int[] maps, int[] x, int[] y) => [.. maps.Select((map, i) => new Place(map, x[i], y[i]))];

    Image? picture;
    int loadedPlanet = -1;
    int viewX, viewY;
    /// <summary>Where the pointer looks, on the picture.</summary>
    int lookX, lookY;
    bool isDragging;
    /// <summary>Keys moved the look last: the hand shows where it is.</summary>
    bool isSteered;
    int dragX, dragY;

    public override int rowCount => 0;

    static Place[] here => planets[Math.Clamp((int)TileMap.planetId, 0, planets.Length - 1)];
    int mostViewX => Math.Max(0, PictureWidth - panel.listWidth);
    int mostViewY => Math.Max(0, PictureHeight - panel.listHeight);

    static Place? placeOf(int map)
    {
        int i = Array.FindIndex(here, place => place.map == map);
        return i < 0 ? null : here[i];
    }

    static Place? taskPlace()
    {
        int map = GameScreen.taskMapValue();
        return map == -1 ? null : placeOf(map) ?? here[FallbackPlace];
    }

    public override void open()
    {
        if (loadedPlanet != TileMap.planetId || picture == null)
            picture = GameCanvas.loadImage("/img/map" + TileMap.planetId + ".png");
        loadedPlanet = TileMap.planetId;
        var current = placeOf(TileMap.mapId) ?? new Place(-1, PictureWidth / 2, PictureHeight / 2);
        (lookX, lookY, isSteered) = (current.x, current.y, false);
        lookAt(current.x - panel.listWidth / 2, current.y - panel.listHeight / 2);
    }

    void lookAt(int x, int y) => (viewX, viewY) = (Math.Clamp(x, 0, mostViewX), Math.Clamp(y, 0, mostViewY));

    public override void paint(DrawContext g)
    {
        g.setClip(panel.listX, panel.listY, panel.listWidth, panel.listHeight);
        int left = panel.listX - viewX, top = panel.listY - viewY;
        g.drawImage(picture, left, top, AnchorConst.TOP_LEFT);
        if (taskPlace() is { } goal)
        {
            if (GameCanvas.gameTick % 4 > 0)
                g.drawImage(ItemMap.flareImage, left + goal.x, top + goal.y, AnchorConst.VCENTER_HCENTER);
            paintWayTo(g, goal);
        }
        if (placeOf(TileMap.mapId) is { } current)
        {
            IconImageStore.drawIcon(g, Char.myCharacter().headIcon(), left + current.x, top + current.y + 5, 0, AnchorConst.VCENTER_HCENTER);
            paintName(g, current, left, top);
        }
        if (!isDragging && placeAt(lookX, lookY) is { } looked && looked.map != TileMap.mapId)
        {
            if (!isSteered)
                paintHand(g, left + looked.x, top + looked.y);
            paintName(g, looked, left, top);
        }
        if (isSteered)
            paintHand(g, left + lookX, top + lookY);
    }

    static void paintHand(DrawContext g, int x, int y) => g.drawImage(QuestGuidePointer.handImage, x, y, AnchorConst.TOP_RIGHT);

    static Place? placeAt(int x, int y)
    {
        foreach (var place in here)
        {
            if (Math.Abs(place.x - x) <= Reach && Math.Abs(place.y - y) <= Reach)
                return place;
        }
        return null;
    }

    /// <summary>A name near the picture's edge turns inwards.</summary>
    static void paintName(DrawContext g, Place place, int left, int top)
    {
        string name = TileMap.nameOf(place.map);
        int half = TextFont.boldYellow.getWidth(name) / 2;
        int x = Math.Clamp(place.x, half + 2, Math.Max(half + 2, PictureWidth - half - 2));
        TextFont.regularYellow.drawOverWorld(g, name, left + x, top + Math.Max(0, place.y - 18), TextFont.alignCenter);
    }

    /// <summary>An arrow at each edge behind which the goal lies.</summary>
    void paintWayTo(DrawContext g, Place goal)
    {
        int centreX = panel.listX + panel.listWidth / 2, centreY = panel.listY + panel.listHeight / 2;
        if (goal.x < viewX)
            ScrollArrow.paint(g, ScrollArrow.Left, panel.listX + 5, centreY - 4, AnchorConst.TOP_LEFT);
        else if (goal.x > viewX + panel.listWidth)
            ScrollArrow.paint(g, ScrollArrow.Right, panel.listX + panel.listWidth - 5, centreY - 4, AnchorConst.TOP_RIGHT);
        if (goal.y < viewY)
            ScrollArrow.paint(g, ScrollArrow.Up, centreX, panel.listY + 5, AnchorConst.TOP_HCENTER);
        else if (goal.y > viewY + panel.listHeight)
            ScrollArrow.paint(g, ScrollArrow.Down, centreX, panel.listY + panel.listHeight - 5, AnchorConst.BOTTOM_HCENTER);
    }

    public override void updateInput()
    {
        moveByKeys();
        if (GameCanvas.isPointerDown && GameCanvas.isPointerHoldIn(panel.listX, panel.listY, panel.listWidth, panel.listHeight))
        {
            if (!isDragging)
                (dragX, dragY) = (viewX, viewY);
            (isDragging, isSteered) = (true, false);
            lookAt(dragX + GameCanvas.pxFirst - GameCanvas.px, dragY + GameCanvas.pyFirst - GameCanvas.py);
        }
        else if (isDragging)
        {
            isDragging = false;
            (lookX, lookY) = (GameCanvas.px - panel.listX + viewX, GameCanvas.py - panel.listY + viewY);
        }
    }

    void moveByKeys()
    {
        int dx = held(KeySlot.right) - held(KeySlot.left), dy = held(KeySlot.down) - held(KeySlot.up);
        if (dx == 0 && dy == 0)
            return;
        isSteered = true;
        lookX = Math.Clamp(lookX + dx * KeyStep, 0, PictureWidth);
        lookY = Math.Clamp(lookY + dy * KeyStep, 0, PictureHeight - HandHeight);
        lookAt(lookX - panel.listWidth / 2, lookY - panel.listHeight / 2);

        static int held(int slot) => GameCanvas.keyHold[slot] ? 1 : 0;
    }

    // the arrow keys look around
    public override bool moveColumn(int step) => true;

    public override void fire() => panel.backToCharacterPanel();
}
