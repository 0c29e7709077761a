namespace Quorvane.Game;

// The panel's own line of text, and the question that it answers.
public sealed partial class GamePanel
{
    /// <summary>Made with the first question.</summary>
    public ChatInputPopup? chatInput;
    Action<string>? answer;
    Action? askAgain;

    public bool isPrompting => chatInput is { isOpen: true };

    /// <summary>
    /// Somebody writes in one of the two panels. Nothing but the player closes them then, and another list waits for the end of the line.
    /// A trade, another screen and a lost connection don't wait.
    /// </summary>
    public static bool isWriting => GameCanvas.panel is { isPrompting: true } || GameCanvas.panel2 is { isPrompting: true };

    /// <summary>What the server would have opened meanwhile; null for nothing.</summary>
    int? waitingType;

    /// <summary>Asks for a text; the question carries its own answer. See TextField for the input types. Nobody sees what a closed panel asks.</summary>
    public void ask(string title, string hint, Action<string> answer, int inputType = TextField.INPUT_ANY, int maxLength = TextField.UsualLength)
    {
        if (!isShown)
            return;
        chatInput ??= new ChatInputPopup();
        var field = chatInput.textField;
        field.y = GameCanvas.screenHeight - field.height - 40;
        chatInput.layout();
        chatInput.title = title;
        field.name = hint;
        field.setInputType(inputType); // sets the usual length, too
        field.maxLength = maxLength;
        this.answer = answer;
        askAgain = () => ask(title, hint, answer, inputType, maxLength);
        chatInput.open(this, "");
    }

    /// <summary>Asks for a whole number; anything else is refused with the message. A long one is refused whole: without its last digit a thing would be sold for a tenth.</summary>
    public void askNumber(string title, string hint, string refusal, Action<int> answer, int smallest = 1, int largest = 999_999_999) =>
        ask(title, hint, text =>
        {
            if (int.TryParse(text, System.Globalization.NumberStyles.None, null, out int number) && number >= smallest && number <= largest)
                answer(number);
            else
                refuse(refusal);
        }, TextField.INPUT_NUMERIC);

    /// <summary>The last question stays open under the message.</summary>
    public void refuse(string reason)
    {
        askAgain?.Invoke();
        GameCanvas.startOKDlg(reason);
    }

    public void onChatFromMe(string text, string caption)
    {
        var answered = answer;
        closePrompt();
        if (text != "")
            answered?.Invoke(text);
        GameCanvas.panel.openWaiting();
    }

    public void onCancelChat()
    {
        closePrompt();
        GameCanvas.panel.openWaiting();
    }

    void closePrompt()
    {
        answer = null;
        chatInput?.close();
    }

    void openWaiting()
    {
        if (waitingType is { } type && !isWriting)
            open(type);
    }

    /// <summary>What can't wait takes the line away.</summary>
    public static void interruptWriting()
    {
        if (!isWriting)
            return;
        GameCanvas.panel.closePrompt();
        GameCanvas.panel2?.closePrompt();
        Sight.lineLost();
    }

    /// <summary>Keys and taps of the open prompt.</summary>
    public void updateChatInputKeys()
    {
        var prompt = chatInput!;
        if (Input.takeKey(KeySlot.leftSoft) || Screen.isCommandTouched(prompt.left))
            prompt.left.performAction();
        else if (Input.takeKey(KeySlot.rightSoft) || Screen.isCommandTouched(prompt.right))
            prompt.right.performAction();
        GameCanvas.clearKeys();
    }
}
