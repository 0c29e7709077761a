namespace Quorvane.Tests;

public class SmokeTests
{
    [Fact]
    public void theTestRunnerRuns() => Assert.True(true);
}
