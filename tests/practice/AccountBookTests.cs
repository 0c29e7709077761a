using System.Text;
using System.Text.RegularExpressions;
using Quorvane.Practice;

namespace Quorvane.Tests;

public sealed class AccountBookTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("quorvane-accounts").FullName;
    readonly StringWriter log = new();

    string file => Path.Combine(folder, "accounts.json");

    public void Dispose() => Directory.Delete(folder, true);

    AccountBook open() => new(folder, new ServerLog(log));

    [Fact]
    public void aGuestWhoRegistersKeepsTheCharacterAndFindsItTheNextDay()
    {
        using AccountBook book = open();
        Account guest = book.addGuest();
        guest.character = Character.create(1, "La Non", 1, 9);
        guest.character.gold = 777;
        Assert.NotNull(book.register("Me@hill.example", Secret.of("Abc-1@x"), guest.name));
        Assert.Null(book.register("me@hill.example ", Secret.of("other"), ""));
        Assert.DoesNotContain("Abc-1@x", File.ReadAllText(file));
        Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(file) == (UnixFileMode.UserRead | UnixFileMode.UserWrite));

        Assert.Throws<IOException>(open); // two servers would undo each other's accounts
        book.Dispose();
        using AccountBook nextDay = open();
        Account account = nextDay.find("ME@hill.example")!;
        Assert.True(account.hasPassword("Abc-1@x"));
        Assert.False(account.hasPassword("abc-1@x"));
        Assert.Equal(("La Non", 777, 5), (account.character!.name, account.character.gold, account.character.bag[0]!.quantity));
        Assert.Null(nextDay.find(guest.name));
        Assert.Same(account, nextDay.findAsGuest(guest.name)); // whose client may never have heard of the account
    }

    [Fact]
    public void aDamagedFileIsPutAsideAndNotWrittenOver()
    {
        File.WriteAllText(file, "[{\"name\": \"me@hill");
        using (AccountBook book = open())
            book.addGuest();
        Assert.Contains("can't be read", log.ToString());
        Assert.Equal("[{\"name\": \"me@hill", File.ReadAllText(Directory.GetFiles(folder, "*.damaged*").Single()));
    }

    /// <summary>A name that isn't known counts as damage, too, or its value would be lost.</summary>
    [Theory]
    [InlineData("^.*$", "")]
    [InlineData("\"character\"", "\"charaSter\"")]
    public void aDamagedFileCostsNothingWhileTheOneBeforeIsWhole(string part, string damaged)
    {
        using (AccountBook book = open())
        {
            book.addGuest();
            book.save();
        }
        string kept = File.ReadAllText(file);
        File.WriteAllText(file, Regex.Replace(kept, part, damaged, RegexOptions.Singleline));
        using (AccountBook book = open())
            book.save();
        Assert.Equal(kept, File.ReadAllText(file));
        Assert.Contains("accounts.json.before", log.ToString());
    }

    [Fact]
    public void whoComesAfterAllAccountsAreLostInheritsNoClan()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var founder = new SocketPlayer(server, port, "Founder");
            lock (server.sync)
                server.clans.all.Add(new Clan { id = 99, name = "Kites", members = [new() { id = founder.id, role = ClanMember.Leader }] });
        }
        foreach (string saved in Directory.GetFiles(folder, "accounts.json*"))
            File.WriteAllText(saved, "");
        (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var newcomer = new SocketPlayer(server, port, "Newcomer");
            Assert.Equal(99, server.clans.all.Last().id);
            Assert.Null(server.clans.of(newcomer.id));
        }
    }

    [Fact]
    public void aPowerCutCostsTheLastSecondsAlone()
    {
        const int seconds = 11;
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Walker");
            player.ask(p => (p.x, p.character.gold) = (333, 777));
            server.world.clock = () => Environment.TickCount64 + seconds * 1000;
            Assert.True(SpinWait.SpinUntil(() => File.ReadAllText(file) is var saved && saved.Contains("\"x\": 333") && saved.Contains("\"gold\": 777"), 20_000));
        }
    }

    /// <summary>As the console does when its terminal has been closed.</summary>
    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException();
    }

    [Fact]
    public void aClosedTerminalCostsNothingOfWhatWasPlayed()
    {
        var (server, port) = SocketPlayer.openServer(folder, new ClosedTerminal());
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Walker");
            player.ask(p => p.x = 333);
        }
        using AccountBook nextDay = open();
        Assert.Equal(333, nextDay.characters.Single().x);
    }

    [Fact]
    public void whoCannotBeSavedIsNotRegistered()
    {
        using AccountBook book = open();
        Account guest = book.addGuest();
        string inTheWay = Directory.CreateDirectory(file + "~").FullName;
        Assert.Null(book.register("me", Secret.of("secret"), guest.name));
        Directory.Delete(inTheWay);
        Assert.Same(guest, book.find(guest.name));
        Assert.Same(guest.character, book.register("me", Secret.of("secret"), guest.name)!.character);
    }

    [Fact]
    public void aClockThatIsSetBackCostsNoBeansAndNoBuyers()
    {
        DateTime tomorrow = DateTime.UtcNow.AddDays(1);
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var gardener = new SocketPlayer(server, port, "Gardener");
            gardener.ask(p => (p.character.beans, p.character.beansAt) = (2, tomorrow));
            gardener.says(22, new Bytes().b(Creatures.BeanTree, 0, 0));
            gardener.hears(-34, 2);
            Assert.Equal((0, 5 + 2), gardener.ask(p => (p.character.beans, p.character.bag[0]!.quantity)));
        }
        var seller = new Character { offers = [new(1000, new(Items.Bean, 1), Practice.Money.Gold, 1, tomorrow)] };
        Assert.True(Market.sellToInhabitants(seller));
    }

    [Fact]
    public void whereNoFolderCanBeMadeTheGameIsOnlyInMemory()
    {
        File.WriteAllText(file, "");
        using var book = new AccountBook(Path.Combine(file, "below"), new ServerLog(log));
        Assert.NotNull(book.find(book.addGuest().name));
        Assert.True(book.isRefused);
    }

    [Fact]
    public void whatIsNoLongerKnownOrLessThanNoneKeepsNobodyOut()
    {
        File.WriteAllText(file, """[null, {"name": "me", "character": {"name": "La Non", "map": 999, "gold": -9, "bag": [{"item": 9999, "quantity": 1}, {"item": 24, "quantity": 3}, {"item": 24, "quantity": -411}]}}, {"name": "me"}]""");
        using AccountBook book = open();
        Character character = book.characters.Single();
        Assert.Equal((Practice.Maps.Village, 0, null, 3, null, 30), (character.map, character.gold, character.bag[0], character.bag[1]!.quantity, character.bag[2], character.bag.Length));
    }

    /// <summary>Whoever goes back to an earlier version brings things, skills and errands that it never had.</summary>
    [Fact]
    public void whatALaterVersionHasSavedKeepsNobodyOutAndNoMarketClosed()
    {
        File.WriteAllText(file, """
            [{"name": "guest-later", "character": {"id": 1000, "name": "La Non", "errand": 999, "special": {"kind": 99, "value": 5}, "riddles": 7,
              "disciple": {"name": "pupil", "worn": [{"item": 9999, "quantity": 1}]},
              "gifts": [{"stack": {"item": 9999, "quantity": 1}, "line": {}}, {"stack": {"item": 24, "quantity": 3}, "line": {}}],
              "offers": [{"id": 1, "stack": {"item": 9999, "quantity": 1}, "price": 5}, {"id": 2, "stack": {"item": 24, "quantity": 4}, "price": 5}]}}]
            """);
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            server.readyName = "La Non";
            using var player = new SocketPlayer(server, port);
            player.says(-29, new Bytes().b(0).raw(player.hears(-101)).u("").u("").b(1));
            player.hears(-28, 4);
            player.says(-28, new Bytes().b(13, 0));
            player.hears(-24);
            Character c = server.accounts.characters.Single();
            Assert.Equal((3, 4), (c.gifts.Single().stack.quantity, c.offers.Single().stack.quantity));
            Assert.Empty(server.log.faults);
        }
    }

    [Fact]
    public void aDiskThatRefusesStopsNobodysGame()
    {
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var stays = new SocketPlayer(server, port, "Stays");
            var leaves = new SocketPlayer(server, port, "Leaves");
            string inTheWay = Directory.CreateDirectory(file + "~").FullName;
            leaves.Dispose();
            Assert.Contains("can't save", Encoding.UTF8.GetString(stays.hears(-25)));
            stays.hears(-6);
            Directory.Delete(inTheWay);
            new SocketPlayer(server, port, "Comes").Dispose();
            Assert.Empty(server.log.faults);
        }
        using AccountBook book = open();
        Assert.Equal(["Comes", "Leaves", "Stays"], book.characters.Select(character => character.name).Order());
    }

    /// <summary>As when a backup reads the old file just then.</summary>
    [Fact]
    public async Task aDiskThatRefusesForAMomentCostsNothingOfTheLastSteps()
    {
        Task leaves;
        var (server, port) = SocketPlayer.openServer(folder);
        using (server)
        {
            using var player = new SocketPlayer(server, port, "Walker");
            player.ask(p => p.x = 333);
            string inTheWay = Directory.CreateDirectory(file + "~").FullName;
            leaves = Task.Delay(500, TestContext.Current.CancellationToken).ContinueWith(_ => Directory.Delete(inTheWay), TaskScheduler.Default);
        }
        await leaves;
        using AccountBook nextDay = open();
        Assert.Equal(333, nextDay.characters.Single().x);
    }
}
