namespace Quorvane.Graphics;

/// <summary>Popup boxes, and the labels that float over map exits and the bean tree.</summary>
public class PopupPainter
{
    public static ObjectList<PopupPainter> labels = new();
    public static Image? cornerImage, popupImage, popupImage2;

    public int wrapWidth;
    public string[]? lines;
    public int x, y, w, h;
    public bool delayedShow;
    public int showCounter;
    public int fireCountdown;
    public CommandButton? command;
    public bool visible = true;
    public bool offScreen;

    public PopupPainter(string text, int x, int y) { }

    public static void loadImages() { }
    public static void paintPopupBox(DrawContext g, int x, int y, int w, int h, int colour, bool imageFramed) { }
    public void setLines(string[] lines, int x, int y) { }
    public static void addLabel(PopupPainter label) { }
    public static void updateAll() { }
    public void update() { }
    public static void paintAll(DrawContext g) { }
    public void paint(DrawContext g) { }
    public static void reset() { }
}
