/*
 * Starts the built program five times, each with an empty data folder, and reads the time of the
 * first frame from its error output. The last start is left running for the memory figure.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorvane.Bench;

/// <summary>Starts the real program and watches it: time to the first frame, and memory.</summary>
static class StartFigures
{
    const int Starts = 5;

    public static void measure(Table table)
    {
        var firstFrames = new List<double>();
        double memory = 0;
        for (int i = 0; i < Starts; i++)
        {
            string data = Directory.CreateTempSubdirectory("quorvane-bench").FullName;
            var info = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Quorvane"), ["--debug", "--data", data]) { RedirectStandardError = true };
            // Lets SDL run without a display.
            info.Environment["SDL_VIDEO_DRIVER"] = "offscreen";
            using var client = Process.Start(info)!;
            string? line;
            // Ends at the first match, or at null if the program closes its output before; that
            // start then adds no time.
            while ((line = client.StandardError.ReadLine()) != null)
                if (Regex.Match(line, @"^first frame (\d+) ms") is { Success: true } match)
                {
                    firstFrames.Add(double.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture));
                    break;
                }

            if (i == Starts - 1)
            {
                Thread.Sleep(5000);
                // Process keeps the values it has read, so Refresh is needed for the present
                // memory.
                client.Refresh();
                memory = client.WorkingSet64 / 1e6;
            }
            client.Kill();
            // Waits for the end, so that the folder is no longer in use when it is deleted.
            client.WaitForExit();
            Directory.Delete(data, true);
        }

        table.add($"start: first frame, median of {Starts}", Frames.median(firstFrames), "ms", 400);
        table.add("start: memory after 5 s", memory, "MB", 130);
    }
}
