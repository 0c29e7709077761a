using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>The album of cards, turned by keys and mouse.</summary>
public sealed class RadarTests : InTheWorld
{
    public RadarTests(ClientHost host) : base(host)
    {
        host.run(() => GameScreen.itemOptionTemplates = [.. Enumerable.Range(0, 4).Select(i => new ItemOptionTemplate { id = i, name = "option" + i })]);
        host.step(2);
        server.requests();
    }

    static RadarScreen album => RadarScreen.gI();
    static RadarCard card(int index) => RadarScreen.allCards.elementAt(index)!;

    /// <summary>Each with options for levels 0, 1 and 3; nothing is there for level 2.</summary>
    static Bytes cards(int count, int level = 1, int used = 0)
    {
        var list = new Bytes().b(0).s(count);
        for (int i = 0; i < count; i++)
            list.s(100 + i, 5).b(i % 7, 2, 10, 0).s(0).u("card" + i).u("title").b(level, used).b(3).b(0).s(1).b(0).b(1).s(1).b(1).b(2).s(1).b(3);
        return list;
    }

    (int page, int cell) place() => host.run(() => (album.page, album.selectedSlot));

    [Fact]
    public void theArrowsLeadThroughAllPagesAndStopAtTheEnds()
    {
        server.says(127, cards(11));
        Assert.Equal((1, 2), place());
        for (int i = 0; i < 3; i++)
            host.key(Keys.right);
        Assert.Equal((2, 0), place());
        for (int i = 0; i < 20; i++)
            host.key(Keys.right);
        Assert.Equal((3, 4), place());
        Assert.Null(album.selectedCard);
        for (int i = 0; i < 20; i++)
            host.key(Keys.left);
        Assert.Equal((1, 0), place());
        Assert.Equal("card0", album.selectedCard!.name);
    }

    /// <summary>The tick appears when the server agrees, and only then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void aCardIsPutOnAndFoundAmongThoseInUse(bool byMouse)
    {
        server.says(127, cards(7));
        host.step();
        press(1, Keys.enter);
        Assert.Equal(["127 010066"], server.requests());
        Assert.Equal(0, card(2).used);
        server.says(127, new Bytes().b(1).s(102).b(1));
        press(0, Keys.f1);
        host.step();
        Assert.Equal("card2", album.selectedCard!.name);
        press(2, Keys.f1 + 1);
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
        Assert.Empty(server.requests()); // the map was on the screen all the time

        void press(int button, int key)
        {
            var (x, y) = host.run(() => RadarScreen.layout.buttons[button]);
            if (byMouse)
                host.tap(x + 8, y + 8);
            else
                host.key(key);
        }
    }

    /// <summary>Green is what counts: level 0 for every owner, the rest for whoever uses the card and has the level.</summary>
    [Theory]
    [InlineData(0, 0, "option0 red, option1 red")]
    [InlineData(1, 0, "option0 green, option1 red")]
    [InlineData(1, 1, "option0 green, option1 green")]
    public void theCardTellsWhichPowersCount(int level, int used, string told)
    {
        server.says(127, cards(1, level, used));
        var lines = host.run(() => MarkedLine.read(card(0).info.lines));
        Assert.Equal(told, string.Join(", ", lines.Where(line => line.text.StartsWith("option")).Select(line => line.text + (line.colour == 1 ? " green" : " red"))));
    }

    [Fact]
    public void theNextAccountAndABrokenListLeaveNoTrace()
    {
        server.says(127, cards(3));
        server.says(127, cards(9).toArray()[..40]);
        Assert.Equal((3, 3), host.run(() => (RadarScreen.allCards.size(), RadarScreen.ownedCount)));
        server.says(-30, SampleMessages.ownCharacter);
        host.step();
        Assert.Equal((0, 0, null), host.run(() => (RadarScreen.allCards.size(), RadarScreen.ownedCount, album.selectedCard)));
    }

    /// <summary>The album hides the game's own buttons, and the confirmation that the old map is still shown.</summary>
    [Fact]
    public void aMapThatArrivesMeanwhileIsConfirmed()
    {
        server.says(127, cards(3));
        server.requests();
        server.says(-24, SampleMessages.map);
        server.says(-28, SampleMessages.tiles);
        Assert.Contains("-39", server.requests());
        Assert.IsType<RadarScreen>(GameCanvas.currentScreen);
    }
}
