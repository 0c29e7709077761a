/*
 * Asks for two texts, sends them to the server as a card top-up and returns to the game. gI hands
 * out one shared form until close drops it, and the next gI builds a new one.
 */
namespace Quorvane.Screens;

/// <summary>Entry of a prepaid card: serial number and code.</summary>
public sealed class TwoFieldForm : GameFormScreen
{
    public static TwoFieldForm? instance;

    /// <summary>
    /// The index follows the order of the captions given to build.
    /// </summary>
    public TextField serialField => fields[0];
    public TextField codeField => fields[1];

    public TwoFieldForm() =>
        build(TextTable.payCardNetworks, TextTable.payCard, [TextTable.serialNumber, TextTable.cardCode], _ => 40);

    public static TwoFieldForm gI() => instance ??= new TwoFieldForm();
    public static void clearInstance() => instance = null;
    public static new void reset() => clearInstance();

    protected override bool wrapsDown => false;

    /// <summary>What was typed is gone with the form.</summary>
    protected override void close()
    {
        GameScreen.getInstance().switchToMe();
        clearInstance();
    }

    protected override void confirm()
    {
        // One message at a time, and the form stays open with what was typed.
        if (serialField.text == "")
        {
            GameCanvas.startOKDlg(TextTable.enterSerialNumber);
            return;
        }
        if (codeField.text == "")
        {
            GameCanvas.startOKDlg(TextTable.enterCardCode);
            return;
        }
        RequestSender.gI().topUpCard(serialField.text, codeField.text);
        close();
    }
}
