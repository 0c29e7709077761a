namespace Quorvane.World;

/// <summary>The shadow on the ground below a figure; it doesn't reach out over an edge or into a wall.</summary>
static class GroundShadow
{
    /// <summary>Maps where people and large monsters cast their whole shadow everywhere.</summary>
    public static bool isWholeHere() => TileMap.mapId is >= 114 and <= 120 or 127 or 128;

    /// <summary>Centred on the point of the ground, or lifted a little above it.</summary>
    public static void paint(DrawContext g, Image? picture, int x, int y, bool whole = false, int lift = 0)
    {
        bool cut = !whole && clipAtLedge(g, x, y);
        g.drawImage(picture, x, y - lift, AnchorConst.VCENTER_HCENTER);
        if (cut)
            MapView.resetClip(g);
    }

    static bool clipAtLedge(DrawContext g, int x, int y)
    {
        const int tile = TileMap.tileSize, half = tile / 2;
        int row = (y + 1) / tile;
        int width;
        if (TileMap.hasFlagsAt(x + half, y + 1, TileMap.WALL_RIGHTWARD))
            width = tile;
        else if (TileMap.flagsAtTile((x - half) / tile, row) == 0)
            width = 100;
        else if (TileMap.flagsAtTile((x + half) / tile, row) == 0 || TileMap.hasFlagsAt(x - half, y + 1, TileMap.WALL_LEFTWARD))
            width = tile;
        else
            return false;
        g.setClip(x / tile * tile, (y - 30) / tile * tile, width, 100);
        return true;
    }
}
