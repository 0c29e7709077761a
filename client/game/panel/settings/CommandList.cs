namespace Quorvane.Game;

/// <summary>What the player can do with another one; the chosen command is carried out when the panel has closed.</summary>
public sealed class CommandList : ButtonList
{
    /// <summary>Filled when somebody is chosen on the map, before the list is opened.</summary>
    public readonly ObjectList<CommandButton> commands = new();

    protected override IEnumerable<Entry> write()
    {
        for (int i = 0; i < commands.size(); i++)
        {
            var chosen = commands.elementAt(i)!;
            yield return new(chosen.caption ?? "", () => panel.closeAnd(chosen.performAction), chosen.subCaption);
        }
    }

    public override void closed() => commands.removeAllElements();
}

public static class CommandListOpener
{
    extension(GamePanel panel)
    {
        public ObjectList<CommandButton> commandList => panel.view<CommandList>().commands;

        public void openCommandList(Char character)
        {
            panel.open(PanelKind.Commands);
            panel.viewedChar = character;
        }

        /// <summary>The server has named more commands.</summary>
        public void addCommands(CommandButton[] commands)
        {
            foreach (var command in commands)
                panel.commandList.addElement(command);
            panel.view<CommandList>().refresh();
        }
    }
}
