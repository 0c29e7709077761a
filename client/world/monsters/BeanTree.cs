namespace Quorvane.World;

/// <summary>The tree that grows healing beans.</summary>
public sealed class BeanTree : Npc, IActionListener
{
    const int openMenu = 1, refresh = 2;
    const int refreshDelay = 20;
    const int dropEffect = 98;

    static readonly SharedImage bean = new("/mainImage/myTexture2dhatdau.png");
    public static Image? beanImage => bean.get();
    /// <summary>Off during the first steps of the first task.</summary>
    public static bool showPopup = true;

    /// <summary>Picture of the tree; 0 until the server has sent its data.</summary>
    public int treeIcon;
    public int level, beans, maxBeans;
    /// <summary>How many beans a harvest leaves.</summary>
    public int harvestStop;
    public string? treeName;
    public bool upgrading;
    /// <summary>Where each bean hangs, from the tree's top-left corner.</summary>
    public int[]? beanDx, beanDy;
    public PopupPainter popup;
    public bool popupDirty, harvesting, requestPending;
    public int requestDelay;

    int shownSeconds = -1;
    /// <summary>The popup stands above the picture, which may come later.</summary>
    int popupTreeHeight;
    int popupTop;

    public BeanTree(int mapIndex, int status, int x, int y, int templateId, int avatar)
        : base(mapIndex, status, x, y, templateId, avatar)
    {
        popup = new PopupPainter("", 0, 0) { command = new CommandButton("", this, openMenu, null) };
        PopupPainter.addLabel(popup);
    }

    public static new void reset() => showPopup = true;

    public void perform(int actionId, object? parameter)
    {
        if (actionId == openMenu)
            RequestSender.gI().requestBeanTree(openMenu);
    }

    bool isGrowing => beans < maxBeans || upgrading;

    public override void update()
    {
        popup.visible = showPopup;
        countDown();
        requestWhenDue();
        if (popupDirty || IconImageStore.sizeOf(treeIcon).height != popupTreeHeight)
            rebuildPopup();
        keepPopupInView();
        if (timerSeconds >= 0 && isGrowing)
            showSeconds();
        if (harvesting)
            harvestBean();
        base.update();
    }

    /// <summary>At the end of the countdown the server is asked what has grown, again and again until it answers.</summary>
    void requestWhenDue()
    {
        if (timerSeconds == 0 && isGrowing)
        {
            upgrading = false;
            requestPending = true;
        }
        if (!requestPending || ++requestDelay < refreshDelay)
            return;
        requestDelay = 0;
        requestPending = false;
        RequestSender.gI().requestBeanTree(refresh);
    }

    void rebuildPopup()
    {
        popupDirty = false;
        string count = beans + "/" + maxBeans;
        popupTreeHeight = IconImageStore.sizeOf(treeIcon).height;
        int top = cy - popupTreeHeight - 20;
        if (timerSeconds >= 0 && isGrowing || harvesting)
            popup.setLines([upgrading ? TextTable.upgrading : count, FormatUtil.formatDuration(timerSeconds)], cx, top);
        else if (beans == maxBeans && !upgrading)
            popup.setLines([TextTable.canHarvest, count], cx, top);
        popupTop = popup.y;
        shownSeconds = -1;
    }

    /// <summary>In a low window the tree's top is out of sight; the popup comes down from there.</summary>
    void keepPopupInView() =>
        popup.y = cy <= GameScreen.camY + GameScreen.screenH ? Math.Max(popupTop, GameScreen.camY + 1) : popupTop;

    bool isUnderPopup(int y) => popup.visible && !popup.offScreen && y < popup.y + popup.h;

    void showSeconds()
    {
        if (shownSeconds == timerSeconds || popup.lines is not { Length: > 0 } lines)
            return;
        shownSeconds = timerSeconds;
        lines[^1] = FormatUtil.formatDuration(timerSeconds);
    }

    /// <summary>One bean in each step; the popup comes back after the last.</summary>
    void harvestBean()
    {
        popup.visible = false;
        if (beans > harvestStop)
            dropBean();
        if (beans > harvestStop)
            return;
        harvesting = false;
        popup.visible = showPopup;
        rebuildPopup();
    }

    void dropBean()
    {
        beans--;
        if (hasPlace(beans))
        {
            var (width, height) = IconImageStore.sizeOf(treeIcon);
            EffectInstance.create(dropEffect, cx + beanDx![beans] - width / 2, cy + beanDy![beans] - height, 1);
        }
        if (GameCanvas.gameTick % 2 == 0)
            SoundAndOptions.gI().playBeanTree();
    }

    bool hasPlace(int index) => index >= 0 && index < beanDx?.Length && index < beanDy?.Length;

    public override void paint(DrawContext g)
    {
        if (treeIcon == 0)
            return;
        var (width, height) = IconImageStore.sizeOf(treeIcon);
        IconImageStore.drawIcon(g, treeIcon, cx, cy, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER);

        if (isFocused())
            g.drawRegion(Monster.hpImage, 0, 0, 9, 6, DrawContext.TRANS_NONE, cx, cy - height - 1, AnchorConst.BOTTOM_HCENTER);

        for (int i = 0; i < beans && hasPlace(i); i++)
            g.drawImage(beanImage, cx + beanDx![i] - width / 2, cy + beanDy![i] - height, 0);
        if (effectFrameB >= 0 && effectTemplateB != null && typePk == 0)
            paintTaskMark(g, effectTemplateB.frames, width);
    }

    public override void paintName(DrawContext g)
    {
        int y = cy - IconImageStore.sizeOf(treeIcon).height - (isFocused() ? 20 : 17);
        if (treeIcon != 0 && treeName != null && !isUnderPopup(y))
            WorldWriting.paintFixedName(g, TextFont.boldWhite, treeName, cx, y);
    }

    void paintTaskMark(DrawContext g, EffectTemplateFrame[] frames, int width)
    {
        if (effectFrameB < frames.Length)
        {
            var mark = frames[effectFrameB];
            IconImageStore.drawIcon(g, mark.imageId, cx + mark.dx + width / 2 + 5, cy + mark.dy - 15,
                DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
        }
        if (GameCanvas.gameTick % 2 == 0 && ++effectFrameB >= frames.Length)
            effectFrameB = 0;
    }
}
