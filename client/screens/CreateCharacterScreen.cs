namespace Quorvane.Screens;

/// <summary>Name, people and hair of a new character, who stands before the home of its people.</summary>
public class CreateCharacterScreen : Screen, IActionListener
{
    const int Create = 8000, Leave = 8001, LeaveGuest = 10019;
    const int NameRow = 0, RaceRow = 1, HairRow = 2, RowCount = 3, ChoiceCount = 3;
    /// <summary>Distance of the three choices of a row.</summary>
    const int ChoiceStep = 78;
    const int ShortestName = 5, LongestName = 15;
    /// <summary>Ground of the three backdrops, in map pixels.</summary>
    const int GroundY = 395;

    // by people
    static readonly int[][] hairIds = [[64, 30, 31], [9, 29, 32], [6, 27, 28]];
    static readonly int[] bodyIds = [2, 13, 8], legIds = [1, 12, 7];
    static readonly int[] backgroundIds = [0, 4, 8];
    /// <summary>Packed like maps, but each server has its own maps of these numbers.</summary>
    public static readonly int[] backdropIds = [39, 40, 41];

    public static CreateCharacterScreen? instance;
    /// <summary>The server has asked for a new character.</summary>
    public static bool requested;
    public static TextField nameField = null!;
    public static int raceIndex, hairIndex;
    /// <summary>The focused row: name, people, hair.</summary>
    public static int row;

    readonly Char preview = new();
    int frameCounter;
    string serverLine = "";

    public CreateCharacterScreen()
    {
        loadBackdrops();
        const int width = LoginScreen.fieldWidth;
        nameField = new TextField
        {
            width = width,
            height = itemHeight + 2,
            x = GameCanvas.halfWidth - width / 2,
            y = nameY,
        };
    }

    public static CreateCharacterScreen gI() => instance ??= new();

    void loadBackdrops()
    {
        try
        {
            loadDemoMaps(backdropIds);
            loadDemoDecor(backdropIds);
        }
        catch (Exception e)
        {
            ErrorLog.once("backdrops of the new character", e);
            GameCanvas.startOKDlg("Tao char loi " + e.Message);
        }
    }

    /// <summary>The grids of the three backdrops, in the order of the peoples.</summary>
    public static void loadDemoMaps(int[] mapIds)
    {
        for (int i = 0; i < mapIds.Length; i++)
        {
            TileGrid grid = TileMap.readMapFile(mapIds[i]);
            (StaticTables.mapWidth[i], StaticTables.mapHeight[i]) = (grid.columns, grid.rows);
            (StaticTables.mapTiles[i], StaticTables.mapTileTypes[i]) = (grid.tileIds, new int[grid.tileIds.Length]);
        }
    }

    public void loadDemoDecor(int[] mapIds)
    {
        for (int i = 0; i < mapIds.Length; i++)
        {
            var decors = new ObjectList<MapDecor>();
            var input = new DataInput(Main.res + "/mymap/mapTable" + mapIds[i]);
            for (int left = input.readShort(); left > 0; left--)
            {
                int id = input.readShort(), column = input.readShort(), tileRow = input.readShort();
                if (TileMap.findDecorTemplate(id) is { } template)
                    decors.addElement(placeDecor(template, column * TileMap.tileSize, tileRow * TileMap.tileSize));
            }
            StaticTables.mapObjects[i] = decors;
        }
    }

    static MapDecor placeDecor(MapDecor template, int x, int y)
    {
        string key = template.imageId.ToString();
        if (MapDecor.tintedImages.get(key) == null)
        {
            var image = GameCanvas.loadImage($"/mapBackGround/{key}.png");
            if (image == null)
            {
                RequestSender.gI().requestBgItemImage(template.imageId);
                image = Image.createImage(1, 1);
            }
            MapDecor.tintedImages.put(key, image);
        }
        return new MapDecor { id = template.id, imageId = template.imageId, layer = template.layer, dx = template.dx, dy = template.dy, x = x, y = y };
    }

    public override void switchToMe()
    {
        LoginScreen.inputLocked = false;
        GameCanvas.menu.showing = false;
        GameCanvas.endDlg();
        base.switchToMe();
        // the last character may have been made on a server of another language
        center = new CommandButton(TextTable.newCharacter, this, Create, null);
        left = new CommandButton(TextTable.back, this, Leave, null);
        raceIndex = GameUtil.random(ChoiceCount);
        hairIndex = GameUtil.random(ChoiceCount);
        row = NameRow;
        serverLine = TextTable.server + " " + LoginScreen.serverName;
        applyRace();
        Char.awaitingMap = false;
        nameField.setFocus(true);
    }

