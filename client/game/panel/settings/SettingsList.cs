namespace Quorvane.Game;

/// <summary>Settings that a desktop has: what glows, what sounds, how large the window is.</summary>
public sealed class SettingsList : ButtonList
{
    const int ChangeSize = 170391, KeepSize = 4005;

    static readonly Dictionary<int, Action<object?>> commands = new()
    {
        [ChangeSize] = static _ => { Main.storeOtherWindowSize(); GameMidlet.quitApp(); },
        [KeepSize] = static _ => GameCanvas.endDlg(),
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    protected override IEnumerable<Entry> write()
    {
        var options = SoundAndOptions.gI();
        yield return new(ticked(Char.showOwnAura, TextTable.specialAura), options.toggleAura);
        yield return new(ticked(Char.showOwnBadge, TextTable.powerAura), options.toggleAura2);
        yield return new(ticked(GameCanvas.isPlaySound, TextTable.soundOption), options.toggleSound);
        yield return new(Main.isSmallWindowStored ? TextTable.bigScreen : TextTable.smallScreen, askToResize);
    }

    static string ticked(bool isOn, string text) => (isOn ? "[x] " : "[  ] ") + text.Trim();

    void askToResize() =>
        GameCanvas.startYesNoDlg(TextTable.exitToResize, command(TextTable.yes, ChangeSize), command(TextTable.no, KeepSize));
}
