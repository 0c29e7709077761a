using SkiaSharp;

namespace Quorvane.Art;

/// <summary>One picture at every zoom level at once: each shape is built a single time and drawn on all of them. All measures are logical pixels.</summary>
public sealed class Canvas : IDisposable
{
    public static readonly int[] zooms = [2, 3, 4];
    /// <summary>The outline grows a little slower than the picture: 1.9, 2.6 and 3.2 file pixels.</summary>
    static readonly float[] inkScales = [1, .91f, .84f];

    readonly SKBitmap[] bitmaps;
    readonly SKCanvas[] targets;
    readonly SKPaint paint = new() { IsAntialias = true }, hard = new();
    readonly SKPaint wide = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };

    public Canvas(int width, int height)
    {
        bitmaps = Array.ConvertAll(zooms, zoom => new SKBitmap(new SKImageInfo(width * zoom, height * zoom, SKColorType.Rgba8888, SKAlphaType.Premul)));
        targets = Array.ConvertAll(bitmaps, bitmap => new SKCanvas(bitmap));
        for (int i = 0; i < zooms.Length; i++)
            targets[i].Scale(zooms[i]);
    }

    /// <summary>The finished picture of one entry of <see cref="zooms"/>.</summary>
    public SKBitmap this[int index]
    {
        get
        {
            targets[index].Flush();
            return bitmaps[index];
        }
    }

    public void fill(SKPath path, SKColor colour)
    {
        paint.Color = colour;
        foreach (var t in targets)
            t.DrawPath(path, paint);
    }

    public void fill(SKPath path, uint rgb, int alpha = 255) => fill(path, Palette.colour(rgb, alpha));

    /// <summary>The form and a round border outside it.</summary>
    public void fillWide(SKPath path, float border, SKColor colour, bool isInk = false)
    {
        wide.Color = colour;
        for (int i = 0; i < targets.Length; i++)
        {
            wide.StrokeWidth = border * 2 * (isInk ? inkScales[i] : 1);
            targets[i].DrawPath(path, wide);
        }
    }

    /// <summary>A rectangle with hard edges.</summary>
    public void box(float x, float y, float w, float h, SKColor colour)
    {
        hard.Color = colour;
        foreach (var t in targets)
            t.DrawRect(x, y, w, h, hard);
    }

    public void box(float x, float y, float w, float h, uint rgb, int alpha = 255) => box(x, y, w, h, Palette.colour(rgb, alpha));

    public void draw(Drawing drawing) => drawing.paint(this);

    /// <summary>Draws with the origin moved to (x, y); a negative scale mirrors.</summary>
    public void at(float x, float y, Action draw, float scaleX = 1, float scaleY = 1) => within(t =>
    {
        t.Translate(x, y);
        t.Scale(scaleX, scaleY);
    }, draw);

    public void at(float x, float y, Drawing drawing, float scaleX = 1, float scaleY = 1) => at(x, y, () => draw(drawing), scaleX, scaleY);

    public void turned(float degrees, Point centre, Action draw) => within(t => t.RotateDegrees(degrees, centre.x, centre.y), draw);

    public void clip(SKPath form, Action draw) => within(t => t.ClipPath(form, SKClipOperation.Intersect, true), draw);

    public void clip(float x, float y, float w, float h, Action draw) => within(t => t.ClipRect(new SKRect(x, y, x + w, y + h)), draw);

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
        foreach (var t in targets)
            t.SaveLayer(sheet);
        draw();
        foreach (var t in targets)
            t.Restore();
    }

    void within(Action<SKCanvas> set, Action draw)
    {
        foreach (var t in targets)
        {
            t.Save();
            set(t);
        }
        draw();
        foreach (var t in targets)
            t.Restore();
    }

    public void Dispose()
    {
        foreach (var t in targets)
            t.Dispose();
        foreach (var b in bitmaps)
            b.Dispose();
        paint.Dispose();
        hard.Dispose();
        wide.Dispose();
    }
}
