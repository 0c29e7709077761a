using System.Globalization;

namespace Quorvane.Game;

/// <summary>The account's protection, its people and messages, and the settings of this machine.</summary>
public sealed class AccountList : ButtonList
{
    const int CodeLength = 6;

    protected override IEnumerable<Entry> write()
    {
        yield return new(TextTable.securityPassword, askCode);
        yield return new(TextTable.friends, static () => ask(() => RequestSender.gI().addFriend(0, -1)));
        yield return new(TextTable.enemy, static () => ask(() => RequestSender.gI().addEnemy(0, -1)));
        yield return new(TextTable.message, () => panel.switchTo(PanelKind.Messages));
        yield return new(TextTable.soundOption.Trim(), SoundAndOptions.gI().toggleSound);
        // a desktop has no stick on its screen
        if (Main.isPC)
            yield return new(TextTable.option, () => panel.switchTo(PanelKind.Settings));
        else
            yield return new(TextTable.analog, toggleStick);
        yield return new(GameCanvas.lowGraphic ? TextTable.highGraphics : TextTable.lowGraphics, SoundAndOptions.gI().toggleLowGraphics);
        if (GameScreen.hasExtraAccountRow)
            yield return new(TextTable.notification, () => panel.switchTo(PanelKind.OneRow));
    }

    void askCode() => panel.ask(TextTable.securityPassword, TextTable.enterSecurityPassword, code =>
    {
        if (code.Length != CodeLength || !int.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out int number))
        {
            panel.refuse(TextTable.securityPasswordRule);
            return;
        }
        RequestSender.gI().setLockInventory(number);
        panel.slideOut();
    }, TextField.INPUT_PASSWORD, CodeLength);

    static void toggleStick()
    {
        SoundAndOptions.gI().toggleAnalog();
        GameCanvas.startOKDlg(GameScreen.analogOn == 1 ? "Đã bật bàn phím ảo" : "Đã tắt bàn phím ảo");
    }
}
