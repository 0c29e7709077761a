namespace Quorvane.Automation;

/// <summary>Asks for a number in the chat box, which it leaves as it was.</summary>
public sealed class NumberPrompt(string title, string fieldName, Action<int> onNumber, Func<string> wrongNumberText) : IChatListener
{
    public void open()
    {
        var popup = ChatInputPopup.getInstance();
        popup.title = title;
        popup.textField.name = fieldName;
        popup.open(this, "");
    }

    public void onChatFromMe(string text, string caption)
    {
        string typed = ChatInputPopup.getInstance().textField.text;
        ModHub.resetChatPopup();
        if (text == "" || typed == "")
            return;
        if (int.TryParse(typed, out int number))
            onNumber(number);
        else
            ModHub.report(wrongNumberText());
    }

    public void onCancelChat() => ModHub.resetChatPopup();
}
