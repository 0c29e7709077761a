namespace Quorvane.Platform;

public static class IntMath
{
    public static int abs(int n) => n < 0 ? -n : n;

    /// <summary>Wraps on overflow; 1 for an exponent below 1.</summary>
    public static int pow(int @base, int exponent)
    {
        int power = 1;
        for (int i = 0; i < exponent; i++)
            power *= @base;
        return power;
    }
}
