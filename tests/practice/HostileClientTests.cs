using System.Buffers.Binary;
using System.Net.Sockets;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>Four clients that ask for nonsense at once: the practice server's world lives on for everybody.</summary>
public sealed class HostileClientTests : IDisposable
{
    const int DeleteCharacter = 69, LastPicture = 2020;

    readonly string folder = Directory.CreateTempSubdirectory("quorvane-hostile").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public async Task theWorldBearsFourOfThem()
    {
        var log = new Transcript();
        var (server, port) = SocketPlayer.openServer(folder, log);
        using (server)
        {
            await Task.WhenAll(Enumerable.Range(1, 4).Select(i => Task.Run(() => attack(server, port, i), TestContext.Current.CancellationToken)));
            using var guest = new SocketPlayer(server, port, "Late guest");
            guest.until(player => player.isPresent);
            Assert.DoesNotMatch("FAULT: (?!request )", log.ToString());
            lock (server.sync)
                foreach (Character character in server.accounts.characters)
                {
                    Assert.True(character is { gold: >= 0, gems: >= 0, rubies: >= 0, potential: >= 0 }, $"debts of {character.name}");
                    Assert.DoesNotContain(character.bag.Concat(character.box).Concat(character.worn), stack => stack is { quantity: <= 0 });
                }
        }
        using var nextDay = new AccountBook(folder, new ServerLog(TextWriter.Null));
        Assert.Equal(5, nextDay.characters.Count());
    }

    [Fact]
    public void nobodyIsInTheWorldTwice()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var guest = new SocketPlayer(server, port, "Alone");
            using var twin = new SocketPlayer(server, port);
            string account;
            lock (server.sync)
                account = server.accounts.findGuest("Alone")!.name;
            twin.says(-29, new Bytes().b(1).u("me").u("secret").u(account).u(""));
            twin.says(-29, new Bytes().b(0).u("me").u("secret").u("").b(0));
            twin.says(-28, new Bytes().b(13, 0));
            twin.hears(-26);
            twin.says(-29, new Bytes().b(0).u("me").u("").u("").b(1)); // as a guest, who needs no password
            twin.hears(-26);
            Assert.Equal("Alone", guest.ask(player => player.name));
        }
    }

    /// <summary>The wheel keeper hears everybody, from everywhere: she took a fallen hero into her hall, who stood there as a ghost.</summary>
    [Fact]
    public void nobodyTalksTheirWayOutOfAFall()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Fallen");
            player.says(33, new Bytes().s(Creatures.WheelKeeper));
            player.hears(32);
            player.ask(p =>
            {
                CombineRequests.choices[0].answer(p);
                return p.hp = 0;
            });
            foreach (var (command, request) in new[] { (32, new Bytes().s(Creatures.WheelKeeper).b(0)), (-127, new Bytes().b(0)), (-81, new Bytes().b(1, 0)) })
            {
                player.says(command, request);
                player.hears(-26); // or the client would wait on
            }
            Assert.Equal(Practice.Maps.Village, player.ask(p => p.zone.map.id));
        }
    }

    [Theory]
    [InlineData("Nаng Som")] // with a Cyrillic letter
    [InlineData("nang  som ")]
    [InlineData("Minh Kh\u0065\u0302")] // an inhabitant, typed in pieces
    public void nobodyCanLookLikeSomebodyElse(string name)
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var first = new SocketPlayer(server, port, "Nang Som");
            using var twin = new SocketPlayer(server, port);
            twin.says(-101, new Bytes().u("").b(1));
            twin.says(-29, new Bytes().b(0).raw(twin.hears(-101)).u("").u("").b(1));
            twin.hears(-28, 4);
            twin.says(-28, new Bytes().b(2).u(name).b(0, Ranks.heads[0][0]));
            twin.hears(-26);
            Assert.Single(server.accounts.characters);
        }
    }

    [Fact]
    public void aNewLoginDoesNotEndThePauseAfterAWrongCode()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            var thief = new SocketPlayer(server, port, "Guesser");
            string account;
            lock (server.sync)
                account = server.accounts.findGuest("Guesser")!.name;
            long now = thief.ask(p => p.zone.now);
            server.world.clock = () => now; // the pause lasts
            thief.ask(p => p.character.lockCode = Secret.of("000002"));
            thief.says(-104, new Bytes().i(1));
            thief.hears(-26);
            thief.Dispose();
            using var again = new SocketPlayer(server, port);
            while (isPlaying())
                Thread.Sleep(3);
            again.says(-29, new Bytes().b(0).u(account).u("").u("").b(1));
            again.hears(-28, 4);
            again.says(-28, new Bytes().b(13, 0));
            again.hears(-24);
            again.says(-104, new Bytes().i(2));
            again.hears(-26);
            Assert.NotNull(again.ask(p => p.character.lockCode, "Guesser"));

            bool isPlaying()
            {
                lock (server.sync)
                    return server.world.players.Any();
            }
        }
    }

    [Fact]
    public void aClanObeysOnlyWhoMayGiveOrders()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var leader = new SocketPlayer(server, port, "Leader");
            using var deputy = new SocketPlayer(server, port, "Deputy");
            using var stranger = new SocketPlayer(server, port, "Stranger");
            var clan = new Clan { id = 99, name = "Kites", members = [new() { id = leader.id, role = ClanMember.Leader }, new() { id = deputy.id, role = ClanMember.Deputy }] };
            lock (server.sync)
                server.clans.all.Add(clan);

            stranger.says(-57, new Bytes().b(1).i(clan.id, leader.id));
            stranger.says(-47, new Bytes().u("")); // its answer comes after all that
            stranger.hears(-47);
            deputy.says(-56, new Bytes().i(leader.id).b(ClanMember.Deputy));
            deputy.says(-47, new Bytes().u(""));
            deputy.hears(-47);
            Assert.Equal([(leader.id, ClanMember.Leader), (deputy.id, ClanMember.Deputy)], clan.members.Select(member => (member.id, member.role)));

            deputy.says(-57, new Bytes().b(0).i(stranger.id));
            stranger.hears(-57);
            stranger.says(-57, new Bytes().b(1).i(clan.id, deputy.id));
            stranger.until(player => clan.find(player.id) != null);
        }
    }

    [Fact]
    public void strangersWhoSayNothingFindNoRoom()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Patient");
            TcpClient[] strangers = [.. Enumerable.Range(0, 150).Select(_ => new TcpClient("127.0.0.1", port) { ReceiveTimeout = 5000 })]; // shorter than the server's own patience
            using var late = new SocketPlayer(server, port, "Latecomer");
            Assert.Equal(0, strangers[0].GetStream().Read(new byte[1])); // hung up on
            Array.ForEach(strangers, stranger => stranger.Dispose());
            player.says(-47, new Bytes().u(""));
            player.hears(-47);
        }
    }

    /// <summary>Small numbers for the most part: they name things that are there.</summary>
    static void attack(PracticeServer server, int port, int seed)
    {
        var attacker = new Attacker(seed);
        using var player = new SocketPlayer(server, port, "Hostile " + seed);
        for (int i = 0; i < 10_000; i++)
        {
            int command = attacker.next(256) - 128;
            byte[] payload = attacker.noise(attacker.next(12));
            for (int at = 0; at < payload.Length; at++)
                if (attacker.next(8) != 0)
                    payload[at] %= 6;
            if (command != DeleteCharacter)
                player.says(command, new Bytes().raw(payload));
        }
        // the last answer comes when all is served
        player.says(-67, new Bytes().i(LastPicture));
        while (BinaryPrimitives.ReadInt32BigEndian(player.hears(-67)) != LastPicture) { }
    }
}
