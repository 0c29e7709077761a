namespace Quorvane.Automation;

/// <summary>A choice menu with captions as they are when it opens. A caption of null leaves its entry out.</summary>
public sealed class ActionMenu(params (Func<string?> caption, Action run)[] entries) : IActionListener
{
    public void open()
    {
        var buttons = new ObjectList<CommandButton>();
        for (int i = 0; i < entries.Length; i++)
            if (entries[i].caption() is { } caption)
                buttons.addElement(new CommandButton(caption, this, i + 1, null));
        GameCanvas.menu.open(buttons, 3);
    }

    /// <summary>Actions are the places in the table, from 1 on.</summary>
    public void perform(int actionId, object? parameter)
    {
        if (actionId > 0 && actionId <= entries.Length)
            entries[actionId - 1].run();
    }

    /// <summary>An entry turns a switch and says how it stands now.</summary>
    public static void turn(string name, Switch it)
    {
        it.toggle();
        ModHub.report(withStatus(name, it));
    }

    /// <summary>"Tự Đánh\n[STATUS: ON]", in captions and reports.</summary>
    public static string withStatus(string name, bool isOn) => name + (isOn ? "\n[STATUS: ON]" : "\n[STATUS: OFF]");
}
