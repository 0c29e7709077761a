/*
 * Numbers the languages and holds the current one, which is Vietnamese at the start.
 */
namespace Quorvane.Text;

public abstract partial class TextTable
{
    public const sbyte VIETNAMESE = 0;
    public const sbyte ENGLISH = 1;
    public const sbyte INDONESIAN = 2;

    public static sbyte language = VIETNAMESE;

    public static void selectLanguage(sbyte value) { }
}
