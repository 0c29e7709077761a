namespace Quorvane.World;

// the lights that run around the slot of an upgraded item
public partial class Item
{
    public void paintUpgradeEffect(DrawContext g, int x, int y, int level) { }
}
