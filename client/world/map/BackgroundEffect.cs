namespace Quorvane.World;

/// <summary>
/// Weather and scenery of the current map: leaves, snow, stars, bubbles, fog, a passing ship. The game screen updates and
/// paints them in layers; the list is emptied when a new map arrives.
/// </summary>
public class BackgroundEffect
{
    public static ObjectList<BackgroundEffect> effects = new("backgroundEffects");

    /// <summary>Upper edge of the fog band on the map; the background loader sets it.</summary>
    public static int fogBandY;

    /// <summary>The sky flashes; nothing else is to be seen.</summary>
    public const int Lightning = 3;

    public readonly int type;

    protected BackgroundEffect(int type) => this.type = type;

    /// <summary>Null in low graphics.</summary>
    public static BackgroundEffect? addEffect(int type)
    {
        if (GameCanvas.lowGraphic)
            return null;
        BackgroundEffect effect = create(type);
        effects.addElement(effect);
        return effect;
    }

    /// <summary>Glints on the water, also in low graphics; surfaceY in map pixels.</summary>
    public static void addWater(int surfaceY) => effects.addElement(new WaterGlints(surfaceY));

    /// <summary>The next water that is painted gets its glints anew.</summary>
    public static void resetWaterLine() => TileMap.waterSurfaceY = 0;

    public static bool has(int type)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i)!.type == type)
                return true;
        }
        return false;
    }

    public static void updateAll()
    {
        for (int i = 0; i < effects.size(); i++)
            effects.elementAt(i)!.update();
    }

    /// <summary>Between the far layers of the background, in screen pixels; the context stays at the origin.</summary>
    public static void paintSkyAll(DrawContext g)
    {
        GameCanvas.toOrigin(g);
        paintAll(g, static (effect, g) => effect.paintSky(g));
    }

    /// <summary>Behind the tiles.</summary>
    public static void paintBehindAll(DrawContext g) => paintAll(g, static (effect, g) => effect.paintBehind(g));

    /// <summary>Between the tiles and the characters.</summary>
    public static void paintMiddleAll(DrawContext g) => paintAll(g, static (effect, g) => effect.paintMiddle(g));

    /// <summary>In front of the characters.</summary>
    public static void paintFrontAll(DrawContext g) => paintAll(g, static (effect, g) => effect.paintFront(g));

    /// <summary>In front of everything.</summary>
    public static void paintFogBand(DrawContext g) => paintAll(g, static (effect, g) => effect.paintTop(g));

    public static void paintWaterAll(DrawContext g) => paintAll(g, static (effect, g) => effect.paintWater(g));

    static void paintAll(DrawContext g, Action<BackgroundEffect, DrawContext> paint)
    {
        for (int i = 0; i < effects.size(); i++)
            paint(effects.elementAt(i)!, g);
    }

    public static void reset()
    {
        effects.removeAllElements();
        fogBandY = 0;
    }

    protected virtual void update() { }
    protected virtual void paintSky(DrawContext g) { }
    protected virtual void paintBehind(DrawContext g) { }
    protected virtual void paintMiddle(DrawContext g) { }
    protected virtual void paintFront(DrawContext g) { }
    protected virtual void paintTop(DrawContext g) { }
    protected virtual void paintWater(DrawContext g) { }

    static BackgroundEffect create(int type)
    {
        switch (type)
        {
            case 4:
                return new Stars();
            case 8:
                return new PassingShip();
            case 9:
                return new Bubbles();
            // fog comes on every second visit
            case 13 when GameUtil.random(2) == 0:
                return new FogBanks();
            case 14 when GameUtil.random(2) == 0:
                return new FogBand();
            default:
                return FallingLeaves.isKind(type) ? new FallingLeaves(type) : new BackgroundEffect(type);
        }
    }
}
