namespace Quorvane.Tests;

[Collection("client")]
public sealed class LostGuestTests(ClientHost host)
{
    /// <summary>It would hear the name of a guest whose own server isn't listed any more, which is all that it takes to play the hero.</summary>
    [Fact]
    public void aStrangersListTakesNoGuestThatWaitsForItsServer()
    {
        host.start();
        string?[] guests = host.run(() =>
        {
            ServerListScreen.parseServerList("Old:127.0.0.2:1:1,Home:127.0.0.1:1:1,1,0");
            RecordStore.saveString("userAo0", "guest7");
            ServerListScreen.parseServerList("Home:127.0.0.1:1:1,1,0");
            GuestRecords.follow([new("Home", "127.0.0.1", 1, 1), new("Old", "127.0.0.9", 1, 1)], knowsMoves: false);
            return new[] { RecordStore.loadString("userAo1"), RecordStore.loadString("userAo2") };
        });
        Assert.Equal(["", "guest7"], guests);
    }
}
