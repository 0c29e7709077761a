namespace Quorvane.Tests;

[Collection("client")]
public sealed class QuickButtonTests(ClientHost host) : IDisposable
{
    readonly ServerTalk server = new(host);

    public void Dispose() => server.Dispose();

    /// <summary>The buttons stand round this point; the zone list is asked for by the first of the lower row.</summary>
    [Theory]
    [InlineData(true, false, "")]
    [InlineData(false, false, "29")]
    [InlineData(false, true, "")] // something lies over them
    public void onlyAPhoneHasQuickButtons(bool isPC, bool isCovered, string expected)
    {
        host.run(() =>
        {
            SmallWorld.map(60, ".", ".", ".", "=");
            Main.isPC = isPC;
            (GameScreen.quickButtonAnchorX, GameScreen.quickButtonAnchorY) = (400, 200);
            if (isCovered)
                GameCanvas.startOKDlg("?");
        });
        host.run(() =>
        {
            GameMidlet.gameCanvas.pointerPressed(360, 215);
            GameMidlet.gameCanvas.pointerReleased(360, 215);
            QuickButtonBar.updateTouch();
        });
        Assert.Equal(expected, string.Join('|', server.requests()));
    }
}
