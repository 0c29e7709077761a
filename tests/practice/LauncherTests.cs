using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Quorvane.Tests;

public class LauncherTests
{
    /// <summary>Below those of the other tests, which open theirs before this server has taken its own.</summary>
    static int threeFreePorts()
    {
        while (true)
        {
            int first = Random.Shared.Next(10_000, 20_000);
            try
            {
                for (int i = 0; i < 3; i++)
                    using (var listener = new TcpListener(IPAddress.Loopback, first + i))
                        listener.Start();
                return first;
            }
            catch (SocketException)
            {
                // taken
            }
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData("me@hill.example")]
    public void theBuiltProgramBringsItsPlayerIntoTheWorld(string? storedAccount)
    {
        string folder = Directory.CreateTempSubdirectory("quorvane-launcher").FullName;
        if (storedAccount != null)
        {
            string records = Directory.CreateDirectory(Path.Combine(folder, "records")).FullName;
            foreach (var (name, record) in new[] { ("acc", new Bytes().u(storedAccount)), (GameMidlet.version, new Bytes().b(1)), ("languageVersion", new Bytes().b(2)) })
                File.WriteAllBytes(Path.Combine(records, name), record.toArray());
        }
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Quorvane.Practice.dll"), "--play", "Som Mai", "--data", folder, "--port", threeFreePorts().ToString()])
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
