namespace Quorvane.Screens;

/// <summary>What a vehicle passes on its way: clouds and islands, or the bed of a lake.</summary>
/// <param name="above">colour over the farthest layer</param>
/// <param name="below">under the nearest one</param>
sealed record JourneyScenery(int above, int below, params JourneyScenery.Layer[] layers)
{
    /// <param name="bottom">of the screen's height: where the layer ends</param>
    /// <param name="slowness">steps of the vehicle for one of the layer</param>
    public sealed record Layer(string path, float bottom, int slowness)
    {
        public readonly SharedImage image = new(path);
    }

    public static readonly JourneyScenery
        Clouds = new(0x8BCAFF, 0xDBFFFF, new("/bg/b122.png", .78f, 12), new("/bg/b121.png", .9f, 6), new("/bg/b120.png", 1.06f, 3)),
        Lake = new(0x63BFD2, 0x26637F, new("/bg/lake-water.png", .94f, 30), new("/bg/lake-far.png", .98f, 8), new("/bg/lake-near.png", 1, 4));

    /// <param name="travelled">pixels that the vehicle has come so far</param>
    public void paint(DrawContext g, int travelled)
    {
        int w = GameCanvas.screenWidth, h = GameCanvas.screenHeight;
        g.setColor(above);
        g.fillRect(0, 0, w, h);
        foreach (var layer in layers)
        {
            if (layer.image.get() is not { } image)
                continue;
            int width = image.getWidth(), end = (int)(h * layer.bottom);
            g.setColor(below);
            g.fillRect(0, end - 1, w, h - end + 1);
            for (int x = -(travelled / layer.slowness % width); x < w; x += width)
                g.drawImage(image, x, end, AnchorConst.BOTTOM_LEFT);
        }
    }
}
