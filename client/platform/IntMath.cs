/*
 * Groups stateless helpers that take and return int.
 */
namespace Quorvane.Platform;

public static class IntMath
{
    public static int abs(int n) => default;
    public static int pow(int @base, int exponent) => default;
}
