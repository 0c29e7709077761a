namespace Quorvane.Art;

/// <summary>What stands on the ground of a map. A decoration's id is that of its picture and of its kind in the server's list.</summary>
public static class Decorations
{
    /// <param name="layer">2 behind the characters, 3 in front of them; layer 1 would be tinted by the client and kept so</param>
    /// <param name="draw">in coordinates whose origin is the middle of the ground line</param>
    /// <param name="below">rows that reach below the ground line</param>
    public sealed record Decoration(int id, string name, int width, int height, int layer, Func<Drawing> draw, int below = 1)
    {
        public int dx => Tiles.Size / 2 - width / 2;
        public int dy => below - height;
    }

    public static readonly Decoration[] all =
    [
        new(0, "house, red roof", 108, 80, 2, () => Buildings.house(0xD9694A)),
        new(1, "house, blue roof", 108, 80, 2, () => Buildings.house(0x4F7FA8)),
        new(2, "gourd house", 92, 86, 2, Buildings.gourdHouse),
        new(3, "felt tent", 96, 78, 2, Buildings.tent),
        new(4, "market stall", 74, 62, 2, Buildings.stall),
        new(5, "kite pole", 34, 92, 2, Buildings.kitePole),
        new(6, "lantern post", 30, 62, 2, Buildings.lanternPost),
        new(7, "signpost", 34, 38, 2, Buildings.signpost),
        new(8, "bamboo fence", 50, 26, 2, Buildings.fence),
        new(9, "kites drying", 72, 52, 2, Buildings.kiteRack),
        new(10, "cave door", 96, 74, 2, Buildings.caveDoor),
        new(11, "spring", 48, 50, 2, Plants.spring, 8),
        new(12, "jars", 36, 26, 2, Plants.jars),
        new(13, "haystack", 50, 38, 2, Plants.haystack),
        new(14, "palm", 64, 88, 2, Plants.palm),
        new(15, "bamboo", 58, 96, 2, Plants.bamboo),
        new(16, "maple", 66, 76, 2, () => Plants.tree(0xE9804A)),
        new(17, "round tree", 66, 76, 2, () => Plants.tree(0x5FAE58)),
        new(18, "bush", 42, 22, 2, Plants.bush),
        new(19, "giant lotus", 56, 50, 2, Plants.lotus),
        new(20, "glow caps", 52, 44, 2, Plants.glowCaps),
        new(21, "crystals", 46, 46, 2, Plants.crystals),
        new(22, "thorn column", 34, 56, 2, Plants.thornColumn),
        new(23, "stones", 46, 24, 2, Plants.stones),
        new(24, "tuft", 14, 11, 3, () => Plants.tuft(0)),
        new(25, "tuft, white flower", 14, 14, 2, () => Plants.tuft(1)),
        new(26, "tuft, pink flower", 14, 14, 2, () => Plants.tuft(2)),
        new(27, "wind stone", 46, 52, 2, Plants.windStone),
        new(28, "forge", 78, 72, 2, Buildings.forge),
        new(29, "reeds", 40, 52, 2, Plants.reeds),
        new(30, "stones in the water", 34, 16, 2, Plants.wetStones),
        new(31, "lucky wheel", 104, 118, 2, Buildings.luckyWheel),
        new(32, "ends of the spring", 64, 24, 2, Plants.springEnds, 8),
    ];

    public static void draw(Output o)
    {
        foreach (var d in all)
        {
            Action<Canvas> paint = g => g.at(d.width / 2f, d.height - d.below, d.draw());
            o.world.picture("decoration/" + d.id, d.width, d.height, paint);
            // the creation screen shows some before a server has sent any
            if (Maps.isPacked(d.id))
                o.res.picture("mapBackGround/" + d.id, d.width, d.height, paint);
        }
        o.world.file("decorations", kinds);
        GroundMarks.draw(o.res);
    }

    /// <summary>From this kind on the same decorations once more, for low ground.</summary>
    public static int LowKinds => all.Length;

    /// <summary>The list of kinds as a server sends it: count; picture, layer, offset from the tile, no further values.</summary>
    static byte[] kinds()
    {
        var w = new BigEndian().int16(all.Length * 2);
        foreach (int lower in new[] { 0, Tiles.LowBy })
            foreach (var d in all)
                w.int16(d.id).int8(d.layer).int16(d.dx).int16(d.dy + lower).int8(0);
        return w.bytes;
    }
}
