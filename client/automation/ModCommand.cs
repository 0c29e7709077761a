namespace Quorvane.Automation;

public enum ModMenuPage { none, main, training, boss, other, travel }

/// <summary>Something the player can ask of the automation, and every way there: menu, key, chat line, row of the panel's tab.</summary>
public sealed class ModCommand
{
    /// <summary>The menu that offers it, and its number there.</summary>
    public ModMenuPage menu;
    public int id;
    public string caption = "";
    /// <summary>Second line of the caption.</summary>
    public Func<string>? state;
    public bool phoneOnly;
    /// <summary>Chosen in its menu, it brings the main one back.</summary>
    public bool reopensMenu;

    public char key;
    public string? chatLine;

    /// <summary>What it does: turn a switch and report it, or anything else.</summary>
    public Switch? turns;
    public string report = "";
    public Action? run;

    /// <summary>Place in the panel's tab from 0 on, and how the tab calls and reports it.</summary>
    public int tabRow = -1;
    public string tabCaption = "", tabReport = "";

    public void perform()
    {
        run?.Invoke();
        if (turns != null)
        {
            turns.toggle();
            ModHub.report($"|5|{report}{(turns ? "ON" : "OFF")}");
        }
    }

    public string menuCaption() => state == null ? caption : $"{caption}\n{state()}";
}
