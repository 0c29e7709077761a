namespace Quorvane.World;

/// <summary>The tree that grows healing beans.</summary>
public sealed class BeanTree : Npc, IActionListener
{
    public static Image? beanImage => null;
    public static bool showPopup = true;

    public int treeIcon, level, beans, harvestStop, maxBeans;
    public string? treeName;
    public bool upgrading;
    public int[]? beanDx, beanDy;
    public PopupPainter popup = null!;
    public bool popupDirty, harvesting, requestPending;
    public int requestDelay;

    public BeanTree(int mapIndex, int status, int x, int y, int templateId, int avatar)
        : base(mapIndex, status, x, y, templateId, avatar) { }

    public static new void reset() { }
    public void perform(int actionId, object? parameter) { }
    public override void update() { }
    public override void paint(DrawContext g) { }
}
