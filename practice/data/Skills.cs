namespace Quorvane.Practice;

/// <summary>A skill that one people can learn, in seven levels.</summary>
/// <param name="reach">pixels to the side and up or down</param>
public sealed record SkillKind(Text name, Text description, (int x, int y) reach, int targets, int mp, int cooldownMs, int firstPercent, int percentStep)
{
    public int percent(int level) => firstPercent + percentStep * (level - 1);
    public int cost(int level) => mp * level;
}

/// <summary>Each people has a blow and a throw, and learns a whirl. Skill ids count all levels of all of them, in order.</summary>
public static class Skills
{
    public const int Levels = 7, Blow = 0, Throw = 1, Whirl = 2, WhirlLevel = 3, FirstIcon = 220;

    /// <summary>Power from which a level comes by itself.</summary>
    public static readonly int[] powerOfLevel = [0, 1200, 5000, 20_000, 60_000, 200_000, 600_000];

    public static int levelFor(long power) => 1 + Array.FindLastIndex(powerOfLevel, needed => needed <= power);

    /// <summary>The whirl comes late, and then at the character's own level.</summary>
    public static int powerFor(int kind, int level) => powerOfLevel[Math.Max(level, kind == Whirl ? WhirlLevel : 1) - 1];

    /// <summary>How many a people knows at a level.</summary>
    public static int known(int level) => level < WhirlLevel ? Whirl : Whirl + 1;

    /// <summary>What power has brought, or a book; 0 for a skill that isn't known yet.</summary>
    public static int levelOf(Character c, int kind)
    {
        int level = levelFor(c.power);
        return Math.Max(kind < known(level) ? level : 0, c.lessons[kind]);
    }

    /// <summary>All that a character knows, with their levels.</summary>
    public static IEnumerable<(int kind, int level)> of(Character c) =>
        Enumerable.Range(0, Whirl + 1).Select(kind => (kind, level: levelOf(c, kind))).Where(skill => skill.level > 0);

    /// <summary>The potential for the book that teaches a level; no more levels, no book.</summary>
    public static long? priceOfBook(int level) => level > Levels ? null : Math.Max(400, powerOfLevel[level - 1] * 2L / 5);

    static readonly Text
        near = new("Đánh cận chiến.", "A close blow.", "Pukulan jarak dekat."),
        around = new("Xoay một vòng, mọi kẻ đứng gần đều dính đòn.", "A spin that hits all who stand near.", "Berputar dan mengenai semua yang dekat."),
        far = new("Phóng từ xa.", "Thrown from afar.", "Lemparan jarak jauh.");

    /// <summary>Ends the description of each.</summary>
    public static readonly Text growth = new(" Sức mạnh tăng là chiêu tự lên cấp.", " It levels up by itself as your power grows.", " Naik level sendiri saat power-mu bertambah.");

    /// <summary>What a level does; the client puts its percent in.</summary>
    public static readonly Text effect = new("Gây #% tấn công", "#% of your attack", "#% serangan");

    /// <summary>Ends the client's "When you have so many potential points, you can upgrade for free". Power counts all that was ever earned.</summary>
    public static readonly Text toLevel = new("lên cấp # (điểm đã dùng vẫn tính)", "to level # (points already spent count too)", "ke level # (yang sudah dipakai tetap dihitung)");

    static SkillKind blow(Text name) => new(name, near, (48, 40), 1, 1, 500, 100, 15);

    static SkillKind toss(Text name) => new(name, far, (190, 110), 1, 4, 1500, 130, 25);

    static SkillKind whirl(Text name) => new(name, around, (80, 60), 6, 5, 3000, 150, 25);

    public static readonly (Text people, SkillKind[] skills)[] peoples =
    [
        (new("Trái Đất", "Earth", "Bumi"), [blow(new("Phong quyền", "Wind fist", "Tinju angin")), toss(new("Phong cầu", "Wind ball", "Bola angin")), whirl(new("Lốc gió", "Wind whirl", "Pusaran angin"))]),
        (new("Veridan", "Veridan", "Veridan"), [blow(new("Chưởng lá", "Leaf palm", "Tapak daun")), toss(new("Phi lá", "Flying leaf", "Daun terbang")), whirl(new("Lốc lá", "Leaf whirl", "Pusaran daun"))]),
        (new("Korrath", "Korrath", "Korrath"), [blow(new("Cú húc sừng", "Horn punch", "Pukulan tanduk")), toss(new("Hòn than hồng", "Ember ball", "Bola bara")), whirl(new("Lốc sừng", "Horn whirl", "Pusaran tanduk"))]),
    ];

    /// <summary>Where a kind stands among all of them: the whirls came later.</summary>
    static int place(int race, int kind) => kind == Whirl ? Whirl * peoples.Length + race : race * Whirl + kind;

    /// <summary>The number by which the client calls the kind. It treats most of those from 6 to 15 in ways of its own.</summary>
    public static int template(int race, int kind) => place(race, kind) + (kind == Whirl ? 18 : 0);

    /// <summary>The whirls had the numbers from 16 to 18 once, and some bars are saved with them.</summary>
    public static sbyte templateNow(sbyte template) => template is >= 16 and <= 18 ? (sbyte)(template + 8) : template;

    public static int id(int race, int kind, int level) => place(race, kind) * Levels + level - 1;

    public static int icon(int race, int kind) => FirstIcon + place(race, kind);
}
