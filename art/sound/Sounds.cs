/*
 * Writes each track and effect to a sound file numbered by its place in Music.all or Effects.all,
 * so reordering those lists renumbers the files. Music goes out packed in two channels, effects
 * plain in one after Effects.finish. Apart from that, check prints figures for comparing the
 * sounds and writes no files.
 */
namespace Quorvane.Art.Audio;

/// <summary>All tracks and effects, by the numbers under which the game plays them.</summary>
public static class Sounds
{
    public static void draw(Output o)
    {
        for (int i = 0; i < Music.all.Length; i++)
        {
            // Taken out here because a for loop has one i for all rounds: a function that read it
            // after the loop would index past the end.
            var make = Music.all[i].make;
            o.sounds.file($"music/{i}.wav", () =>
            {
                var mix = make();
                return WavFile.packed(mix.left, mix.right);
            });
        }
        for (int i = 0; i < Effects.all.Length; i++)
        {
            var make = Effects.all[i].make;
            o.sounds.file($"sound/{i}.wav", () => WavFile.plain(Effects.finish(make()).samples));
        }
    }

    /// <summary>One line of figures for each sound, and the pairs that are most alike.</summary>
    public static int check()
    {
        for (int i = 0; i < Music.all.Length; i++)
        {
            var mix = Music.all[i].make();
            Console.WriteLine(Check.line($"music {i} {Music.all[i].name}", i > 0, mix.left, mix.right));
        }
        // AsOrdered keeps the place of each wave equal to its effect's number, which the lines
        // below rely on.
        var waves = Effects.all.AsParallel().AsOrdered().Select(e => Effects.finish(e.make()).samples).ToList();
        for (int i = 0; i < waves.Count; i++)
            Console.WriteLine(Check.line($"{i} {Effects.all[i].name}", false, waves[i]));
        var pictures = waves.ConvertAll(Check.picture);
        // With b below a, each pair comes once and no sound meets itself: three waves give 0/1,
        // 0/2 and 1/2.
        var pairs = from a in Enumerable.Range(0, waves.Count) from b in Enumerable.Range(0, a)
                    orderby Check.distance(pictures[a], pictures[b]) select $"{b}/{a} {Check.distance(pictures[a], pictures[b]):0.0} dB";
        Console.WriteLine("most alike: " + string.Join(", ", pairs.Take(16)));
        return 0;
    }
}
