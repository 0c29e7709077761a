namespace Quorvane.Platform;

public sealed class RandomSource
{
    /// <summary>0 to n - 1; 0 when n is 0.</summary>
    public int nextInt(int n) => default;

    /// <summary>0 to int.MaxValue - 1.</summary>
    public int nextInt() => default;
}
