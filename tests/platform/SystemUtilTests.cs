namespace Quorvane.Tests;

public class SystemUtilTests
{
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1005, "1k")]
    [InlineData(1050, "1,05k")]
    [InlineData(1500, "1,5k")]
    [InlineData(999_999, "999,99k")]
    [InlineData(1_010_000, "1,01m")]
    [InlineData(1_234_567_890, "1,23b")]
    [InlineData(-1500, "-1,5k")]
    [InlineData(long.MinValue, "-9223372036,85b")]
    public void anAmountIsCutNotRoundedAndKeepsAZeroInside(long amount, string text) => Assert.Equal(text, SystemUtil.formatMoneyShort(amount));

    [Fact]
    public void timeGoesOnWhenTheMachinesClockIsSetBack()
    {
        long now = SystemUtil.currentTimeMillis() + 1_000_000;
        Assert.Equal([now, now, now + 200, now + 300], new[] { now, now - 5000, now - 4800, now - 4700 }.Select(SystemUtil.steadyTime));
        SystemUtil.reset();
    }

    [Theory]
    [InlineData(0, "", "", "")]
    [InlineData(9, "09", "9s", "9")]
    [InlineData(61, "1m01", "1m", "61")]
    [InlineData(3661, "1h01m", "1h", "3661")]
    [InlineData(7200, "2h", "2h", "7200")]
    [InlineData(90061, "1d01h", "1d", "90061")]
    [InlineData(86400, "1d", "1d", "86400")]
    public void theTimeLeftIsToldInItsTwoLargestUnits(int seconds, string full, string compact, string plain)
    {
        // half a second of reserve for a slow machine
        long end = SystemUtil.currentTimeMillis() + 500;
        Assert.Equal((full, compact, plain), (SystemUtil.formatTimeLeft(end, seconds, false, false),
            SystemUtil.formatTimeLeft(end, seconds, false, true), SystemUtil.formatTimeLeft(end, seconds, true, false)));
    }
}
