namespace Quorvane.World;

/// <summary>The shade over an icon that can't be used yet; it runs off clockwise from the top. Each of its steps is drawn once and kept.</summary>
sealed class CooldownShade(int halfSize, bool isRound)
{
    /// <summary>About as many as the pixels around the icon.</summary>
    const int Steps = 84;
    const int Ink = 0x38213A;
    const byte Opacity = 165;

    public static readonly CooldownShade overSkill = new(11, isRound: false), overBeans = new(15, isRound: true);

    readonly Image?[] shades = new Image?[Steps + 1];
    int zoom;

    /// <summary>Over an icon whose centre is x, y.</summary>
    public void paint(DrawContext g, int x, int y, long left, long whole)
    {
        if (zoom != DrawContext.zoomLevel)
        {
            zoom = DrawContext.zoomLevel;
            Array.Clear(shades);
        }
        int step = (int)(Math.Min(left, whole) * Steps / whole);
        g.drawImage(shades[step] ??= draw(step), x - halfSize, y - halfSize, AnchorConst.TOP_LEFT);
    }

    public static void reset()
    {
        Array.Clear(overSkill.shades);
        Array.Clear(overBeans.shades);
    }

    Image draw(int step)
    {
        int size = 2 * halfSize * zoom;
        var pixels = new byte[size * size * 4];
        for (int i = 0; i < size * size; i++)
        {
            float dx = i % size + .5f - size / 2f, dy = i / size + .5f - size / 2f;
            float inside = isRound ? Math.Clamp(size / 2f - MathF.Sqrt(dx * dx + dy * dy), 0, 1) : 1;
            if (clockwiseFromTop(dx, dy) * Steps < Steps - step)
                continue;
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) =
                ((byte)(Ink >> 16), (byte)(Ink >> 8 & 255), (byte)(Ink & 255), (byte)(Opacity * inside));
        }
        return Image.createImage(pixels, size, size);
    }

    /// <summary>0 to 1.</summary>
    static float clockwiseFromTop(float dx, float dy) => (MathF.Atan2(dx, -dy) / MathF.Tau + 1) % 1;
}
