namespace Quorvane.Game;

/// <summary>The settings of this machine: what glows, what sounds, how large the window is.</summary>
public sealed class SettingsList : ButtonList
{
    const int ChangeSize = 170391;

    static readonly Dictionary<int, Action<object?>> commands = new()
    {
        [ChangeSize] = static _ => { Main.storeOtherWindowSize(); GameMidlet.quitApp(); },
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    protected override IEnumerable<Entry> write()
    {
        var options = SoundAndOptions.gI();
        yield return ticked(Char.showOwnAura, TextTable.specialAura, options.toggleAura);
        yield return ticked(Char.showOwnBadge, TextTable.powerAura, options.toggleAura2);
        yield return ticked(GameCanvas.isPlaySound, TextTable.soundOption, options.toggleSound);
        if (Main.isPC)
        {
            yield return new(Main.isSmallWindowStored ? TextTable.bigScreen : TextTable.smallScreen, askToResize);
            yield break;
        }
        yield return ticked(GameCanvas.lowGraphic, TextTable.lowGraphics, options.toggleLowGraphics);
        yield return GameCanvas.isTouch
            ? ticked(GameScreen.analogOn != 0, TextTable.analog, options.toggleAnalog)
            : ticked(GameScreen.showServerChat, TextTable.serverNotice, options.toggleServerChat);
    }

    static Entry ticked(bool isOn, string text, Action toggle) => new(text.Trim(), toggle, isOn: isOn);

    void askToResize() =>
        GameCanvas.startYesNoDlg(TextTable.exitToResize, command(TextTable.yes, ChangeSize));
}
