using System.Net.Sockets;
using System.Runtime.InteropServices;
using Quorvane.App;
using Quorvane.Engine;

namespace Quorvane.Practice;

/// <summary>Starts the server and the client together, in one process: what ends the client ends both.</summary>
static class Launcher
{
    const string ServerOnly = "--server-only", DataFolder = "--data";

    public static int run(string[] args)
    {
        int folderAt = Array.IndexOf(args, DataFolder) + 1;
        string folder = folderAt > 0 && folderAt < args.Length ? args[folderAt] : Path.Combine(Platform.RecordStore.applicationData(), "practice");
        StartOptions options;
        try
        {
            string[] clientArgs = [.. args.Where(arg => arg != ServerOnly)];
            options = StartOptions.parse(["--server", serverList(), DataFolder, folder, .. clientArgs]);
        }
        catch (ArgumentException e)
        {
            Console.Error.WriteLine(e.Message + $"  {ServerOnly}: no client");
            return 2;
        }

        try
        {
            using var server = new PracticeServer(folder, Console.Out, PracticeServer.doors);
            server.log.isDetailed = options.debug;
            if (!args.Contains(ServerOnly))
                return new Main().run(options);
            waitForEnd();
            return 0;
        }
        catch (SocketException e)
        {
            Console.Error.WriteLine(e.SocketErrorCode == SocketError.AddressAlreadyInUse
                ? "A practice server is running already. For a second window start the client alone, with a data folder of its own:\n"
                  + $"dotnet run --project client -c Release -- --data FOLDER --server \"{serverList()}\""
                : "The practice server can't start: " + e.Message);
            return 1;
        }
    }

    /// <summary>The entry in this machine's language comes first, English when there is none.</summary>
    static string serverList()
    {
        int language = Locale.preferred().Select(code => code switch { "vi" => Text.Vietnamese, "en" => Text.English, "id" => Text.Indonesian, _ => -1 })
            .FirstOrDefault(known => known >= 0, Text.English);
        return string.Join(',', PracticeServer.doors.OrderBy(door => door.language != language)
            .Select(door => $"{door.name}:127.0.0.1:{door.port}:{door.language}"));
    }

    static void waitForEnd()
    {
        using var end = new ManualResetEventSlim();
        PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        var registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            end.Set();
        }));
        end.Wait();
        foreach (var registration in registrations)
            registration.Dispose();
    }
}
