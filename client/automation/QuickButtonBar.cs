namespace Quorvane.Automation;

/// <summary>Small round buttons that a phone shows.</summary>
public static class QuickButtonBar
{
    /// <summary>Takes the taps; before the game screen looks at them.</summary>
    public static void updateTouch() { }
    public static void paint(DrawContext g) { }
}
