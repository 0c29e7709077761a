namespace Quorvane.Screens;

/// <summary>The album of cards over the running game: five at a time, one of them with its figure and its powers.</summary>
public sealed class RadarScreen : Screen
{
    const int CellCount = 5, MiddleCell = 2, CellSize = 30;
    const int NoCard = -1;
    const int View = 0, Use = 1, Back = 2;
    /// <summary>Of the info box when it is open, and what it opens by in a step.</summary>
    public const int InfoHeight = 80;
    const int InfoWidth = 120, OpeningStep = 4, LineHeight = 12;
    /// <summary>Buttons and arrows can be touched this much beside their pictures.</summary>
    const int TouchMargin = 5;
    const int ButtonSize = 17, ArrowSize = 10, BadgeCount = 7;
    // frames of the cards' strip behind those of the grades
    const int SelectedFrame = 7, UsedFrame = 8;
    const int StageColour = 0x2F3A66;

    public static RadarScreen? instance;
    static RadarLayout? places;

    /// <summary>The cells show all cards, not only those in use.</summary>
    public static bool showAll = true;
    /// <summary>In the server's order; the cards in use are the same objects.</summary>
    public static ObjectList<RadarCard> allCards = new(), usedCards = new();
    public static int ownedCount;
    /// <summary>Card of each cell.</summary>
    public static int[] slotIds = new int[CellCount];
    public static int infoScroll, infoHeight = InfoHeight;

    public readonly FrameStrip cardFrames, emptyFrames, sparkleFrames;
    readonly Image? panelImage, headerImage, collectionFill, viewIcon, markerImage, coverImage, amountFrame, amountImage, infoImage;
    readonly Image?[] buttonImages, arrowImages, badgeImages;

    public int page = 1, pageCount = 2, selectedSlot;
    public RadarCard? selectedCard;
    /// <summary>The selected card hops: 0 to -3.</summary>
    int bounce;
    int lastDragY;
    int collectionBarWidth, amountFill;

    public RadarScreen()
    {
        (panelImage, headerImage, collectionFill) = (load(0), load(20), load(21));
        (viewIcon, markerImage, coverImage) = (load(14), load(4), load(5));
        (amountFrame, amountImage, infoImage) = (load(22), load(19), load(18));
        buttonImages = [load(16), load(6), load(15)];
        arrowImages = [load(1), load(2)];
        badgeImages = [.. Enumerable.Range(7, BadgeCount).Select(load)];
        cardFrames = new FrameStrip(load(17), 28, 28);
        emptyFrames = new FrameStrip(load(3), 30, 30);
        sparkleFrames = new FrameStrip(load(23), 11, 11);
    }

    static Image? load(int number) => GameCanvas.loadImage($"/radar/{number}.png");

    public static RadarScreen gI() => instance ??= new RadarScreen();

    public static RadarLayout layout => places ??= new RadarLayout(GameCanvas.screenWidth, GameCanvas.screenHeight);

    public static new void reset()
    {
        (instance, places) = (null, null);
        forgetCards();
    }

    /// <summary>The next account has cards of its own.</summary>
    public static void forgetCards()
    {
        (allCards, usedCards, ownedCount) = (new(), new(), 0);
        (showAll, infoScroll, infoHeight) = (true, 0, InfoHeight);
        Array.Fill(slotIds, NoCard);
    }

    public override bool outlastsMap => true;

    public override void switchToMe()
    {
        GameScreen.hudHidden = true;
        base.switchToMe();
    }

    // ---- the collection

    static ObjectList<RadarCard> view => showAll ? allCards : usedCards;

    public void setCardList(ObjectList<RadarCard> cards, int owned)
    {
        allCards = cards;
        setCounts(owned);
        (page, selectedSlot, showAll) = (1, MiddleCell, true);
        fillPage();
        rebuildUsedList();
        countPages();
    }

    public static void setCounts(int owned) => ownedCount = owned;

    public static void rebuildUsedList()
    {
        usedCards = new();
        for (int i = 0; i < allCards.size(); i++)
            if (allCards.elementAt(i) is { used: 1 } card)
                usedCards.addElement(card);
    }

    void countPages() => pageCount = (view.size() + CellCount - 1) / CellCount;

    public void fillPage()
    {
        for (int i = 0; i < CellCount; i++)
            slotIds[i] = view.elementAt((page - 1) * CellCount + i)?.id ?? NoCard;
        closeInfo();
        SoundAndOptions.gI().playRadarPage();
    }

    /// <summary>It opens anew for the next card.</summary>
    static void closeInfo() => infoScroll = infoHeight = 0;

    // ---- what the player does

