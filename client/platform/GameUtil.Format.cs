namespace Quorvane.Platform;

public static partial class GameUtil
{
    /// <summary>"12,34k": up to two decimals and a unit; digits beyond them are cut.</summary>
    public static string formatMoney(long amount) => "";

    /// <summary>"1,2" and the million or billion word; below a million the plain number.</summary>
    public static string formatMoneyCoarse(long amount) => "";

    public static string[] split(string text, string separator) => [];

    /// <summary>Every item, character and map name passes here unchanged.</summary>
    public static string identity(string text) => text;
}
