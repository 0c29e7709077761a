namespace Quorvane.Game;

/// <summary>Popup boxes, and the labels that float over map exits and the bean tree and can be tapped.</summary>
public class PopupPainter
{
    const int Tile = 10;
    const int LineHeight = 12;
    /// <summary>The view ends before the map does, and the game screen's buttons lie before the map there.</summary>
    const int EdgeRoom = GameScreen.CamMinX + 44;
    /// <summary>Of the info panel in the upper left corner; on a low window labels would lie behind it.</summary>
    const int PanelWidth = 156, PanelHeight = 40;
    /// <summary>Updates from the tap to the command, in which the label is highlighted.</summary>
    public const int FireDelay = 10;
    /// <summary>Updates that a delayed label waits.</summary>
    const int ShowDelay = 50;

    /// <summary>Every label of the current map; label n belongs to exit n.</summary>
    public static ObjectList<PopupPainter> labels = new();
    public static Image? cornerImage, popupImage, popupImage2;

    public int wrapWidth;
    public string[]? lines;
    // world pixels; the sizes are multiples of 10
    public int x, y, w, h;
    /// <summary>The place of x, unless the info panel lies there.</summary>
    int homeX;
    /// <summary>The place of y, unless somebody's mark stands there.</summary>
    int homeY;
    public bool delayedShow;
    public int showCounter;
    /// <summary>Updates until the command fires; 0 when idle.</summary>
    public int fireCountdown;
    public CommandButton? command;
    public bool visible = true;
    public bool offScreen;

    /// <summary>A label centred above a world point.</summary>
    public PopupPainter(string text, int x, int y)
    {
        wrapWidth = GameCanvas.screenWidth == 128 ? 128 : text.Length <= 9 ? 60 : 100;
        lines = TextFont.boldBrown.splitEvenly(text, wrapWidth - 10);
        layout(x, y);
    }

    public static void loadImages()
    {
        cornerImage ??= GameCanvas.loadImage("/mainImage/myTexture2dbd3.png");
        popupImage ??= GameCanvas.loadImage("/mainImage/myTexture2dimgPopup.png");
        popupImage2 ??= GameCanvas.loadImage("/mainImage/myTexture2dimgPopup2.png");
    }

    /// <summary>A plain box in a colour, or one framed with picture tiles: sand, or green for colour 1.</summary>
    public static void paintPopupBox(DrawContext g, int x, int y, int w, int h, int colour, bool imageFramed)
    {
        if (imageFramed && colour == 1)
            paintTiledBox(g, x, y, w, h, popupImage2, 0xB7E8B0);
        else if (imageFramed)
            paintTiledBox(g, x, y, w, h, popupImage, 0xFFE5C7);
        else
            paintPlainBox(g, x, y, w, h, colour);
    }

    static void paintPlainBox(DrawContext g, int x, int y, int w, int h, int colour)
    {
        g.setColor(0);
        g.fillRect(x + 6, y, w - 13, h);
        g.fillRect(x, y + 6, w, h - 11);
        g.setColor(colour);
        // stepped up to the arc of the corner picture, which is clear inside
        g.fillRect(x + 3, y + 1, w - 6, h - 2);
        g.fillRect(x + 2, y + 2, w - 4, h - 4);
        g.fillRect(x + 1, y + 3, w - 2, h - 6);

        g.drawRegion(cornerImage, 0, 0, 7, 6, DrawContext.TRANS_NONE, x, y, AnchorConst.TOP_LEFT);
        g.drawRegion(cornerImage, 0, 0, 7, 6, DrawContext.TRANS_MIRROR, x + w - 7, y, AnchorConst.TOP_LEFT);
        g.drawRegion(cornerImage, 0, 0, 7, 6, DrawContext.TRANS_MIRROR_ROT180, x, y + h - 6, AnchorConst.TOP_LEFT);
        g.drawRegion(cornerImage, 0, 0, 7, 6, DrawContext.TRANS_ROT180, x + w - 7, y + h - 6, AnchorConst.TOP_LEFT);
    }

    static void paintTiledBox(DrawContext g, int x, int y, int w, int h, Image? sheet, int fill)
    {
        int right = x + w - Tile, bottom = y + h - Tile;

        // nothing may show through the round corners: the last piece of an edge ends where they begin
        for (int tx = x + Tile; tx < right; tx += Tile)
        {
            paintTile(g, sheet, 1, tx, y, w: right - tx);
            paintTile(g, sheet, 6, tx, bottom, w: right - tx);
        }
        for (int ty = y + Tile; ty < bottom; ty += Tile)
        {
            paintTile(g, sheet, 3, x, ty, h: bottom - ty);
            paintTile(g, sheet, 4, right, ty, h: bottom - ty);
        }
        paintTile(g, sheet, 0, x, y);
        paintTile(g, sheet, 2, right, y);
        paintTile(g, sheet, 5, x, bottom);
        paintTile(g, sheet, 7, right, bottom);

        g.setColor(fill);
        g.fillRect(x + Tile, y + Tile, w - 2 * Tile, h - 2 * Tile);
    }

