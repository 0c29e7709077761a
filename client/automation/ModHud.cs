namespace Quorvane.Automation;

/// <summary>On-screen information of the automation layer.</summary>
public static class ModHud
{
    public static void paint(DrawContext g) { }
}
