namespace Quorvane.Practice;

/// <summary>What items can do, by the number that the client and saved bags know it by.</summary>
public static class ItemOptions
{
    public const int Attack = 0, Armor = 1, Critical = 2, Heals = 3, Refreshes = 4, Hp = 6, Mp = 7;

    // the client gives these a look of their own: 1 to 4 colour the name; level and stars stand beside it
    public const int Rare = 41, Level = 72, Stars = 102, StarSlots = 107;

    static readonly Dictionary<int, Text> wording = new()
    {
        [Attack] = new("Sức đánh +#", "Attack +#", "Serangan +#"),
        [Armor] = new("Giáp +#", "Armour +#", "Pertahanan +#"),
        [Critical] = new("Chí mạng +#%", "Critical +#%", "Kritis +#%"),
        [Heals] = new("Hồi # HP", "Restores # HP", "Memulihkan # HP"),
        [Refreshes] = new("Hồi # KI", "Restores # KI", "Memulihkan # KI"),
        [Hp] = "HP +#",
        [Mp] = "KI +#",
        [Rare] = new("Hàng hiếm", "Rare", "Langka"),
        [Level] = "#",
        [Stars] = new("# sao", "# stars", "# bintang"),
        [StarSlots] = new("# ô sao", "# star slots", "# slot bintang"),
    };

    /// <summary>The client's list, where the place is the number: "#" is the value, and unused numbers have no words.</summary>
    public static readonly Text[] all = [.. Enumerable.Range(0, wording.Keys.Max() + 1).Select(option => wording.GetValueOrDefault(option, ""))];
}
