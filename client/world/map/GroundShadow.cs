namespace Quorvane.World;

/// <summary>The shadow on the ground below a figure; at an edge or a wall it stays on the ground that is seen.</summary>
static class GroundShadow
{
    /// <summary>Maps where people and large monsters cast their shadow just below themselves, whatever is there.</summary>
    public static bool mayLieAnywhere() => TileMap.mapId is >= 114 and <= 120 or 127 or 128;

    /// <summary>Centred on the point of the ground, or lifted a little above it.</summary>
    public static void paint(DrawContext g, Image? picture, int x, int y, bool anywhere = false, int lift = 0) =>
        g.drawImage(picture, anywhere ? x : middleOnGround(x, y, DrawContext.getImageWidth(picture)), y - lift, AnchorConst.VCENTER_HCENTER);

    /// <summary>The place nearest to x where so much ground is seen on both sides; between two edges that are closer, their middle.</summary>
    static int middleOnGround(int x, int y, int width)
    {
        int left = edgeFrom(x, y, -1, width), right = edgeFrom(x, y, 1, width);
        return right - left < width ? (left + right) / 2 : Math.Clamp(x, left + width / 2, right - width / 2);
    }

    /// <summary>Where the ground ends to the left (-1) or right (1); no farther away than need be.</summary>
    static int edgeFrom(int x, int y, int side, int farthest)
    {
        int edge = TileMap.snapToTile(x) + (side > 0 ? TileMap.tileSize : 0);
        while (Math.Abs(edge - x) < farthest && TileMap.isSurface(side > 0 ? edge : edge - 1, y))
            edge += side * TileMap.tileSize;
        return edge;
    }
}
