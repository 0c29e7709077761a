namespace Quorvane.Platform;

/// <summary>Random numbers that differ from run to run.</summary>
public sealed class RandomSource
{
    readonly Random generator = new();

    /// <summary>0 to n - 1; 0 when n is 0.</summary>
    public int nextInt(int n) => generator.Next(n);

    /// <summary>0 to int.MaxValue - 1.</summary>
    public int nextInt() => generator.Next();
}