    public void doAction(int action)
    {
        switch (action)
        {
            case View:
                showAll = !showAll;
                (page, selectedSlot) = (1, 0);
                countPages();
                fillPage();
                break;
            case Use when selectedCard != null:
                RequestSender.gI().radarRequest(1, selectedCard.id);
                break;
            case Back:
                GameScreen.getInstance().switchToMe();
                break;
        }
        SoundAndOptions.gI().playRadarAction();
    }

    /// <summary>One cell to the side, and over the edge onto the next page.</summary>
    void moveSelection(int step)
    {
        int target = selectedSlot + step, newPage = page;
        if (target >= CellCount)
            (target, newPage) = page < pageCount ? (0, page + 1) : (CellCount - 1, page);
        else if (target < 0)
            (target, newPage) = page > 1 ? (CellCount - 1, page - 1) : (0, page);
        if (target != selectedSlot)
        {
            selectedSlot = target;
            closeInfo();
        }
        showPage(newPage);
    }

    void turnPage(int step)
    {
        countPages();
        showPage(Math.Max(1, Math.Min(page + step, pageCount)));
    }

    void showPage(int newPage)
    {
        if (newPage == page)
            return;
        page = newPage;
        fillPage();
    }

    void scrollInfo(int pixels)
    {
        if (selectedCard != null)
            infoScroll = Math.Clamp(infoScroll + pixels, 0, selectedCard.info.maxScroll);
    }

    public override void updateKey()
    {
        if (WaitBox.isWaiting)
            return;
        if (GameCanvas.isTouch)
            updatePointer();
        if (Input.takeKey(KeySlot.down))
            scrollInfo(LineHeight);
        if (Input.takeKey(KeySlot.up))
            scrollInfo(-LineHeight);
        if (Input.takeKey(KeySlot.left))
            moveSelection(-1);
        if (Input.takeKey(KeySlot.right))
            moveSelection(1);
        if (Input.takeKey(KeySlot.fire))
            doAction(Use);
        if (Input.takeKey(KeySlot.rightSoft))
            doAction(Back);
        if (Input.takeKey(KeySlot.leftSoft))
            doAction(View);
    }

    void updatePointer()
    {
        for (int i = 0; i < CellCount; i++)
            if (i != selectedSlot && Input.takeTap(layout.cells[i].x, layout.cells[i].y, CellSize, CellSize))
            {
                selectedSlot = i;
                fillPage();
            }
        for (int i = 0; i < 2; i++)
            if (arrowsShown && takeTap(layout.arrows[i], ArrowSize))
                turnPage(i == 0 ? -1 : 1);
        for (int i = 0; i < layout.buttons.Length; i++)
            if (takeTap(layout.buttons[i], ButtonSize))
                doAction(i);
        dragInfo();
    }

    static bool takeTap((int x, int y) place, int size) =>
        Input.takeTap(place.x - TouchMargin, place.y - TouchMargin, size + 2 * TouchMargin, size + 2 * TouchMargin);

    /// <summary>1 while the pointer is down on it: it is painted so much lower.</summary>
    static int pressed((int x, int y) place, int size) =>
        GameCanvas.isPointerDown && GameCanvas.isPointerJustDown
        && GameCanvas.isPointerHoldIn(place.x - TouchMargin, place.y - TouchMargin, size + 2 * TouchMargin, size + 2 * TouchMargin) ? 1 : 0;

    /// <summary>The drag may begin anywhere above the box.</summary>
    void dragInfo()
    {
        if (!GameCanvas.isPointerHoldIn(layout.infoX, 0, InfoWidth, layout.infoY + infoHeight))
            return;
        if (!GameCanvas.isPointerMove)
        {
            lastDragY = 0;
            return;
        }
        if (lastDragY != 0)
            scrollInfo(lastDragY - GameCanvas.py);
        lastDragY = GameCanvas.py;
    }

    public override void update()
    {
        infoHeight = Math.Min(InfoHeight, infoHeight + OpeningStep);
        selectedCard = RadarCard.findById(view, slotIds[selectedSlot]);
        GameScreen.getInstance().update();

        int beat = GameCanvas.gameTick % 10;
        if (beat > 5)
            bounce = 0;
        else if (beat % 2 == 0)
            bounce--;

        if (selectedCard is not { } card)
            return;
        amountFill = part(DrawContext.getImageHeight(amountImage), card.amount, card.maxAmount);
        collectionBarWidth = part(DrawContext.getImageWidth(collectionFill), ownedCount, allCards.size());
    }

    /// <summary>Full steps of a hundredth.</summary>
    static int part(int size, int done, int total) => total == 0 ? 0 : size * (done * 100 / total) / 100;

    // ---- painting

