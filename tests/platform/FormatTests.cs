namespace Quorvane.Tests;

[Collection("client")]
public class FormatTests
{
    [Theory]
    [InlineData(0, "0")]
    [InlineData(-5, "-5")]
    [InlineData(-1000, "")]
    [InlineData(1005, "1.005")]
    [InlineData(1_000_000, "1.000.000")]
    [InlineData(1_234_567_890_123, "1.234.567.890.123")]
    public void thousandsAreGrouped(long amount, string text) => Assert.Equal(text, FormatUtil.formatThousands(amount));

    [Theory]
    [InlineData(9999, "9999", "9999")]
    [InlineData(10_000, "10k", "10000")]
    [InlineData(12_345, "12,34k", "12345")]
    [InlineData(12_300, "12,3k", "12300")]
    [InlineData(12_050, "12,05k", "12050")]
    [InlineData(999_999, "999,99k", "999999")]
    [InlineData(1_099_999, "1,09m", "1m")]
    [InlineData(1_250_000, "1,25m", "1,2m")]
    [InlineData(999_999_999, "999,99m", "999,9m")]
    [InlineData(2_345_678_901, "2,34b", "2,3b")]
    [InlineData(2_009_999_999, "2b", "2b")]
    public void amountsAreCutAndNeverRounded(long amount, string text, string coarse)
    {
        (TextTable.millionShort, TextTable.billionShort) = ("m", "b");
        Assert.Equal(text, GameUtil.formatMoney(amount));
        Assert.Equal(coarse, GameUtil.formatMoneyCoarse(amount));
        TextTable.reset();
    }

    [Theory]
    [InlineData(0, "00:00", "1ph")]
    [InlineData(60, "00:60", "1ph")]
    [InlineData(61, "01:01", "1ph")]
    [InlineData(3659, "60:59", "60ph")]
    [InlineData(3660, "1h1'", "1h1'")]
    [InlineData(89_999, "24h59'", "24h59'")]
    [InlineData(90_000, "1d1h", "1d1h")]
    public void timesChangeTheirFormAtTheirLimits(int seconds, string duration, string minutes)
    {
        Assert.Equal(duration, FormatUtil.formatDuration(seconds));
        Assert.Equal(minutes, FormatUtil.formatMinutes(seconds));
    }

    [Fact]
    public void datesAreInTheirOwnTimeZones()
    {
        Assert.Equal("7h0m", FormatUtil.formatClock(0));
        Assert.Equal("1/1/1970 0h", FormatUtil.formatDateHour(0));
    }
}
