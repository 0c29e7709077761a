using SkiaSharp;

namespace Quorvane.Art;

/// <summary>One picture in a frame: which piece, and its place from the foot point.</summary>
readonly record struct Placed(int piece, int x = 0, int y = 0);

/// <summary>The frames of an animation: their pieces cut out, packed into one picture, and the data that puts them together again.</summary>
sealed class SpriteSheet
{
    readonly Cutout[] pieces;
    readonly SKRectI[] places;
    readonly Placed[][] frames;
    readonly int[] sequence;
    readonly int width, height;

    /// <param name="reach">how far from the foot point a piece is drawn</param>
    /// <param name="sequence">order in which an effect shows its frames; monsters have their own</param>
    public SpriteSheet(int reach, Action<Canvas>[] pieces, Placed[][] frames, int[] sequence)
    {
        this.pieces = Array.ConvertAll(pieces, draw => Cutout.of(reach, draw));
        this.frames = frames;
        this.sequence = sequence;
        places = new SKRectI[pieces.Length];
        foreach (int i in Enumerable.Range(0, pieces.Length).OrderByDescending(i => this.pieces[i].height).ThenBy(i => i))
            places[i] = freePlace(this.pieces[i].width, this.pieces[i].height);
        (width, height) = (places.Max(p => p.Right), places.Max(p => p.Bottom));
    }

    /// <summary>The highest place beside or below another piece. Corners and sizes are bytes in the data.</summary>
    SKRectI freePlace(int width, int height)
    {
        var taken = places.Where(p => !p.IsEmpty).ToList();
        var corners = taken.SelectMany(p => new[] { new SKPointI(p.Right, p.Top), new(p.Left, p.Bottom), new(0, p.Bottom) }).Prepend(default);
        return corners.OrderBy(c => c.Y).ThenBy(c => c.X)
            .Where(c => c.X <= 255 && c.Y <= 255 && width <= 255 && height <= 255)
            .Select(c => SKRectI.Create(c.X, c.Y, width, height))
            .First(place => !taken.Any(p => p.IntersectsWith(place)));
    }

    /// <summary>One piece for each frame.</summary>
    public SpriteSheet(int reach, Action<Canvas>[] frames, int[] sequence)
        : this(reach, frames, [.. frames.Select((_, i) => new[] { new Placed(i) })], sequence) { }

    public byte[] png(int index)
    {
        int zoom = Canvas.zooms[index];
        using var sheet = new SKBitmap(new SKImageInfo(width * zoom, height * zoom, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < pieces.Length; i++)
            canvas.DrawBitmap(pieces[i][index], new SKPoint(places[i].Left * zoom, places[i].Top * zoom), new SKSamplingOptions(SKFilterMode.Nearest));
        canvas.Flush();
        return Png.encode(sheet, 0);
    }

    /// <summary>Pieces with their corner in the picture, frames made of pieces, and the sequence.</summary>
    public byte[] data()
    {
        var w = new BigEndian().int8(pieces.Length);
        for (int i = 0; i < pieces.Length; i++)
            w.int8(i).int8(places[i].Left).int8(places[i].Top).int8(pieces[i].width).int8(pieces[i].height);
        w.int16(frames.Length);
        foreach (var frame in frames)
        {
            w.int8(frame.Length);
            foreach (var (piece, x, y) in frame)
                w.int16(pieces[piece].x + x).int16(pieces[piece].y + y).int8(piece);
        }
        w.int16(sequence.Length);
        foreach (int frame in sequence)
            w.int16(frame);
        return w.bytes;
    }

    /// <summary>Writes "PATH" at each zoom and the data, which is the same for all.</summary>
    public static void write(OutputFolder folder, string picturePath, string[] dataPaths, Func<SpriteSheet> make) => folder.files(() =>
    {
        var sheet = make();
        return [.. dataPaths.Select(path => (path, sheet.data())), .. Canvas.zooms.Select((zoom, i) => ($"x{zoom}/{picturePath}.png", sheet.png(i)))];
    });
}
