namespace Quorvane.World;

// Name, HP bar and flag above a character.
public partial class Char
{
    public int hpBarFill = 24, hpBarWidth = 24;
    public Image? hpBarImage;
    /// <summary>The name began with "$" or "#", which mark special characters.</summary>
    public bool nameDollar, nameHash;

    public void paintNameAndBars(DrawContext g) { }
    public void paintHpBar(DrawContext g, int x, int y) { }
    public void paintFlag(DrawContext g) { }
}
