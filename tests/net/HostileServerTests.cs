namespace Quorvane.Tests;

/// <summary>A server that sends nonsense: the client goes on, keeps its memory and its folder, and says each thing once.</summary>
public sealed class HostileServerTests(ClientHost host) : InTheWorld(host)
{
    readonly Attacker attacker = new(seed: 20_240_607);

    int anyCommand() => attacker.next(256) - 128;

    void expectAWorkingClient()
    {
        server.says(-82, new Bytes().b(1, 1).i(TileMap.GROUND).b(1, 1));
        host.run(() => GameCanvas.endDlg());
        SampleMessages.enter(server);
        host.step(5);
        host.paint();
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
        Assert.Equal((100, 300), (Char.myCharacter().hp, Char.myCharacter().cx));
        Assert.False(Char.awaitingMap || GameCanvas.isScreenFrozen);
        host.run(() => RequestSender.gI().chat("Hello"));
        Assert.Contains("44 000548656C6C6F", server.requests());
    }

    [Fact]
    public void randomMessagesOfEveryCommandAreBorne()
    {
        long before = GC.GetTotalMemory(true);
        for (int i = 0; i < 20_000; i++)
        {
            server.says(anyCommand(), attacker.noise(attacker.next(i % 10 == 0 ? 400 : 30)));
            if (i % 500 == 0)
                host.step();
        }
        expectAWorkingClient();
        Assert.InRange(GC.GetTotalMemory(true) - before, long.MinValue, 60_000_000);
        Assert.InRange(server.faults.Length, 1, 500);
    }

    [Fact]
    public void nonsenseThroughTheSocketIsBorneToo()
    {
        for (int i = 0; i < 300; i++)
        {
            int command = anyCommand();
            if (command is not (-27 or -88 or 48)) // a new key, and ways out of the game
                server.sends(command, attacker.noise(attacker.next(60)));
        }
        server.sends(-97, [0, 0, 0, 77]);
        Assert.True(host.waitUntil(() => Char.myCharacter().activePoint == 77));
        expectAWorkingClient();
    }
}