    /// <summary>Shows the home of the chosen people.</summary>
    public void applyRace()
    {
        dressPreview();
        if (StaticTables.mapTiles[raceIndex] is { } tiles)
        {
            TileMap.setGrid(new TileGrid(StaticTables.mapWidth[raceIndex], StaticTables.mapHeight[raceIndex], tiles));
            TileMap.tileFlags = StaticTables.mapTileTypes[raceIndex]!;
            TileMap.tileSet = raceIndex + 1;
            showScenery(StaticTables.mapObjects[raceIndex]);
            TileMap.reloadTileImagesIfChanged();
        }
        GameCanvas.loadBG(backgroundIds[raceIndex]);
        showGroundAt(Math.Clamp(hairY + 62, GameCanvas.screenHeight - 62, GameCanvas.screenHeight - 32));
    }

    /// <summary>One by one: the next map empties the list that it finds.</summary>
    static void showScenery(ObjectList<MapDecor>? scenery)
    {
        TileMap.decors.removeAllElements();
        for (int i = 0; i < scenery?.size(); i++)
            TileMap.decors.addElement(scenery.elementAt(i)!);
    }

    /// <summary>Below the choices there is room for the figure.</summary>
    static void showGroundAt(int screenY) => GameScreen.resetView(true, 0, GroundY - screenY + GameCanvas.screenHeight * 2 / 3);

    void dressPreview() => preview.setParts(hairIds[raceIndex][hairIndex], bodyIds[raceIndex], legIds[raceIndex], -1);

    public override void update()
    {
        frameCounter = frameCounter == 30 ? 0 : frameCounter + 1;
        nameField.name = TextTable.characterName;
        nameField.update();
        // whatever is typed is the name, also after a choice by mouse or a tap beside the field
        if (GameCanvas.takeUnclaimedText() is { } typed && GameCanvas.currentDialog == null)
        {
            focusRow(NameRow);
            nameField.type(typed);
        }
        if (nameField.isFocused != (row == NameRow))
            nameField.setFocusNoKeyboard(row == NameRow);
    }

    // ---- input

    public override void updateKey()
    {
        var keys = GameCanvas.keyPressed;
        if (keys[KeySlot.up] || keys[KeySlot.down])
            focusRow((row + (keys[KeySlot.down] ? 1 : RowCount - 1)) % RowCount);
        if (keys[KeySlot.left] || keys[KeySlot.right])
            change(keys[KeySlot.right] ? 1 : ChoiceCount - 1);
        if (GameCanvas.isPointerClick)
            followTap();
        base.updateKey();
    }

    static void focusRow(int newRow)
    {
        row = newRow;
        nameField.isFocused = row == NameRow;
    }

    void change(int step)
    {
        if (row == RaceRow)
            choose((raceIndex + step) % ChoiceCount, hairIndex);
        else if (row == HairRow)
            choose(raceIndex, (hairIndex + step) % ChoiceCount);
    }

    void choose(int race, int hair)
    {
        bool moves = race != raceIndex;
        (raceIndex, hairIndex) = (race, hair);
        if (moves)
            applyRace();
        else
            dressPreview();
    }

    void followTap()
    {
        int left = GameCanvas.halfWidth - ChoiceStep * 3 / 2;
        int column = Math.Clamp((GameCanvas.px - left) / ChoiceStep, 0, ChoiceCount - 1);
        if (isTapOnRow(raceY))
        {
            focusRow(RaceRow);
            choose(column, hairIndex);
        }
        else if (isTapOnRow(hairY))
        {
            focusRow(HairRow);
            choose(raceIndex, column);
        }
        else if (GameCanvas.isPointerHoldIn(left, 0, 3 * ChoiceStep, raceY - rowGap / 2))
        {
            focusRow(NameRow);
        }
    }

    static bool isTapOnRow(int y) =>
        GameCanvas.isPointerHoldIn(GameCanvas.halfWidth - ChoiceStep * 3 / 2, y - rowGap / 2, 3 * ChoiceStep, rowGap - 1);

