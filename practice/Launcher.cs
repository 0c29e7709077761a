using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32;
using Quorvane.App;
using Quorvane.Engine;
using Quorvane.Screens;

namespace Quorvane.Practice;

/// <summary>Starts the server and the client together, in one process: what ends the client ends both.</summary>
static class Launcher
{
    const string OwnOptions = "  --server-only  --play NAME  --port FIRST-OF-THREE";

    /// <summary>This machine's, or English.</summary>
    static readonly int language = Locale.preferred().Select(code => code switch { "vi" => Text.Vietnamese, "en" => Text.English, "id" => Text.Indonesian, _ => -1 })
        .FirstOrDefault(known => known >= 0, Text.English);

    /// <summary>All is saved.</summary>
    static readonly ManualResetEventSlim hasEnded = new();

    // a registration ends when nothing holds it
    static readonly List<PosixSignalRegistration> signals = [];

    public static int run(string[] args)
    {
        if (args.Contains("--help"))
        {
            Window.tell(StartOptions.Usage + OwnOptions);
            return 0;
        }

        var clientArgs = args.ToList();
        bool serverOnly = clientArgs.Remove("--server-only");
        string folder = Path.Combine(Platform.RecordStore.applicationData(), "practice");
        StartOptions options;
        Door[] doors;
        string? name;
        try
        {
            name = take(clientArgs, "--play");
            doors = doorsFrom(take(clientArgs, "--port"));
            options = StartOptions.parse(["--server", serverList(doors), "--data", folder, .. clientArgs]);
        }
        catch (ArgumentException e)
        {
            Window.tellProblem(e.Message.Replace(StartOptions.Usage, StartOptions.Usage + OwnOptions));
            return 2;
        }

        if (serverOnly && OperatingSystem.IsWindows())
        {
            AllocConsole(); // a published one has neither window nor console, so nobody could close it
            Console.OutputEncoding = Encoding.UTF8; // heroes' names
        }
        try
        {
            using var server = new PracticeServer(options.dataFolder!, Console.Out, doors);
            server.log.isDetailed = options.debug;
            server.readyName = name;
            if (serverOnly)
            {
                server.log.line($"The practice server is open at {serverList(doors)}. Ctrl+C closes it.");
                using var end = new ManualResetEventSlim();
                onSignal(end.Set);
                end.Wait();
                return 0;
            }
            onSignal(() => Main.quitRequested = true);
            LoginScreen.awaitsGuest = name != null;
            return new Main().run(options);
        }
        catch (SocketException e)
        {
            Window.tellProblem(e.SocketErrorCode == SocketError.AddressAlreadyInUse
                ? portInUse(doors[0].port, doors[^1].port, $"{clientProgram} --data FOLDER --server \"{serverList(doors)}\"")[language]
                : "The practice server can't start: " + e.Message);
            return 1;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Window.tellProblem($"{dataInUse(options.dataFolder!)[language]} ({e.Message})");
            return 1;
        }
        finally
        {
            hasEnded.Set();
        }
    }

    static Text portInUse(int first, int last, string command) => new(
        $"Một cổng từ {first} đến {last} đang bận. Nếu máy chủ luyện tập đang chạy, cửa sổ thứ hai vào chơi bằng lệnh\n{command}\nNếu không, hãy chọn cổng khác bằng --port.",
        $"A port from {first} to {last} is in use. If a practice server is running already, a second window joins it with\n{command}\nOtherwise choose other ports with --port.",
        $"Salah satu port dari {first} sampai {last} sedang dipakai. Jika server latihan sudah berjalan, jendela kedua ikut bermain dengan\n{command}\nJika tidak, pilih port lain dengan --port.");

    static Text dataInUse(string folder) => new(
        $"Trò chơi đang chạy rồi, hoặc không dùng được dữ liệu trong {folder}. Hãy đóng cửa sổ kia, hoặc chọn thư mục khác bằng --data.",
        $"The game is running already, or can't use the data in {folder}. Close the other window, or choose another folder with --data.",
        $"Permainan sudah berjalan, atau data di {folder} tidak bisa dipakai. Tutup jendela yang lain, atau pilih folder lain dengan --data.");

    /// <summary>A published copy brings its own runtime, and knows no sources.</summary>
    static string clientProgram => typeof(object).Assembly.Location.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal)
        ? $"\"{Path.Combine(AppContext.BaseDirectory, "Quorvane")}\"" : "dotnet run --project client -c Release --";

    /// <summary>Takes an option and its value out of those that the client gets.</summary>
    static string? take(List<string> args, string option)
    {
        int at = args.IndexOf(option);
        if (at < 0)
            return null;
        if (at + 1 >= args.Count || args[at + 1] is "" or ['-', '-', ..])
            throw new ArgumentException($"{option} needs a value.");
        string value = args[at + 1];
        args.RemoveRange(at, 2);
        return value;
    }

    static Door[] doorsFrom(string? firstPort)
    {
        if (firstPort == null)
            return PracticeServer.doors;
        if (!ushort.TryParse(firstPort, out ushort port) || port is < 1 or > ushort.MaxValue - 2)
            throw new ArgumentException("--port takes a number up to 65533.");
        return [.. PracticeServer.doors.Select((door, i) => door with { port = port + i })];
    }

    /// <summary>The entry in this machine's language comes first.</summary>
    static string serverList(Door[] doors) => string.Join(',', doors.OrderBy(door => door.language != language)
        .Select(door => $"{door.name}:127.0.0.1:{door.port}:{door.language}"));

    [DllImport("kernel32")]
    static extern bool AllocConsole();

    /// <summary>Ctrl+C and the like end the program in good order: the server saves what was played.</summary>
    static void onSignal(Action end)
    {
        foreach (PosixSignal signal in new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP })
            signals.Add(PosixSignalRegistration.Create(signal, context =>
            {
                context.Cancel = true;
                endAndWait();
            }));
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded += (_, _) => endAndWait(); // no signal tells of it

        void endAndWait()
        {
            end();
            hasEnded.Wait(5000); // Windows ends the program when this returns, if its console is being closed or the user logs off
        }
    }
}
