namespace Quorvane.Tests;

public class StartOptionsTests
{
    [Theory]
    [InlineData("--server A:host:14445:1,B:other:80:0", "A:host:14445:1,B:other:80:0,1,0")]
    [InlineData("--server A:host:65535:2", "A:host:65535:2,2,0")]
    public void aGivenServerListTakesTheLanguageOfItsFirstEntry(string arguments, string list) =>
        Assert.Equal(list, StartOptions.parse(arguments.Split(' ')).serverList);

    [Theory]
    [InlineData("--server A:host:70000:0")]
    [InlineData("--server A:host:14445")]
    [InlineData("--server A:host:14445:3")]
    [InlineData("--server A:host:14445:0,")]
    [InlineData("--window 1024")]
    [InlineData("--window 10x10")]
    [InlineData("--data")]
    [InlineData("--fullscreen")]
    public void aWrongOptionIsRefused(string arguments) =>
        Assert.Throws<ArgumentException>(() => StartOptions.parse(arguments.Split(' ')));
}
