using Quorvane.Engine;

namespace Quorvane.Tests;

/// <summary>The forms that a server opens, filled in by keyboard and mouse over the running game.</summary>
[Collection("client")]
public sealed class FormTests(ClientHost host) : IDisposable
{
    ServerTalk server = null!;

    void enter(int width = 1024, int height = 600)
    {
        host.start(width, height);
        server = new ServerTalk(host, isStarted: true);
        SampleMessages.enter(server);
        host.step(2);
        server.requests();
    }

    public void Dispose() => server.Dispose();

    static Bytes ownFields(int count)
    {
        var form = new Bytes().u("Tell us").b(count);
        for (int i = 0; i < count; i++)
            form.u("Question " + i).b(1);
        return form;
    }

    static string message() => GameCanvas.currentDialog == null ? "" : string.Join(' ', GameCanvas.msgDlg.lines);

    static FormScreen form => (FormScreen)GameCanvas.currentScreen!;

    static string sent(int command, Bytes payload) => $"{command} {Convert.ToHexString(payload.toArray())}";

    /// <summary>Tab and q mean something on the game screen, which goes on behind the form.</summary>
    [Fact]
    public void whatIsTypedGoesIntoTheFormAndNowhereElse()
    {
        enter();
        server.says(-125, ownFields(2));
        host.step();
        host.keyDown('q');
        host.type("q");
        host.key(Keys.tab);
        host.key(Keys.enter);
        Assert.Equal(TextTable.enterAllInfo, host.run(message));
        host.key(Keys.enter);
        host.type("Ế");
        Assert.Empty(server.requests());

        // the hero travels on meanwhile
        server.says(-24, SampleMessages.map);
        server.says(-28, SampleMessages.tiles);
        host.step();
        host.type("ch");
        server.requests();

        host.key(Keys.enter);
        Assert.Equal(sent(-125, new Bytes().b(2).u("q").u("Ếch")), server.requests()[0]);
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
        Assert.Null(Char.myCharacter().itemFocus);
    }

    [Fact]
    public void personalDataIsSentWholeAndKeptForOneAccountOnly()
    {
        enter();
        host.run(() => RequestSender.gI().login("first", "", "", 0));
        server.says(42, new Bytes().b(0));
        host.key(Keys.enter);
        Assert.Equal("Vui lòng điền đầy đủ thông tin", host.run(message));
        host.key(Keys.enter);
        for (int i = 0; i < 9; i++)
        {
            host.key(Keys.down);
            host.type("" + i);
        }
        server.requests();
        host.key(Keys.enter);
        Assert.Equal(sent(42, new Bytes().u("1").u("2").u("3").u("4").u("5").u("6").u("7").u("8").u("0")), Assert.Single(server.requests()));

        server.says(42, new Bytes().b(0));
        Assert.Equal("0", form.fields[0].text);
        host.run(() => RequestSender.gI().login("second", "", "", 0));
        server.says(42, new Bytes().b(0));
        Assert.All(form.fields, field => Assert.Equal("", field.text));
    }

    [Fact]
    public void aCardIsSentOnceAndForgotten()
    {
        enter();
        server.says(-28, new Bytes().b(16));
        host.key(Keys.enter);
        Assert.Equal(TextTable.enterSerialNumber, host.run(message));
        host.key(Keys.enter);
        host.type("111");
        host.key(Keys.enter);
        Assert.Equal(TextTable.enterCardCode, host.run(message));
        host.key(Keys.enter);
        foreach (int key in new[] { Keys.down, Keys.down, Keys.up, Keys.up })
            host.key(key);
        host.type("222");
        server.requests();
        host.key(Keys.enter);
        Assert.Equal(sent(-28, new Bytes().b(16).u("111").u("222")), server.requests()[0]);

        server.says(-28, new Bytes().b(16));
        Assert.All(form.fields, field => Assert.Equal("", field.text));
        host.key(Keys.f1);
        Assert.IsType<GameScreen>(GameCanvas.currentScreen);
    }

    /// <summary>However low the window and long the form, each field can be reached, by keys and by one tap after another.</summary>
    [Theory]
    [InlineData(1024, 600, -125, 12)]
    [InlineData(720, 320, -125, 3)]
    [InlineData(720, 320, -125, 12)]
    [InlineData(720, 320, 42, 9)]
    [InlineData(720, 320, -28, 2)]
    public void everyFieldCanBeSeenAndFilled(int width, int height, int command, int count)
    {
        enter(width, height);
        server.says(command, command switch { -125 => ownFields(count), 42 => new Bytes().b(0), _ => new Bytes().b(16) });
        host.step();
        for (int i = 0; i < count; i++)
        {
            TextField field = form.fields[i];
            if (field.y < 0)
                host.key(Keys.tab);
            Assert.InRange(field.y, 1, form.center!.x < form.formX + form.formWidth ? form.center.y - field.height : GameCanvas.screenHeight - field.height);
            host.tap(field.x + 5, field.y + 5);
            host.type("" + i);
        }
        Assert.Equal(Enumerable.Range(0, count).Select(i => "" + i), form.fields.Select(field => field.text));
    }
}
