/*
 * Lays finished pictures of one zoom level out in rows on a single sheet and prints where each one
 * landed. It reads what an earlier run left in res and world, so the pictures have to be made
 * first. find turns patterns into paths; make sorts, places, draws and saves.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>Contact sheets of finished pictures on the colours they are seen on, for judging by eye.</summary>
public static class Sheet
{
    const int Width = 1400, Gap = 8;

    public static int make(string folder, string file, int zoom, string[] patterns)
    {
        // Tallest first, so the first picture of a row sets its height. The sort is stable: equal
        // heights keep the order of the patterns.
        var found = patterns.SelectMany(p => find(folder, zoom, p)).Select(path => (path, picture: SKBitmap.Decode(path)))
            .OrderByDescending(f => f.picture.Height).ToList();
        var paths = found.ConvertAll(f => f.path);
        var pictures = found.ConvertAll(f => f.picture);
        var places = new List<SKPointI>();
        int x = Gap, y = Gap, row = 0;
        foreach (var picture in pictures)
        {
            // A picture that would pass 1400 starts a new row. One wider than 1384 stays where it
            // is if its row is still empty, or a blank row would come before it.
            if (x + picture.Width + Gap > Width && x > Gap)
                (x, y, row) = (Gap, y + row + Gap, 0);
            places.Add(new(x, y));
            x += picture.Width + Gap;
            row = Math.Max(row, picture.Height);
        }
        using var surface = SKSurface.Create(new SKImageInfo(Width, y + row + Gap));
        surface.Canvas.Clear(Palette.colour(0x9CCBAF));
        for (int i = 0; i < pictures.Count; i++)
        {
            surface.Canvas.DrawBitmap(pictures[i], places[i], new SKSamplingOptions(SKFilterMode.Nearest));
            Console.WriteLine($"{places[i].X,5},{places[i].Y,-5} {pictures[i].Width,5} x {pictures[i].Height,-5} {Path.GetRelativePath(folder, paths[i])}");
        }
        using var png = surface.Snapshot().Encode();
        File.WriteAllBytes(file, png.ToArray());
        return 0;
    }

    /// <summary>"mainImage/btn*" stands for the pictures of one zoom level, packed or of the world.</summary>
    static IEnumerable<string> find(string folder, int zoom, string pattern) =>
        from root in new[] { "res", "world" }
        let place = Path.Combine(folder, root, "x" + zoom, Path.GetDirectoryName(pattern) ?? "")
        where Directory.Exists(place)
        from path in Directory.GetFiles(place, Path.GetFileName(pattern) + ".png").Order(StringComparer.Ordinal)
        select path;
}
