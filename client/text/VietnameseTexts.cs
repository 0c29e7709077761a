namespace Quorvane.Text;

/// <summary>The Vietnamese texts.</summary>
public abstract class VietnameseTexts : TextTable
{
    public static void loadTexts() { }
}
