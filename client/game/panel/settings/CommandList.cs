namespace Quorvane.Game;

/// <summary>What the player can do with another one; the chosen command is carried out when the panel has closed.</summary>
public sealed class CommandList : ButtonList
{
    protected override IEnumerable<Entry> write()
    {
        for (int i = 0; i < panel.commandList.size(); i++)
        {
            var chosen = panel.commandList.elementAt(i)!;
            yield return new(chosen.caption ?? "", () => panel.closeAnd(chosen.performAction), chosen.subCaption);
        }
    }
}

public static class CommandListOpener
{
    public static void openCommandList(this GamePanel panel, Char character)
    {
        panel.open(PanelKind.Commands);
        panel.viewedChar = character;
    }

    /// <summary>The server has named more commands.</summary>
    public static void setCommandRows(this GamePanel panel) => panel.view<CommandList>().refresh();
}
