namespace Quorvane.Practice;

/// <summary>Somebody who roams the world and takes on everybody.</summary>
/// <param name="power">what beating them is worth</param>
/// <param name="isMaster">has blows of his own that reach many</param>
public sealed record RivalKind(string name, int race, int head, int body, int legs, int rank, int hp, int damage, int power, bool isMaster = false);

public static class Rivals
{
    /// <summary>The master and his pupils; they come and go together.</summary>
    public static readonly RivalKind[] all =
    [
        new("Lão Phong", 0, 140, 141, 142, 6, 15_000, 80, 6000, isMaster: true),
        new("Tí Quạt", 0, 31, 67, 68, 3, 500, 20, 700),
        new("Tèo Sáo", 2, 28, 73, 74, 3, 500, 20, 700),
    ];

    /// <summary>Where they may turn up, and how far from the left.</summary>
    public static readonly (int map, int x, int y)[] haunts = [(Maps.Lane, 1260, 312), (Maps.Landing, 1440, 312), (Maps.Field, 1440, 312), (Maps.Cave, 980, 360)];
}
