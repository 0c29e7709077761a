using Quorvane.Practice;

namespace Quorvane.Tests;

[Collection("client")]
public sealed class BoutTests : IDisposable
{
    const int Ask = 0, Challenge = 3;

    readonly PracticePlayer player;

    public BoutTests(ClientHost host)
    {
        player = new(host);
        player.enterAs();
    }

    public void Dispose() => player.Dispose();

    /// <summary>Both sides may strike until one is down to the last drop; then all is as before.</summary>
    [Fact]
    public void aChallengeEndsBeforeAnybodyFalls()
    {
        Inhabitant neighbour = player.ask(p => p.zone.figures.OfType<Inhabitant>().First());
        player.onServer(p =>
        {
            Assert.False(neighbour.canBeStruckBy(p));
            p.goTo(p.zone, neighbour.x, neighbour.y);
        });
        player.untilServer(p => p.isPresent, "the player beside the neighbour");

        player.host.run(() => RequestSender.gI().duelAction(Ask, Challenge, neighbour.id));
        player.until(() => Char.myCharacter().typePk == Challenge && GameScreen.findChar(neighbour.id)?.typePk == Challenge && !WaitBox.isWaiting, "a fight that both agreed to");
        player.until(() => Char.myCharacter().charFocus?.charId == neighbour.id, "the neighbour chosen for the next blow");
        player.onServer(p =>
        {
            neighbour.hp = 2;
            p.strike([neighbour]);
            Assert.Equal(1, neighbour.hp);
        });
        player.until(() => Char.myCharacter().typePk == 0 && GameScreen.findChar(neighbour.id)?.typePk == 0, "peace");
        player.until(() => Char.myCharacter().charFocus == null, "nobody whose list the next Enter would open");
        Assert.Equal(neighbour.maxHp, player.ask(_ => neighbour.hp));
        Assert.Empty(player.faults);
    }

    /// <summary>Only a yes begins it; when one leaves the game, nobody has lost anything.</summary>
    [Fact]
    public void anotherPlayerIsAskedFirst()
    {
        using var other = new SocketPlayer(player.server, player.door.port, "Dong Hanh");
        int id = player.ask(p => p.id);
        player.until(() => GameScreen.findChar(other.id) != null, "the other on the map");
        player.onServer(p => p.goTo(p.zone, other.ask(o => o.x), other.ask(o => o.y)));
        player.until(() => !Char.awaitingMap && GameScreen.findChar(other.id) != null, "the other again");
        player.untilServer(p => p.isPresent, "the player beside the other");

        other.says(-59, new Bytes().b(Ask, Challenge).i(id));
        player.until(() => GameScreen.getInstance().inviteDialog != null, "a question");
        Assert.Null(player.ask(p => p.bout));
        player.host.key('y');
        player.until(() => Char.myCharacter().typePk == Challenge && GameScreen.findChar(other.id)?.typePk == Challenge && Char.myCharacter().charFocus?.charId == other.id, "a bout");
        other.says(-60, new Bytes().i(id).b(1));
        player.until(() => Char.myCharacter().hp < Char.myCharacter().hpMax, "a blow");

        other.Dispose();
        player.until(() => Char.myCharacter().typePk == 0 && Char.myCharacter().hp == Char.myCharacter().hpMax, "peace");
        Assert.Empty(player.faults);
    }

    /// <summary>The client pays for each blow before the server has said anything.</summary>
    [Fact]
    public void enemyFlagsBeginABoutAndABlowInVainCostsNothing()
    {
        const int none = 0, lake = 1, red = 2, alone = 8;
        using var other = new SocketPlayer(player.server, player.door.port, "Dong Hanh");
        player.until(() => GameScreen.findChar(other.id) != null, "the other on the map");
        foreach (var (own, others, isBusy, fight) in new[]
        {
            (red, lake, false, true), (red, alone, false, true), (alone, alone, false, true),
            (red, red, false, false), (none, alone, false, false), (red, lake, true, false),
        })
        {
            other.ask(o => (o.character.flag, o.deal) = (others, isBusy ? new Deal(o, o.zone.figures.OfType<Inhabitant>().First()) : null));
            player.onServer(p => (p.character.flag, p.mp) = (own, p.maxMp));
            player.host.run(() =>
            {
                var targets = new ObjectList<Char>();
                targets.addElement(GameScreen.findChar(other.id)!);
                Char.myCharacter().mp = 0;
                RequestSender.gI().sendPlayerAttack(new(), targets, kind: 2);
            });
            if (fight)
                player.untilServer(p => p.bout != null && other.ask(o => o.bout == p.bout), $"a bout of {own} and {others}");
            player.onServer(p => p.bout?.end(null));
            player.until(() => Char.myCharacter().typePk == 0 && Char.myCharacter().mp == player.ask(p => p.mp), "the KI that is left");
            Assert.True(fight || player.ask(p => p.mp == p.maxMp), $"{own} has paid for a blow at {others}");
        }
        Assert.Empty(player.faults);
    }
}
