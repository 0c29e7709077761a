namespace Quorvane.Tests;

public class SkillTextTests
{
    [Theory]
    [InlineData(3000, "3")]
    [InlineData(1500, "1.5")]
    [InlineData(1250, "1.25")]
    [InlineData(1050, "1.05")]
    [InlineData(1005, "1.0")]
    public void aCooldownReadsAsItsSeconds(int millis, string text) => Assert.Equal(text, new Skill { cooldownMs = millis }.cooldownText());

    [Theory]
    [InlineData(125, "12.5%")]
    [InlineData(120, "12%")]
    [InlineData(1000, "MAX")]
    public void progressIsInTenthsOfAPercent(short progress, string text) => Assert.Equal(text, new Skill { progress = progress }.progressText());
}
