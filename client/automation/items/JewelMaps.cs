namespace Quorvane.Automation;

/// <summary>Maps on which people carry a jewel home. Nothing else is worth picking up there, and they have no exits.</summary>
static class JewelMaps
{
    const int First = 85, Last = 91, FirstJewel = 372, LastJewel = 378;

    public static bool isHere => TileMap.mapId is >= First and <= Last;

    public static bool isJewel(ItemMap item) => item.template.id is >= FirstJewel and <= LastJewel;
}
