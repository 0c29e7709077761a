namespace Quorvane.Game;

/// <summary>Lights that run clockwise around the cell of an item with many stars, a pixel in each step.</summary>
public static class RunningLights
{
    const int PieceDistance = 4, MostLights = 16;
    static readonly int[] sizes = [2, 1, 1];

    /// <summary>By colour, the first piece of a light first.</summary>
    static readonly int[][] shades =
    [
        [0xFFFFFF, 0xE4E4E5, 0xCDCECF],
        [0x00F200, 0x00E500, 0x00CC00],
        [0xCE00FF, 0xB800E5, 0xA300CC],
        [0xFF7F00, 0xE57300, 0xCC6600],
        [0x0090FF, 0x0082E5, 0x006DCC],
        [0xFFFC00, 0xE5D800, 0xC0CC00],
        [0xFF0000, 0xE50000, 0xCC0000],
    ];

    public static void paint(DrawContext g, int x, int y, int width, int height, int lights, int colour)
    {
        if (lights <= 0)
            return;
        lights = Math.Min(lights, MostLights); // the server may send any number
        int pieces = lights > 4 ? 2 : sizes.Length, way = 2 * (width + height);
        for (int light = 0; light < lights; light++)
            for (int piece = 0; piece < pieces; piece++)
            {
                int size = sizes[piece], inset = size > 1 ? size / 2 + 1 : 1;
                int at = (light * (way / lights) + GameCanvas.gameTick - PieceDistance * piece) % way;
                var (dx, dy) = placeAt(at < 0 ? at + way : at, width, height, inset);
                g.setColor(shades[colour][piece]);
                g.fillRect(x + dx, y + dy, size, size);
            }
    }

    static (int dx, int dy) placeAt(int at, int width, int height, int inset)
    {
        if (at < width)
            return (at, 0);
        if (at < width + height)
            return (width - inset, at - width);
        if (at < 2 * width + height)
            return (width - inset - (at - width - height), height - inset);
        return (0, height - inset - (at - 2 * width - height));
    }
}