    static void paintTile(DrawContext g, Image? sheet, int index, int x, int y, int w = Tile, int h = Tile) =>
        g.drawRegion(sheet, 0, index * Tile, Math.Min(w, Tile), Math.Min(h, Tile), DrawContext.TRANS_NONE, x, y, AnchorConst.TOP_LEFT);

    public void setLines(string[] lines, int x, int y)
    {
        int widest = 0;
        foreach (string line in lines)
            widest = Math.Max(widest, TextFont.boldBrown.getWidth(line));
        this.lines = lines;
        wrapWidth = widest + 20;
        layout(x, y);
    }

    /// <summary>Places the box above the anchor and away from the map's edges.</summary>
    void layout(int anchorX, int anchorY)
    {
        int textHeight = lines!.Length * LineHeight;
        int mapWidth = TileMap.pixelWidth;

        x = anchorX - wrapWidth / 2 - 1;
        y = anchorY - textHeight - 18;
        w = upToTen(wrapWidth + 2);
        h = upToTen(textHeight + 13);

        if (anchorX is >= 0 and <= 24)
            x += w / 2 + 30;
        if (anchorX >= mapWidth - 24 && anchorX <= mapWidth)
            x -= w / 2 + 6;
        while (x <= EdgeRoom)
            x += 2;
        while (x + w >= mapWidth - EdgeRoom)
            x -= 2;
        (homeX, homeY) = (x, y);
    }

    /// <summary>Whole where the view's upper edge would cut it, and above the mark of whoever waits for the player.</summary>
    void stepOffMarks()
    {
        y = homeY + h > GameScreen.camY ? Math.Max(homeY, GameScreen.camY + 2) : homeY;
        for (int i = 0; i < GameScreen.npcsOnMap.size(); i++)
            if (GameScreen.npcsOnMap.elementAt(i) is { hasTaskMark: true } npc && Math.Abs(npc.cx - x - w / 2) < w / 2 + 8
                && npc.markTop < y + h && npc.cy > y)
                y = Math.Max(npc.markTop - h, Math.Min(homeY, GameScreen.camY + 2));
    }

    void stepOutOfPanel()
    {
        int panelEnd = GameScreen.camX + PanelWidth;
        x = y < GameScreen.camY + PanelHeight ? Math.Max(homeX, panelEnd) : homeX;
    }

    static int upToTen(int size) => (size + 9) / 10 * 10;

    public static void addLabel(PopupPainter label) => labels.addElement(label);

    public static void updateAll()
    {
        for (int i = 0; i < labels.size(); i++)
            labels.elementAt(i)!.update();
    }

    public void update()
    {
        var task = Char.myCharacter().task;
        offScreen = isOffScreen(besideCharacter: task is not { id: 0 });
        stepOffMarks();
        stepOutOfPanel();

        if (fireCountdown > 0 && --fireCountdown == 0)
            command?.performAction();
        if (!delayedShow)
            return;

        if (task is { id: 0 })
            followFirstTask(task.step);
        else if (!visible)
            visible = ++showCounter >= ShowDelay;
    }

    bool isOffScreen(bool besideCharacter)
    {
        int camX = GameScreen.camX, camY = GameScreen.camY;
        if (y + h < camY || y > camY + GameCanvas.screenHeight)
            return true;
        return besideCharacter
            ? Math.Abs(homeX + w / 2 - Char.myCharacter().cx) > 100
            : homeX + w < camX || homeX > camX + GameCanvas.screenWidth;
    }

    /// <summary>A new player's first task opens the exits step by step.</summary>
    void followFirstTask(int step)
    {
        if (step == 1)
            visible = true;
        else if (step is 0 or (>= 2 and <= 5))
            visible = false;
    }

    public static void paintAll(DrawContext g)
    {
        for (int i = 0; i < labels.size(); i++)
            labels.elementAt(i)!.paint(g);
    }

    public void paint(DrawContext g)
    {
        if (!visible || offScreen || lines == null || SpeechPopup.current != null)
            return;

        bool highlighted = fireCountdown > 0;
        int top = y - GameCanvas.groundOffset;
        paintPopupBox(g, x, top, w, h, highlighted ? 1 : -1, true);
        var place = new Box(g.getTranslateX() + x, g.getTranslateY() + top, w, h);
        BubbleRoom.take(place.left, place.top, w, h);
        WorldWriting.cover(place);

        var font = highlighted ? TextFont.boldDarkGreen : TextFont.boldBrown;
        int lineY = top + h / 2 - lines.Length * LineHeight / 2;
        foreach (string line in lines)
        {
            font.drawString(g, line, x + w / 2, lineY, TextFont.alignCenter);
            lineY += LineHeight;
        }
    }

    public static void reset()
    {
        labels.removeAllElements();
        cornerImage = popupImage = popupImage2 = null;
    }
}
