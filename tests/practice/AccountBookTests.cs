using System.Text;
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
        Assert.NotNull(book.register("Me@hill.example", "Abc-1@x", guest.name));
        Assert.Null(book.register("me@hill.example ", "other", ""));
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
    }

    [Fact]
    public void aDamagedFileIsPutAsideAndNotWrittenOver()
    {
        File.WriteAllText(file, "[{\"name\": \"me@hill");
        using (AccountBook book = open())
        {
            book.addGuest();
            book.save();
        }
        Assert.Contains("can't be read", log.ToString());
        Assert.Equal("[{\"name\": \"me@hill", File.ReadAllText(Directory.GetFiles(folder, "*.damaged*").Single()));
        File.Delete(Directory.GetFiles(folder, "*.damaged*").Single());
        string kept = File.ReadAllText(file);
        File.WriteAllText(file, "");
        using (AccountBook book = open())
            book.save();
        Assert.Equal(kept, File.ReadAllText(file)); // the copy from before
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
    public void whatIsNoLongerKnownKeepsNobodyOut()
    {
        File.WriteAllText(file, """[null, {"name": "me", "character": {"name": "La Non", "map": 999, "bag": [{"item": 9999, "quantity": 1}, {"item": 24, "quantity": 3}]}}, {"name": "me"}]""");
        using AccountBook book = open();
        Character character = book.characters.Single();
        Assert.Equal((Practice.Maps.Village, null, 3, 30), (character.map, character.bag[0], character.bag[1]!.quantity, character.bag.Length));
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
            stays.hears(-6);
            Assert.Contains("can't save", Encoding.UTF8.GetString(stays.hears(-25)));
            Directory.Delete(inTheWay);
            new SocketPlayer(server, port, "Comes").Dispose();
            Assert.Empty(server.log.faults);
        }
        using AccountBook book = open();
        Assert.Equal(["Comes", "Leaves", "Stays"], book.characters.Select(character => character.name).Order());
    }
}
