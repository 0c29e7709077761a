namespace Quorvane.Platform;

public static partial class GameUtil
{
    internal const long Million = 1_000_000;
    internal const long Billion = 1_000_000_000;

    /// <summary>"12,34k": up to two decimals and a unit; digits beyond them are cut.</summary>
    public static string formatMoney(long amount) => amount switch
    {
        < 10_000 => amount.ToString(),
        < Million => withDecimals(amount, 1000, "k"),
        < Billion => withDecimals(amount, Million, TextTable.millionShort),
        _ => withDecimals(amount, Billion, TextTable.billionShort),
    };

    /// <summary>"1,2" and the million or billion word; below a million the plain number.</summary>
    public static string formatMoneyCoarse(long amount) => amount switch
    {
        < Million => amount.ToString(),
        < Billion => withDecimal(amount, Million, TextTable.millionShort),
        _ => withDecimal(amount, Billion, TextTable.billionShort),
    };

    public static string[] split(string text, string separator) => text.Split(separator);

    /// <summary>Every item, character and map name passes here unchanged.</summary>
    public static string identity(string text) => text;

    /// <summary>"1,05k", "1,5k" or "1k".</summary>
    internal static string withDecimals(long amount, long unit, string word)
    {
        long hundredths = amount % unit / (unit / 100);
        string decimals = hundredths switch
        {
            0 => "",
            < 10 => ",0" + hundredths,
            _ when hundredths % 10 == 0 => "," + hundredths / 10,
            _ => "," + hundredths,
        };
        return amount / unit + decimals + word;
    }

    static string withDecimal(long amount, long unit, string word)
    {
        long tenths = amount % unit / (unit / 10);
        return amount / unit + (tenths > 0 ? "," + tenths : "") + word;
    }
}