    // the rows stand closer on a wide canvas, and closest where the figure has no room between them and the buttons
    static bool isShort => GameCanvas.screenHeight < 220;
    static bool isWide => GameCanvas.screenWidth > GameCanvas.screenHeight;
    static int nameY => isShort ? 4 : 35;
    static int rowGap => isShort ? 25 : isWide ? 45 : 60;
    static int raceY => isShort ? 45 : isWide ? 100 : 110;
    static int hairY => raceY + rowGap;

    public override void keyHook(int keyCode) => nameField.keyPressed(keyCode);

    // ---- painting

    public override void paint(DrawContext g)
    {
        if (Char.awaitingMap)
            return;
        GameCanvas.paintBG(g);
        paintBackdrop(g);
        paintChoices(g, raceY, TextTable.raceNames, raceIndex, row == RaceRow);
        paintChoices(g, hairY, TextTable.hairStyleNames[raceIndex], hairIndex, row == HairRow);
        nameField.paint(g);
        TextFont.regularWhite.drawStringBorder(g, serverLine, 5, 5, TextFont.alignLeft, TextFont.regularGrey);
        base.paint(g);
    }

    void paintBackdrop(DrawContext g)
    {
        int x = GameScreen.camX + GameCanvas.halfWidth;
        GameCanvas.setWorldTranslate(g);
        TileMap.paintTiles(g);
        GameScreen.paintDecorLayer(g, 2);
        g.drawImage(TileMap.shadowImage, x, GroundY, AnchorConst.VCENTER_HCENTER);
        // two frames of standing, by turns
        preview.paintBody(g, x, GroundY, 1, frameCounter % 15 > 4 ? 1 : 0, false);
        GameScreen.paintDecorLayer(g, 3);
        GameCanvas.resetTranslate(g);
    }

    static void paintChoices(DrawContext g, int y, string[] names, int chosen, bool focused)
    {
        for (int i = 0; i < ChoiceCount; i++)
        {
            int x = GameCanvas.halfWidth + ChoiceStep * (i - 1);
            bool isChosen = i == chosen;
            g.drawImage(isChosen ? GameScreen.commandPressedImage : GameScreen.commandImage, x, y, AnchorConst.VCENTER_HCENTER);
            var font = isChosen ? TextFont.boldDarkGreen : TextFont.boldBrown;
            font.drawString(g, names[i], x, y - 12 + CommandButton.captionTop(isChosen), TextFont.alignCenter);
            if (isChosen && focused)
                paintArrows(g, x, y);
        }
    }

    static void paintArrows(DrawContext g, int x, int y)
    {
        int nudge = GameCanvas.gameTick % 7 > 3 ? 1 : 0;
        g.drawRegion(GameScreen.npcArrowImage, 0, 0, 13, 16, DrawContext.TRANS_NONE, x - 30 - nudge, y, AnchorConst.VCENTER_HCENTER);
        g.drawRegion(GameScreen.npcArrowImage, 0, 0, 13, 16, DrawContext.TRANS_MIRROR, x + 30 + nudge, y, AnchorConst.VCENTER_HCENTER);
    }

    // ---- actions

    public void perform(int actionId, object? parameter)
    {
        switch (actionId)
        {
            case Create: create(); break;
            case Leave: askToLeave(); break;
            case LeaveGuest: leave(); break;
        }
    }

    static void create()
    {
        // a second request would be told that the name is taken
        if (WaitBox.isWaiting)
            return;
        string name = nameField.text;
        string? mistake = name.Length switch
        {
            0 => TextTable.noCharacterName,
            < ShortestName => TextTable.charNameTooShort,
            > LongestName => TextTable.charNameTooLong,
            _ => null,
        };
        if (mistake != null)
        {
            GameCanvas.startOKDlg(mistake);
            return;
        }
        WaitBox.startWait();
        RequestSender.gI().createCharacter(name, raceIndex, hairIds[raceIndex][hairIndex]);
    }

    void askToLeave()
    {
        if (GameCanvas.loginScreen is not { isGuest: true })
        {
            leave();
            return;
        }
        GameCanvas.startYesNoDlg(TextTable.changeAccountWarning, new CommandButton(TextTable.yes, this, LeaveGuest, null));
    }

    static void leave()
    {
        GameCanvas.endDlg();
        GameCanvas.doResetToLoginScr(GameCanvas.serverListScreen);
    }

    public static new void reset()
    {
        instance = null;
        requested = false;
        nameField = null!;
        raceIndex = hairIndex = row = 0;
    }
}
