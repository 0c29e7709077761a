using System.Diagnostics;

namespace Quorvane.Tests;

public class LauncherTests
{
    [Fact]
    public void theBuiltProgramBringsItsPlayerIntoTheWorld()
    {
        string folder = Directory.CreateTempSubdirectory("quorvane-launcher").FullName;
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Quorvane.Practice.dll"), "--play", "Som Mai", "--data", folder, "--port", Random.Shared.Next(20_000, 32_000).ToString()])
        {
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy", ["LANG"] = "en" },
        };
        using Process program = Process.Start(start)!;
        using var tooLong = new Timer(_ => program.Kill(), null, 60_000, Timeout.Infinite);
        try
        {
            string? line;
            do
                line = program.StandardOutput.ReadLine();
            while (line != null && !line.Contains("Som Mai enters Windgate Village"));
            Assert.NotNull(line);
        }
        finally
        {
            program.Kill();
            program.WaitForExit();
            Directory.Delete(folder, true);
        }
    }
}
