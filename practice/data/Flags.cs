namespace Quorvane.Practice;

/// <summary>What players fly over their heads. The place is the flag's number, by which the client knows its colour: 0 is none.</summary>
public static class Flags
{
    const int FirstIcon = 320, NoFlagIcon = 161;

    public static readonly (Text name, int icon, int option)[] all =
    [
        (new("Hạ cờ", "Take it down", "Turunkan bendera"), NoFlagIcon, ItemOptions.NoFlag),
        team(1, new("Cờ hồ", "Lake flag", "Bendera danau")),
        team(0, new("Cờ đỏ", "Red flag", "Bendera merah")),
        team(4, new("Cờ mận", "Plum flag", "Bendera prem")),
        team(3, new("Cờ nắng", "Sun flag", "Bendera surya")),
        team(2, new("Cờ lá", "Leaf flag", "Bendera daun")),
        team(5, new("Cờ sen", "Lotus flag", "Bendera teratai")),
        team(6, new("Cờ đất", "Earth flag", "Bendera tanah")),
        (new("Cờ đen", "Black flag", "Bendera hitam"), FirstIcon + 7, ItemOptions.LoneFlag),
    ];

    /// <summary>As the client sees it: whoever flies none has no enemies, and the last one stands alone.</summary>
    public static bool areEnemies(int a, int b) => a != 0 && b != 0 && (a != b || all[a].option == ItemOptions.LoneFlag);

    static (Text, int, int) team(int picture, Text name) => (name, FirstIcon + picture, ItemOptions.TeamFlag);
}
