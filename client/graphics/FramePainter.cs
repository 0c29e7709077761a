namespace Quorvane.Graphics;

/// <summary>Paints dialog frames, boxes and the command bar.</summary>
public class FramePainter
{
    public static int frameFill = 0xF0E6C3;
    public static int darkBrown = 0x3C1400;
    public static int bottomBarHeight = 24;
    public static Image?[] cornerImages = new Image?[6];

    public static void loadImages() { }
    public void paintFrame(int x, int y, int w, int h, DrawContext g) { }
    public void paintCornerBox(int x, int y, int w, int h, DrawContext g) { }
    public void paintTitledBox(DrawContext g, int x, int y, int w, int h, string[] lines) { }
    public void paintSimpleBox(int x, int y, int w, int h, DrawContext g) { }
    public void paintCommandBar(DrawContext g, CommandButton? left, CommandButton? centre, CommandButton? right) { }
    public void paintHook(DrawContext g) { }
    public static void reset() { }
}
