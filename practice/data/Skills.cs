namespace Quorvane.Practice;

/// <summary>A skill that one people can learn, in seven levels.</summary>
/// <param name="reach">pixels to the side and up or down</param>
public sealed record SkillKind(Text name, Text description, (int x, int y) reach, int targets, int mp, int cooldownMs, int firstPercent, int percentStep)
{
    public int percent(int level) => firstPercent + percentStep * (level - 1);
    public int cost(int level) => mp * level;
}

/// <summary>Each people has a blow and a throw. Skill ids count all levels of all of them, in order.</summary>
public static class Skills
{
    public const int Levels = 7, OfEachPeople = 2, Blow = 0, Throw = 1, FirstIcon = 220;

    /// <summary>Power from which a level comes by itself.</summary>
    public static readonly int[] powerOfLevel = [0, 1200, 5000, 20_000, 60_000, 200_000, 600_000];

    public static int levelFor(long power) => 1 + Array.FindLastIndex(powerOfLevel, needed => needed <= power);

    static readonly Text
        near = new("Đánh sát người, gây #% sức đánh.", "A close blow for #% of your attack.", "Pukulan jarak dekat, #% serangan."),
        far = new("Phóng từ xa, gây #% sức đánh.", "Thrown from afar for #% of your attack.", "Lemparan jarak jauh, #% serangan.");

    static SkillKind blow(Text name) => new(name, near, (48, 40), 1, 1, 500, 100, 15);

    static SkillKind toss(Text name) => new(name, far, (190, 110), 2, 4, 1500, 130, 25);

    public static readonly (Text people, SkillKind[] skills)[] peoples =
    [
        (new("Trái Đất", "Earth", "Bumi"), [blow(new("Quyền gió", "Wind fist", "Tinju angin")), toss(new("Cầu gió", "Wind ball", "Bola angin"))]),
        (new("Veridan", "Veridan", "Veridan"), [blow(new("Chưởng lá", "Leaf palm", "Tapak daun")), toss(new("Phi lá", "Flying leaf", "Daun terbang"))]),
        (new("Korrath", "Korrath", "Korrath"), [blow(new("Cú húc sừng", "Horn punch", "Pukulan tanduk")), toss(new("Hòn than hồng", "Ember ball", "Bola bara"))]),
    ];

    /// <summary>Also the number by which the client calls the kind.</summary>
    public static int template(int race, int kind) => race * OfEachPeople + kind;

    public static int id(int race, int kind, int level) => template(race, kind) * Levels + level - 1;
}
