namespace Quorvane.Practice;

/// <summary>A thing in the market, with the price for all of it.</summary>
public sealed record Offer(int id, Stack stack, Money money, int price, DateTime since)
{
    /// <summary>The seller has paid for a good place.</summary>
    public bool isOnTop { get; init; }
    /// <summary>The price lies ready for the seller.</summary>
    public bool isSold { get; init; }
}
