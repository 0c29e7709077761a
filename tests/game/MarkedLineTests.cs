namespace Quorvane.Tests;

public class MarkedLineTests
{
    [Theory]
    [InlineData("plain", "plain", -1, 2)]
    [InlineData("|3|red", "red", 3, 2)]
    [InlineData("|8|1|right", "right", 8, 1)]
    [InlineData("|6|2|--", "--", 6, 2)]
    [InlineData("a|3|b", "a|3|b", -1, 2)]
    // what players can write: drawn as it stands
    [InlineData("|x|text", "|x|text", -1, 2)]
    [InlineData("|", "|", -1, 2)]
    [InlineData("||", "||", -1, 2)]
    [InlineData("|5|x|text", "|5|x|text", -1, 2)]
    [InlineData("|99999999999|text", "|99999999999|text", -1, 2)]
    [InlineData("<", "<", -1, 2)]
    [InlineData("<5", "<5", -1, 2)]
    [InlineData("<99999999999>s", "<99999999999>s", -1, 2)]
    public void aLineThatDoesNotParseIsPlainText(string line, string text, int colour, int align)
    {
        var read = MarkedLine.read([line])[0];
        Assert.Equal((text, colour, align, 0, false), (read.text, read.colour, read.align, read.seconds, read.isRule));
    }

    [Fact]
    public void aColourHoldsForTheLinesAfterIt()
    {
        var lines = MarkedLine.read(["before", "|3|1|red", "goes on", "--", "and on", "|9|plain"]);
        Assert.Equal([-1, 3, 3, 3, 3, 9], lines.Select(line => line.colour));
        Assert.Equal([2, 1, 2, 2, 2, 2], lines.Select(line => line.align));
        Assert.True(lines[3].isRule);
    }

    [Fact]
    public void aCountdownKeepsItsCaption()
    {
        var line = MarkedLine.read(["<30>seconds > left"])[0];
        Assert.Equal((30, "seconds > left"), (line.seconds, line.text));
    }
}
