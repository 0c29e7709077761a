namespace Quorvane.Automation;

public enum ModMenuPage { none, main, training, boss, other, travel }

/// <summary>Something the player can ask of the automation, and every way there: menu, key, chat line, row of the panel's tab.</summary>
public sealed class ModCommand
{
    public string caption = "";

    /// <summary>The menu that offers it, and its number there.</summary>
    public ModMenuPage menu;
    public int id;
    /// <summary>Second line of the caption; that of a switch says whether it is on.</summary>
    public Func<string>? state;
    public bool hidesState;
    public bool phoneOnly;
    /// <summary>Chosen in its menu, it brings the main one back.</summary>
    public bool reopensMenu;

    public char key;
    public string? chatLine;

    /// <summary>What it does: turn a switch and report it, or anything else.</summary>
    public Switch? turns;
    public Action? run;
    /// <summary>Begins the report of a switch, where the caption doesn't.</summary>
    public string? report;

    /// <summary>Place in the panel's tab from 0 on, and how the tab calls and reports it, where the caption doesn't.</summary>
    public int tabRow = -1;
    public string? tabCaption, tabReport;

    public void perform()
    {
        run?.Invoke();
        if (turns == null)
            return;
        turns.toggle();
        ModHub.report($"|5|{report ?? caption + ": "}{(turns ? "ON" : "OFF")}");
    }

    public string menuCaption()
    {
        string? second = state != null ? state() : turns != null && !hidesState ? stateOf(turns) : null;
        return second == null ? caption : $"{caption}\n{second}";
    }

    public static string stateOf(Switch it) => it ? "[ON]" : "[OFF]";
}
