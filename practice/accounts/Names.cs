namespace Quorvane.Practice;

/// <summary>What people and clans may be called: every name can be read, and no two look the same.</summary>
static class Names
{
    /// <summary>As it is kept: nobody can see how many blanks there are, or how an accent was typed.</summary>
    public static string tidy(string name) => string.Join(' ', name.Normalize().Split(' ', StringSplitOptions.RemoveEmptyEntries));

    public static bool isReadable(string name) => name.All(c => c == ' ' || char.IsLetterOrDigit(c) && isLatin(c));

    /// <summary>With the accents of all three languages. Letters of other scripts look the same, or like nothing.</summary>
    static bool isLatin(char c) => c is < '\u0180' or 'Ơ' or 'ơ' or 'Ư' or 'ư' or >= 'Ạ' and <= 'ỹ';

    /// <summary>Somebody is called so who isn't played by anyone.</summary>
    public static bool isInhabitant(string name) =>
        Inhabitants.all.Select(kind => kind.name).Concat(Clans.wanderers.Select(kind => kind.name)).Contains(name, StringComparer.OrdinalIgnoreCase);
}
