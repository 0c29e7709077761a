using SkiaSharp;

namespace Quorvane.Art;

/// <summary>A picture being drawn at one zoom level. All measures are logical pixels.</summary>
public sealed class Canvas(SKCanvas skia, int zoom)
{
    public readonly int zoom = zoom;
    readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>The outline grows a little slower than the picture: 1.9, 2.6 and 3.2 file pixels.</summary>
    public float inkScale => zoom <= 2 ? 1 : zoom == 3 ? .91f : .84f;

    public void fill(SKPath path, SKColor colour)
    {
        paint.Color = colour;
        skia.DrawPath(path, paint);
    }

    public void fill(SKPath path, uint rgb, int alpha = 255) => fill(path, Palette.colour(rgb, alpha));

    /// <summary>The form and a round border outside it.</summary>
    public void fillWide(SKPath path, float border, SKColor colour)
    {
        using var wide = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = border * 2, StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round, Color = colour,
        };
        skia.DrawPath(path, wide);
    }

    /// <summary>A rectangle with hard edges.</summary>
    public void box(float x, float y, float w, float h, SKColor colour)
    {
        using var hard = new SKPaint { Color = colour };
        skia.DrawRect(x, y, w, h, hard);
    }

    public void box(float x, float y, float w, float h, uint rgb, int alpha = 255) => box(x, y, w, h, Palette.colour(rgb, alpha));

    public void draw(Drawing drawing) => drawing.paint(this);

    /// <summary>Draws with the origin moved to (x, y); a negative scale mirrors.</summary>
    public void at(float x, float y, Action draw, float scaleX = 1, float scaleY = 1)
    {
        skia.Save();
        skia.Translate(x, y);
        skia.Scale(scaleX, scaleY);
        draw();
        skia.Restore();
    }

    public void at(float x, float y, Drawing drawing, float scaleX = 1, float scaleY = 1) => at(x, y, () => draw(drawing), scaleX, scaleY);

    public void turned(float degrees, Point centre, Action draw)
    {
        skia.Save();
        skia.RotateDegrees(degrees, centre.x, centre.y);
        draw();
        skia.Restore();
    }

    public void clip(SKPath form, Action draw)
    {
        skia.Save();
        skia.ClipPath(form, SKClipOperation.Intersect, true);
        draw();
        skia.Restore();
    }

    public void clip(float x, float y, float w, float h, Action draw)
    {
        skia.Save();
        skia.ClipRect(new SKRect(x, y, x + w, y + h));
        draw();
        skia.Restore();
    }

    /// <summary>Draws at x - width, x and x + width, so that a strip repeats without a seam.</summary>
    public void wrap(float width, Action draw)
    {
        for (int i = -1; i <= 1; i++)
            at(i * width, 0, draw);
    }

    /// <summary>Everything inside is laid over the picture as one sheet of the given opacity.</summary>
    public void sheer(int alpha, Action draw)
    {
        using var sheet = new SKPaint { Color = new SKColor(0, 0, 0, (byte)alpha) };
        skia.SaveLayer(sheet);
        draw();
        skia.Restore();
    }
}
