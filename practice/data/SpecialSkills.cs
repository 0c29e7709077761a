namespace Quorvane.Practice;

/// <summary>Something that only one character can do: a value of its own, better or worse by luck.</summary>
/// <param name="icon">one of those that the client shows beside the own values</param>
public sealed record SpecialSkill(int icon, int option, int least, int most)
{
    public static readonly SpecialSkill[] all =
    [
        new(567, ItemOptions.Hp, 40, 400),
        new(569, ItemOptions.Mp, 40, 400),
        new(568, ItemOptions.Attack, 5, 60),
        new(721, ItemOptions.Armor, 3, 30),
        new(719, ItemOptions.Critical, 1, 10),
    ];

    static string word(int option, int language, string value) => ItemOptions.all[option][language].Replace("#", value);

    public string text(int value, int language) => word(option, language, value.ToString());

    /// <summary>All that it can become.</summary>
    public string range(int language) => word(option, language, $"{least}-{most}");
}

/// <summary>The one that a character has.</summary>
public sealed record OwnSpecial(int kind, int value)
{
    internal SpecialSkill skill => SpecialSkill.all[kind];
}
