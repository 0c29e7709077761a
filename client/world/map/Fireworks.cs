namespace Quorvane.World;

/// <summary>Sparks in the sky while a festive notice runs; the whole show lives in its paint call.</summary>
public static class Fireworks
{
    public static ObjectList<FireworkBurst> bursts = new("bursts");

    public static void paint(DrawContext g) { }
    public static void launch(int kind) { }
    public static void reset() { }
}

/// <summary>A ring of sparks thrown from one point.</summary>
public sealed class FireworkBurst
{
    public FireworkBurst(int x, int y, int angleStep, int sparkCount) { }

    public void paint(DrawContext g) { }
}
