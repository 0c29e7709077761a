namespace Quorvane.Tests;

public class HandOffTests
{
    [Fact]
    public async Task aLateAnswerNeverReachesTheNextOneWhoAsks()
    {
        var handOff = new HandOff();
        Assert.Equal(HandOffOutcome.TimedOut, handOff.ask("first", () => "first", out string? late, 10, withdraw: true));
        Assert.Null(late);

        // withdrawn, so the place is free at once
        string? answer = null;
        Task<HandOffOutcome> second = Task.Run(() => handOff.ask("second", () => "second", out answer, 2000), TestContext.Current.CancellationToken);
        while (!second.IsCompleted)
            handOff.serve();
        Assert.Equal(HandOffOutcome.Done, await second);
        Assert.Equal("second", answer);
    }

    [Fact]
    public void aPostedRequestIsStillServedAfterItsTimeOutAndHoldsThePlaceUntilThen()
    {
        var handOff = new HandOff();
        int done = 0;
        Assert.Equal(HandOffOutcome.TimedOut, handOff.ask("save", () => ++done, out _, 10));
        Assert.Equal(HandOffOutcome.Busy, handOff.ask("other", () => 0, out _, 10));
        Assert.Equal("save", handOff.pendingName);

        handOff.serve();
        handOff.serve();
        Assert.Equal(1, done);
        Assert.Equal("", handOff.pendingName);
    }
}
