namespace Quorvane.World;

/// <summary>Light on the water, in two depths; it stays around the camera.</summary>
sealed class WaterGlints : BackgroundEffect
{
    const int Count = 30;
    const int AnyWater = TileMap.WATER | TileMap.WATER_TOP | TileMap.WATER_SURFACE;
    static readonly SharedImage nearImage = new("/mainImage/myTexture2dwater1.png"), farImage = new("/mainImage/myTexture2dwater2.png");

    readonly (int x, int y, int speed)[] glints = new (int, int, int)[Count];
    readonly int surfaceY;

    public WaterGlints(int surfaceY) : base(10)
    {
        this.surfaceY = surfaceY;
        for (int i = 0; i < Count; i++)
        {
            int x = GameUtil.randomRange(0, GameCanvas.screenWidth) + GameScreen.camX;
            glints[i] = isFar(i) ? (x, GameUtil.randomRange(0, 20), 1) : (x, GameUtil.randomRange(20, 60), 3);
        }
    }

    protected override void update()
    {
        for (int i = 0; i < Count; i++)
        {
            ref var glint = ref glints[i];
            glint.x -= glint.speed;
            if (glint.x < GameScreen.camX - glint.speed)
                glint.x = GameScreen.camX + GameCanvas.screenWidth + glint.speed;
        }
    }

    protected override void paintWater(DrawContext g)
    {
        for (int i = 0; i < Count; i++)
        {
            Image? image = (isFar(i) ? farImage : nearImage).get();
            (int x, int y) = (glints[i].x, glints[i].y + surfaceY);
            if (isWater(x, y) && isWater(x + DrawContext.getImageWidth(image), y + DrawContext.getImageHeight(image)))
                g.drawImage(image, x, y, 0);
        }
    }

    /// <summary>A pond has shores, and nothing glints on them.</summary>
    static bool isWater(int x, int y) => (TileMap.flagsAtPixel(x, y) & AnyWater) != 0;

    static bool isFar(int i) => i < Count / 2;
}
