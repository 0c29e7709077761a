namespace Quorvane.Game;

/// <summary>Numbers of the panel types.</summary>
public static class PanelKind
{
    public const int Character = 0, Shop = 1, Box = 2, Zones = 3, PlanetMap = 4, SideBag = 7, Messages = 8, Rewards = 9, Commands = 10,
        Friends = 11, Combine = 12, Trade = 13, Destinations = 14, Ranking = 15, Enemies = 16, Consigned = 17, Flags = 18, Settings = 19,
        Account = 20, Disciple = 21, OneRow = 22, Automation = 23, News = 24, Options = 25, Market = 26;
}

/// <summary>A tab shows one list under one header.</summary>
public sealed record PanelTab(Func<GamePanel, PanelView> view, Action<GamePanel, DrawContext> header);

/// <summary>What the frame knows of a panel type: its tabs, the title in their place, and where "back" leads.</summary>
public sealed record PanelType(Func<GamePanel, int, PanelTab> tab)
{
    /// <summary>Names of the tabs when no opener has set others; one or two lines each.</summary>
    public Func<GamePanel, string[][]> names { get; init; } = static _ => [[""]];

    /// <summary>Stands in the place of the tabs; null shows the tabs.</summary>
    public Func<GamePanel, string?> title { get; init; } = static _ => null;

    /// <summary>Goes back to the list this one came from; null closes the panel.</summary>
    public Action<GamePanel>? back { get; init; }

    /// <summary>The type that stands at the right edge meanwhile, in a window with room for two panels.</summary>
    public int? beside { get; init; }

    /// <summary>The panel opens, or is left by "back" or for good.</summary>
    public Action<GamePanel>? opened { get; init; }
    public Action<GamePanel>? left { get; init; }

    /// <summary>Something new waits in this tab.</summary>
    public Func<GamePanel, int, bool> hasNews { get; init; } = static (_, _) => false;

    public Func<GamePanel, bool> showsMoney { get; init; } = static _ => true;
}
