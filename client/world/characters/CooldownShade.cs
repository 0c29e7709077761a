namespace Quorvane.World;

/// <summary>The shade over a skill's icon, which runs off clockwise from the top; each of its steps is drawn once and kept.</summary>
static class CooldownShade
{
    /// <summary>As many as the pixels around the icon.</summary>
    const int Steps = 84;
    const int HalfSize = 11;
    const int Ink = 0x38213A;
    const byte Opacity = 165;

    static readonly Image?[] shades = new Image?[Steps + 1];
    static int zoom;

    /// <summary>Over an icon whose centre is x, y.</summary>
    public static void paint(DrawContext g, int x, int y, long left, long whole)
    {
        if (zoom != DrawContext.zoomLevel)
        {
            zoom = DrawContext.zoomLevel;
            Array.Clear(shades);
        }
        int step = (int)(Math.Min(left, whole) * Steps / whole);
        g.drawImage(shades[step] ??= draw(step), x - HalfSize, y - HalfSize, AnchorConst.TOP_LEFT);
    }

    public static void reset() => Array.Clear(shades);

    static Image draw(int step)
    {
        int size = 2 * HalfSize * zoom;
        var pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            float dx = (i % size + .5f) / zoom - HalfSize;
            float dy = (i / size + .5f) / zoom - HalfSize;
            if (way(dx, dy) * Steps < Steps - step)
                continue;
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) = ((byte)(Ink >> 16), (byte)(Ink >> 8 & 255), (byte)(Ink & 255), Opacity);
        }
        return Image.createImage(pixels, size, size);
    }

    /// <summary>How far around the square a direction points, 0 to 1, clockwise from the top.</summary>
    static float way(float dx, float dy)
    {
        float reach = Math.Max(Math.Abs(dx), Math.Abs(dy));
        float eighths = -dy == reach ? (dx < 0 ? 8 : 0) + dx / reach
            : dx == reach ? 2 + dy / reach
            : dy == reach ? 4 - dx / reach
            : 6 - dy / reach;
        return eighths / 8;
    }
}
