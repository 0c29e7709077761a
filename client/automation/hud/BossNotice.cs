namespace Quorvane.Automation;

/// <summary>A notice that a boss has appeared, and where.</summary>
public sealed class BossNotice
{
    static readonly string[] separators = [" vừa xuất hiện tại ", " appear at "];

    /// <summary>The overlay draws lines to the bosses on the map.</summary>
    public static readonly Switch drawBossLines = new();

    public readonly string bossName, mapName;
    /// <summary>-1 for a name that the client doesn't know.</summary>
    public readonly int mapId;
    readonly long time = SystemUtil.currentTimeMillis();
    readonly CachedText line;

    BossNotice(string bossName, string mapName)
    {
        (this.bossName, this.mapName) = (bossName, mapName);
        mapId = Array.IndexOf(TileMap.mapNames, mapName);
        line = new CachedText(age => $"{bossName} - {mapName} - {(age < 60 ? age + "s" : age / 60 + "p")} trước");
    }

    /// <summary>Null for a text that says something else.</summary>
    public static BossNotice? read(string text)
    {
        if (!text.StartsWith("boss", StringComparison.Ordinal) && !text.StartsWith("Boss", StringComparison.Ordinal)
            && !text.StartsWith("BOSS", StringComparison.Ordinal))
            return null;
        string[] parts = text.Replace("BOSS ", "").Split(separators, StringSplitOptions.TrimEntries);
        return parts.Length < 2 ? null : new BossNotice(parts[0], parts[1]);
    }

    public void paint(DrawContext g, int x, int y, int align) =>
        WorldWriting.paintHudLine(g, mapId == TileMap.mapId ? TextFont.regularRed : TextFont.regularYellow, text(), x, y, align);

    /// <summary>With its age: seconds in the first minute, then whole minutes.</summary>
    public string text()
    {
        long seconds = (SystemUtil.currentTimeMillis() - time) / 1000;
        return line.of(seconds < 60 ? seconds : seconds - seconds % 60);
    }

    public static void reset() => drawBossLines.reset();
}
