using SkiaSharp;

namespace Quorvane.Art;

/// <summary>What the program makes. Families only say what they draw; everything is drawn in parallel at the end.</summary>
public sealed class Output(string folder)
{
    /// <summary>Packed with the client.</summary>
    public readonly OutputFolder res = new(Path.Combine(folder, "res"));
    /// <summary>Packed with the pictures, in a folder of their own: they take longer than all of those together.</summary>
    public readonly OutputFolder sounds = new(Path.Combine(folder, "sounds"));
    /// <summary>What a server sends.</summary>
    public readonly OutputFolder world = new(Path.Combine(folder, "world"));

    /// <summary>One at a time from one shared queue: the costly files spread over all cores.</summary>
    public static void write(params OutputFolder[] folders)
    {
        var jobs = folders.SelectMany(folder => folder.begin()).ToList();
        Parallel.ForEach(System.Collections.Concurrent.Partitioner.Create(jobs, System.Collections.Concurrent.EnumerablePartitionerOptions.NoBuffering),
            job => job());
    }
}

/// <summary>One folder of pictures, in x2, x3 and x4, and of files.</summary>
public sealed class OutputFolder(string root)
{
    readonly List<Action> jobs = [];

    /// <summary>A picture at every zoom level, each drawn from its shapes. The path has no ending; sizes are logical.</summary>
    /// <param name="clear">colour that clear pixels keep: the game reads fill colours from edge pixels and ignores their opacity</param>
    public void picture(string path, int width, int height, Action<Canvas> draw, uint clear = 0) => jobs.Add(() =>
    {
        using var canvas = new Canvas(width, height);
        draw(canvas);
        for (int i = 0; i < Canvas.zooms.Length; i++)
            File.WriteAllBytes(place($"x{Canvas.zooms[i]}/{path}.png"), Png.encode(canvas[i], clear));
    });

    /// <summary>A square picture of one size for all zoom levels, drawn at half that size.</summary>
    public void singlePicture(string path, int size, Action<Canvas> draw) => jobs.Add(() =>
    {
        using var canvas = new Canvas(size / 2, size / 2);
        draw(canvas);
        File.WriteAllBytes(place(path + ".png"), Png.encode(canvas[0], 0));
    });

    /// <summary>Frames of equal size stacked down; none reaches into the next.</summary>
    public void strip(string path, int width, int height, int frames, Action<Canvas, int> draw) =>
        picture(path, width, height * frames, g =>
        {
            for (int i = 0; i < frames; i++)
                g.clip(0, i * height, width, height, () => g.at(0, i * height, () => draw(g, i)));
        });

    public void file(string path, Func<byte[]> make) => files(() => [(path, make())]);

    /// <summary>Files that come from one drawing: no core waits for another's.</summary>
    public void files(Func<IEnumerable<(string path, byte[] bytes)>> make) => jobs.Add(() =>
    {
        foreach (var (path, bytes) in make())
            File.WriteAllBytes(place(path), bytes);
    });

    /// <summary>What is to be made; nothing of an earlier run stays behind.</summary>
    internal List<Action> begin()
    {
        if (Directory.Exists(root))
            Directory.Delete(root, true);
        Directory.CreateDirectory(root);
        return jobs;
    }

    string place(string path)
    {
        string full = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(full)!);
        return full;
    }
}

static class Png
{
    public static byte[] encode(SKBitmap bitmap, uint clear)
    {
        using var plain = new SKBitmap(bitmap.Info.WithAlphaType(SKAlphaType.Unpremul));
        using (var pixels = bitmap.PeekPixels())
            pixels.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        if (clear != 0)
            colourClearPixels(plain, clear);
        using var result = plain.PeekPixels();
        // flat colours pack smaller and faster without a filter
        using var data = result.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 4));
        return data!.ToArray();
    }

    static void colourClearPixels(SKBitmap bitmap, uint rgb)
    {
        var bytes = bitmap.GetPixelSpan();
        for (int i = 0; i < bytes.Length; i += 4)
            if (bytes[i + 3] == 0)
                (bytes[i], bytes[i + 1], bytes[i + 2]) = ((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
    }
}
