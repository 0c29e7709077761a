namespace Quorvane.Tests;

public class GeometryTests
{
    [Theory]
    [InlineData(10, 0, 0)]
    [InlineData(10, 10, 45)]
    [InlineData(0, 10, 90)]
    [InlineData(-10, 10, 135)]
    [InlineData(-10, 0, 180)]
    [InlineData(-10, -10, 225)]
    [InlineData(0, -10, 270)]
    [InlineData(10, -10, 315)]
    [InlineData(0, 0, 270)]
    [InlineData(3, 4, 54)]
    [InlineData(-4, -3, 217)]
    [InlineData(2000, -1, 360)]
    [InlineData(1, 2_000_000_000, 90)]
    public void vectorsPointWhereTheyShould(int dx, int dy, int degrees) => Assert.Equal(degrees, GameUtil.angleOf(dx, dy));

    [Theory]
    [InlineData(0, 0, 1024)]
    [InlineData(30, 512, 887)]
    [InlineData(90, 1024, 0)]
    [InlineData(180, 0, -1024)]
    [InlineData(210, -512, -887)]
    [InlineData(300, -887, 512)]
    [InlineData(-90, -1024, 0)]
    [InlineData(360, 0, 1024)]
    [InlineData(750, 512, 887)]
    [InlineData(-3690, -1024, 0)]
    public void sineAndCosineHoldInAllQuadrants(int degrees, int sin, int cos)
    {
        Assert.Equal(sin, GameUtil.sin(degrees));
        Assert.Equal(cos, GameUtil.cos(degrees));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 0)]
    [InlineData(16, 3)]
    [InlineData(25, 5)]
    [InlineData(123_456, 351)]
    [InlineData(int.MaxValue, 46340)]
    public void rootsStopWhereTheGameExpectsThem(int n, int root) => Assert.Equal(root, GameUtil.isqrt(n));

    [Fact]
    public void farPointsHaveADistance() => Assert.InRange(GameUtil.distance(-50_000, 7, 50_000, 7), 99_999, 100_000);

    [Fact]
    public void randomNumbersStayInTheirRanges()
    {
        Assert.Equal(5, GameUtil.randomRange(5, 5));
        var seen = new HashSet<int>();
        for (int i = 0; i < 500; i++)
        {
            seen.Add(GameUtil.randomNonZero(4));
            Assert.InRange(Math.Abs(GameUtil.randomSign(3, 6)), 3, 5);
        }
        Assert.Equal([1, 2, 3], seen.Order());
    }
}
