namespace Quorvane.App;

/// <summary>What the command line asks for.</summary>
public sealed record StartOptions
{
    public const string Usage = "Options: --server NAME:HOST:PORT:LANGUAGE[,...]  --data FOLDER  --window WxH  --debug";

    /// <summary>A server list in the form that ServerListScreen parses.</summary>
    public string? serverList { get; init; }
    /// <summary>Null for the platform's usual place.</summary>
    public string? dataFolder { get; init; }
    /// <summary>Null for the size of the last choice.</summary>
    public (int width, int height)? window { get; init; }
    public bool debug { get; init; }

    /// <summary>Throws ArgumentException with a line for the player.</summary>
    public static StartOptions parse(string[] args)
    {
        var options = new StartOptions();
        for (int i = 0; i < args.Length; i++)
        {
            string option = args[i];
            options = option switch
            {
                "--server" => options with { serverList = serverListOf(value()) },
                "--data" => options with { dataFolder = Path.GetFullPath(value()) },
                "--window" => options with { window = sizeOf(value()) },
                "--debug" => options with { debug = true },
                _ => throw new ArgumentException($"Unknown option \"{option}\". {Usage}"),
            };

            string value() => ++i < args.Length && args[i] != ""
                ? args[i]
                : throw new ArgumentException($"{option} needs a value. {Usage}");
        }
        return options;
    }

    /// <summary>The list's language is that of its first entry, its default the first entry.</summary>
    static string serverListOf(string entries)
    {
        foreach (string entry in entries.Split(','))
        {
            string[] fields = entry.Split(':');
            if (fields.Length != 4 || fields[0].Trim() == "" || fields[1].Trim() == "" || !ushort.TryParse(fields[2], out ushort port)
                || port < 1 || fields[3].Trim() is not ("0" or "1" or "2"))
                throw new ArgumentException($"--server takes NAME:HOST:PORT:LANGUAGE, port up to 65535, language 0 to 2; not \"{entry}\".");
        }
        return $"{entries},{entries.Split(',')[0].Split(':')[3].Trim()},0";
    }

    static (int, int) sizeOf(string size)
    {
        string[] sides = size.Split('x', 'X');
        if (sides.Length == 2 && int.TryParse(sides[0], out int width) && int.TryParse(sides[1], out int height)
            && width is >= 480 and <= 7680 && height is >= 320 and <= 4320)
            return (width, height);
        throw new ArgumentException($"--window takes WIDTHxHEIGHT from 480x320 to 7680x4320, not \"{size}\".");
    }
}
