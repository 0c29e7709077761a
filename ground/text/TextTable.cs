namespace Quorvane.Text;

public abstract partial class TextTable
{
    public const sbyte VIETNAMESE = 0;
    public const sbyte ENGLISH = 1;
    public const sbyte INDONESIAN = 2;

    static readonly Action[] fillers = [VietnameseTexts.loadTexts, EnglishTexts.loadTexts, IndonesianTexts.loadTexts];

    public static sbyte language;

    /// <summary>A value that is no language is remembered, and the texts stay.</summary>
    public static void selectLanguage(sbyte value)
    {
        language = value;
        if (value >= 0 && value < fillers.Length)
            fillers[value]();
    }
}
