namespace Quorvane.Engine;

/// <summary>One font at one pixel size.</summary>
public sealed class Glyphs
{
    public int lineHeight { get; }

    public int measure(string text) => 0;
}
