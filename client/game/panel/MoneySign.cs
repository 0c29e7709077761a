namespace Quorvane.Game;

/// <summary>The signs of what the player pays with.</summary>
public static class MoneySign
{
    public static readonly SharedImage gold = new("/mainImage/myTexture2dimgMoney.png"), gem = new("/mainImage/myTexture2dimgDiamond.png"),
        ruby = new("/mainImage/luongkhoa.png");
}
