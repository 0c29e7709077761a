namespace Quorvane.Game;

/// <summary>How a shop asks to be paid; the server names the kind.</summary>
public static class ShopKind
{
    /// <summary>Gold and gems; potential; what other players sell; another money; gifts that wait to be fetched; stacks.</summary>
    public const int Goods = 0, Lessons = 1, Market = 2, OtherMoney = 3, Gifts = 4, Stacks = 8;
}

/// <summary>One tab of a shop as the server sends it.</summary>
public sealed record ShopTab(string[] title, Item?[] wares, int pages);
