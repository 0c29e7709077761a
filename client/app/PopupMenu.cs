namespace Quorvane.App;

/// <summary>The one choice menu: a row of square buttons that slides up from the bottom edge.</summary>
public class PopupMenu
{
    public static int[] itemY = [];
    public static int scrollTarget, scrollX, maxScroll;
    public static Image? itemImage, itemImageSelected;

    public bool showing;
    public ObjectList<CommandButton> items = new();
    public int selected;
    public int menuX, menuY;
    public int itemWidth = 60, itemHeight = 60;
    public CommandButton selectCommand = null!, closeCommand = null!;
    public CommandButton? fireCommand;
    public bool noCancel;
    public int visibleWidth;

    public void open(ObjectList<CommandButton> items, int kind) { }
    public void open(ObjectList<CommandButton> items, int x, int y) { }
    public void openNoCancel(ObjectList<CommandButton> items, int kind) { }
    public void update() { }
    public void animate() { }
    public void paint(DrawContext g) { }
    public bool isSliding() => default;
    public void onClosed() { }
    public static void loadImages() { }
    public static void reset() { }
}
