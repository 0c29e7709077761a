namespace Quorvane.Practice;

/// <summary>What items can do, by the number that the client and saved bags know it by.</summary>
public static class ItemOptions
{
    public const int Attack = 0, Armor = 1, Critical = 2, Heals = 3, Refreshes = 4, Hp = 6, Mp = 7;

    // the client gives these a look of their own: a seal; a name in one of four colours; level and stars beside it
    public const int EmberSeal = 34, LakeSeal = 35, LeafSeal = 36, Rare = 41, Level = 72, Stars = 102, StarSlots = 107;

    /// <summary>The client asks for gems when such a thing is put up for sale.</summary>
    public const int ForGems = 87;
    public const int NoFlag = 88, TeamFlag = 89, LoneFlag = 90, Teaches = 91;

    static readonly Dictionary<int, Text> wording = new()
    {
        [Attack] = new("Tấn công +#", "Attack +#", "Serangan +#"),
        [Armor] = new("Giáp +#", "Armor +#", "Armor +#"),
        [Critical] = new("Chí mạng +#%", "Critical +#%", "Critical +#%"),
        [Heals] = new("Hồi # HP", "Restores # HP", "Memulihkan # HP"),
        [Refreshes] = new("Hồi # KI", "Restores # KI", "Memulihkan # KI"),
        [Hp] = "HP +#",
        [Mp] = "KI +#",
        [EmberSeal] = new("Dấu lửa", "Ember seal", "Cap bara"),
        [LakeSeal] = new("Dấu hồ", "Lake seal", "Cap danau"),
        [LeafSeal] = new("Dấu lá", "Leaf seal", "Cap daun"),
        [Rare] = new("Hàng hiếm", "Rare", "Langka"),
        [Level] = "#",
        [ForGems] = new("Đáng giá ngọc", "Worth its gems", "Seharga gem"),
        [NoFlag] = new("Ai cũng là bạn", "A friend to everybody", "Teman semua orang"),
        [TeamFlag] = new("Cùng cờ là một đội", "Same colors, same team", "Sewarna berarti satu regu"),
        [LoneFlag] = new("Một mình một đội", "A team of one", "Seregu sendirian"),
        [Teaches] = new("Dạy cấp #", "Teaches level #", "Mengajarkan level #"),
        [Stars] = new("# sao", "# stars", "# bintang"),
        [StarSlots] = new("# ô sao", "# star slots", "# slot bintang"),
    };

    /// <summary>The client's list, where the place is the number: "#" is the value, and unused numbers have no words.</summary>
    public static readonly Text[] all = [.. Enumerable.Range(0, wording.Keys.Max() + 1).Select(option => wording.GetValueOrDefault(option, ""))];
}
