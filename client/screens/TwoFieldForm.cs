namespace Quorvane.Screens;

/// <summary>Entry of a prepaid card: serial number and code.</summary>
public class TwoFieldForm : Screen
{
    public static TwoFieldForm? instance;

    public static TwoFieldForm gI() => instance ??= new TwoFieldForm();
    public static new void reset() => instance = null;
}
