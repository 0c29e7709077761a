namespace Quorvane.Tests;

/// <summary>Tests of a client in talk with a server that says what they want.</summary>
[Collection("client")]
public abstract class InTalk(ClientHost host) : IDisposable
{
    protected readonly ClientHost host = host;
    private protected readonly ServerTalk server = new(host);

    public void Dispose()
    {
        server.Dispose();
        GC.SuppressFinalize(this);
    }
}

/// <summary>The same on a map.</summary>
public abstract class InTheWorld : InTalk
{
    protected InTheWorld(ClientHost host) : base(host) => SampleMessages.enter(server);
}
