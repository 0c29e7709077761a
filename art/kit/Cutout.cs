/*
 * Paints drawings on oversized canvases, finds the visible area and keeps only that part at each
 * zoom. The factories lead to cutAll, which paints every picture, joins their filled areas into
 * one cut, and lets the private constructor copy that cut out of each canvas. The cut is measured
 * in logical pixels, so one position and size hold for all zooms, and x and y tell a caller where
 * to put the picture relative to its origin.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>A picture drawn round an origin, then cut to the whole logical pixels that it fills.</summary>
public sealed class Cutout
{
    /// <summary>Where the cut lies, seen from the origin.</summary>
    public readonly int x, y, width, height;

    readonly SKBitmap[] pictures;

    /// <summary>
    /// The canvas has the origin at (reach, reach), so subtracting reach gives offsets from it:
    /// with reach 60, a cut starting at 36 gives x = -24.
    /// </summary>
    Cutout(Canvas whole, SKRectI cut, int reach)
    {
        (x, y, width, height) = (cut.Left - reach, cut.Top - reach, cut.Width, cut.Height);
        pictures = [.. Canvas.zooms.Select((zoom, i) => part(whole[i], cut, zoom))];
    }

    /// <summary>The picture at one entry of <see cref="Canvas.zooms"/>.</summary>
    public SKBitmap this[int index] => pictures[index];

    public byte[] png(int index) => Png.encode(pictures[index], 0);

    /// <param name="reach">how far from the origin anything is drawn</param>
    public static Cutout of(int reach, Action<Canvas> draw) => alike(reach, draw)[0];

    public static Cutout of(int reach, Drawing drawing) => of(reach, g => g.draw(drawing));

    /// <summary>Several pictures with one common cut.</summary>
    public static Cutout[] alike(int reach, params Action<Canvas>[] draws) => cutAll(reach, SKRectI.Empty, draws);

    /// <summary>The cut begins at the origin's height, whatever the picture fills.</summary>
    public static Cutout below(int reach, Drawing drawing) => cutAll(reach, new(reach, reach, reach + 1, reach + 1), g => g.draw(drawing))[0];

    static Cutout[] cutAll(int reach, SKRectI cut, params Action<Canvas>[] draws)
    {
        // All pictures are painted before any is cut, because the common cut is known only after
        // the last one. A cut passed in is a seed that the result must contain.
        var canvases = Array.ConvertAll(draws, draw => paint(reach, draw));
        foreach (var canvas in canvases)
            cut = join(cut, filled(canvas));
        var result = Array.ConvertAll(canvases, canvas => new Cutout(canvas, cut, reach));
        foreach (var canvas in canvases)
            canvas.Dispose();
        return result;
    }

    static Canvas paint(int reach, Action<Canvas> draw)
    {
        // Twice the reach leaves equal room on each side of the origin; what is drawn beyond it is
        // lost.
        var canvas = new Canvas(reach * 2, reach * 2);
        canvas.at(reach, reach, () => draw(canvas));
        return canvas;
    }

    static SKBitmap part(SKBitmap whole, SKRectI cut, int zoom)
    {
        var part = new SKBitmap(whole.Info.WithSize(cut.Width * zoom, cut.Height * zoom));
        using var canvas = new SKCanvas(part);
        canvas.DrawBitmap(whole, new SKPoint(-cut.Left * zoom, -cut.Top * zoom), new SKSamplingOptions(SKFilterMode.Nearest));
        return part;
    }

    /// <summary>
    /// An empty area must not enter the union, or its zeros would stretch the cut to the canvas
    /// corner.
    /// </summary>
    static SKRectI join(SKRectI a, SKRectI b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRectI.Union(a, b);

    static SKRectI filled(Canvas canvas)
    {
        var cut = SKRectI.Empty;
        for (int i = 0; i < Canvas.zooms.Length; i++)
            cut = join(cut, filled(canvas[i], Canvas.zooms[i]));
        return cut;
    }

    /// <summary>In logical pixels; what can't be seen doesn't count.</summary>
    static SKRectI filled(SKBitmap bitmap, int zoom)
    {
        // Each pixel is read as one number with alpha in its top byte, which relies on four bytes
        // per pixel and little-endian order.
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int left = int.MaxValue, top = -1, right = -1, bottom = -1;
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.Width, bitmap.Width);
            int first = row.IndexOfAnyExcept(0u), last = row.LastIndexOfAnyExcept(0u);
            while (first >= 0 && first <= last && isFaint(row[first]))
                first++;
            while (last > first && isFaint(row[last]))
                last--;
            // first is -1 for a blank row and has passed last when the row holds only faint
            // pixels.
            if (first < 0 || first > last)
                continue;
            left = Math.Min(left, first);
            right = Math.Max(right, last);
            top = top < 0 ? y : top;
            bottom = y;
        }
        // Left and top round down and the far edges become exclusive: at zoom 3, columns 7 to 14
        // give 2 to 5, which covers columns 6 to 14.
        return right < 0 ? SKRectI.Empty : new(left / zoom, top / zoom, right / zoom + 1, bottom / zoom + 1);
    }

    static bool isFaint(uint pixel) => pixel >> 24 <= 6;
}
