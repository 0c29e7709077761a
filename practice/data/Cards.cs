namespace Quorvane.Practice;

/// <summary>A card of the album. It shows a monster, or somebody who lives in the world.</summary>
/// <param name="item">what has to be used to collect it; also the card's number</param>
/// <param name="grade">0 for common, 6 for rare</param>
/// <param name="powers">option, value, and the level of the card from which it counts: 0 for every owner, more while it is in use</param>
public sealed record CardKind(int item, Text name, Text title, int icon, int grade, int monster, InhabitantKind? friend, params (int option, int value, int level)[] powers);

public static class Cards
{
    public const int HighestLevel = 3;
    const int FirstMonsterIcon = 400, FirstFaceIcon = 430;

    /// <summary>Pieces from each level to the next.</summary>
    static readonly int[] pieces = [1, 2, 4];

    static readonly Text
        friendTitle = new("Bạn đường", "Friend on the road", "Teman di jalan"),
        common = new("Thấy ở khắp đồi", "Seen all over the hills", "Ada di seluruh bukit"),
        rare = new("Ít ai gặp hai lần", "Few meet it twice", "Jarang yang bertemu dua kali");

    public static readonly CardKind[] all =
    [
        .. Creatures.monsters.Select((monster, kind) => new CardKind(Items.FirstCard + kind, monster.name, monster.level < 5 ? common : rare,
            FirstMonsterIcon + kind, gradeOf(monster), kind, null, powersOf(gradeOf(monster)))),
        .. Inhabitants.all.Select((friend, i) => new CardKind(Items.FirstFriendCard + i, friend.name, friendTitle,
            FirstFaceIcon + Ranks.placeOf(friend.head), 2 + friend.rank, -1, friend, powersOf(2 + friend.rank))),
    ];

    static int gradeOf(MonsterKind monster) => monster.isGreat ? 6 : Math.Min(monster.level - 1, 5);

    static (int, int, int)[] powersOf(int grade) =>
    [
        (ItemOptions.Hp, 10 + 10 * grade, 0),
        (ItemOptions.Attack, 2 + 2 * grade, 1),
        (ItemOptions.Armor, 1 + grade, 2),
        (ItemOptions.Critical, 1 + grade / 2, 3),
    ];

    public static CardKind? find(int item) => Array.Find(all, card => card.item == item);

    /// <summary>What the next level asks for; a card of the highest level is full for good.</summary>
    public static int piecesFor(int level) => pieces[Math.Min(level, pieces.Length - 1)];
}

/// <summary>How far a character has come with a card.</summary>
/// <param name="collected">pieces towards the next level</param>
public sealed record OwnedCard(int level = 0, int collected = 0, bool isUsed = false)
{
    internal bool counts(int fromLevel) => level > 0 && (fromLevel == 0 || isUsed && level >= fromLevel);
}
