namespace Quorvane.Text;

/// <summary>The English texts.</summary>
public abstract class EnglishTexts : TextTable
{
    public static void loadTexts() { }
}
