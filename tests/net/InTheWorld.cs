namespace Quorvane.Tests;

/// <summary>Tests that begin on a map, with a server that says what they want.</summary>
[Collection("client")]
public abstract class InTheWorld : IDisposable
{
    protected readonly ClientHost host;
    private protected readonly ServerTalk server;

    protected InTheWorld(ClientHost host)
    {
        this.host = host;
        server = new ServerTalk(host);
        SampleMessages.enter(server);
    }

    public void Dispose()
    {
        server.Dispose();
        GC.SuppressFinalize(this);
    }
}
