namespace Quorvane.Text;

/// <summary>The Indonesian texts.</summary>
public abstract class IndonesianTexts : TextTable
{
    public static void loadTexts() { }
}