    public override void paint(DrawContext g)
    {
        GameScreen.getInstance().paint(g);
        GameCanvas.resetTranslate(g);
        paintAlbum(g);
        paintHeader(g);
        paintButtons(g);
        if (selectedCard is { } card)
        {
            paintCard(g, card);
            paintInfo(g, card);
        }
        if (arrowsShown)
            paintArrows(g);
        for (int i = 0; i < CellCount; i++)
            paintCell(g, i);
    }

    void paintAlbum(DrawContext g)
    {
        if (layout.isFlat)
        {
            PopupPainter.paintPopupBox(g, layout.x, layout.y, layout.width, layout.height, -1, true);
            PopupPainter.paintPopupBox(g, layout.window.x, layout.window.y, layout.window.w, layout.window.h, StageColour, false);
        }
        else
        {
            g.drawImage(panelImage, layout.x, layout.y);
        }
    }

    void paintHeader(DrawContext g)
    {
        int w = DrawContext.getImageWidth(headerImage), h = DrawContext.getImageHeight(headerImage);
        int x = layout.headerX - w / 2, y = layout.headerY - h / 2;
        g.drawImage(headerImage, x, y);
        g.setClip(x + 13, y + 5, collectionBarWidth, h);
        g.drawImage(collectionFill, x + 13, y + 5);
        GameCanvas.resetTranslate(g);
    }

    void paintButtons(DrawContext g)
    {
        for (int i = 0; i < buttonImages.Length; i++)
            g.drawImage(buttonImages[i], layout.buttons[i].x, layout.buttons[i].y + pressed(layout.buttons[i], ButtonSize));
        var (x, y) = layout.buttons[1];
        g.drawRegion(viewIcon, 0, 0, ButtonSize, ButtonSize, showAll ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR_ROT180,
            x, y + pressed((x, y), ButtonSize), AnchorConst.TOP_LEFT);
    }

    void paintCard(DrawContext g, RadarCard card)
    {
        g.setClip(layout.window.x, layout.window.y, layout.window.w, layout.window.h);
        card.paintPreview(g, layout.previewX, layout.previewY);
        GameCanvas.resetTranslate(g);

        TextFont.boldYellow.drawOverWorld(g, card.heading, layout.titleX, layout.titleY, TextFont.alignCenter);
        TextFont.regularWhite.drawString(g, card.number, layout.numberX, layout.numberY, TextFont.alignLeft);
        g.drawImage(amountFrame, layout.barX, layout.barY);
        g.setClip(layout.barX, layout.barY + DrawContext.getImageHeight(amountImage) - amountFill, DrawContext.getImageWidth(amountImage), amountFill);
        g.drawImage(amountImage, layout.barX, layout.barY);
        GameCanvas.resetTranslate(g);
        g.drawImage(badgeImages[Math.Clamp((int)card.grade, 0, BadgeCount - 1)], layout.badgeX, layout.badgeY);
    }

    void paintInfo(DrawContext g, RadarCard card)
    {
        g.setClip(layout.infoX, layout.infoY, 125, infoHeight + 8);
        g.drawImage(infoImage, layout.infoX, layout.infoY);
        g.setClip(layout.infoX, layout.infoY + 1, InfoWidth, infoHeight + 3);
        card.info.paintText(g, infoScroll);
        GameCanvas.resetTranslate(g);
    }

    static bool arrowsShown => showAll || usedCards.size() > CellCount;

    void paintArrows(DrawContext g)
    {
        for (int i = 0; i < 2; i++)
            if (i == 0 ? page > 1 : page < pageCount)
                g.drawImage(arrowImages[i], layout.arrows[i].x, layout.arrows[i].y + pressed(layout.arrows[i], ArrowSize));
    }

    void paintCell(DrawContext g, int cell)
    {
        var (x, y) = layout.cells[cell];
        bool isSelected = cell == selectedSlot;
        if (isSelected)
        {
            g.drawImage(markerImage, x + 10, y + bounce + 19);
            y += bounce - 10;
        }
        if (RadarCard.findById(view, slotIds[cell]) is not { } card)
        {
            emptyFrames.drawFrame(isSelected ? 1 : 0, x - 1, y - 1, DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT, g);
            return;
        }
        paintFrame(card.grade);
        IconImageStore.drawIcon(g, card.iconId, x + 14, y + 14, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
        card.paintSparkles(g, x, y);
        if (card.level == 0)
            g.drawImage(coverImage, x, y);
        if (isSelected)
            paintFrame(SelectedFrame);
        if (card.used == 1)
            paintFrame(UsedFrame);

        void paintFrame(int frame) => cardFrames.drawFrame(frame, x, y, DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT, g);
    }
}
