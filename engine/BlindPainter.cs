namespace Quorvane.Engine;

/// <summary>For a window that nobody sees: the game goes on, and painting it costs next to nothing.</summary>
sealed class BlindPainter : Painter
{
    public override void fill(int x, int y, int w, int h, Rgba color) { }
    public override void line(int x1, int y1, int x2, int y2, Rgba color) { }
    public override void clip(int x, int y, int w, int h) { }
    public override void unclip() { }
    public override void draw(Texture texture, in Area part, in Area target, Mirror mirror = Mirror.none, int quarters = 0) { }
}
