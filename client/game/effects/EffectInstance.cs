namespace Quorvane.Game;

/// <summary>A template animation at a point, on a character or on a monster.</summary>
public class EffectInstance : OverlayEffect
{
    /// <summary>At the lowest zoom no more than this many are drawn in one pass.</summary>
    const int paintLimit = 7;

    public EffectTemplate template = null!;
    public int frameIndex, offsetX, offsetY, x, y;
    public Char? ownerChar;
    public Monster? ownerMonster;
    /// <summary>Passes still to play, with the current one.</summary>
    public short runCount;
    /// <summary>Milliseconds; 0 ends by the run count.</summary>
    public long endTime;
    public int transform;

    /// <summary>Whether a picture at this point is worth drawing.</summary>
    protected virtual bool isSeen(int x, int y) => MapView.contains(x, y);

    /// <summary>The list it runs in, and leaves when it is over.</summary>
    protected virtual ObjectList<OverlayEffect> home => mainEffects;

    public static void create(int templateId, int x, int y, int runCount) => create(templateId, x, y, runCount, 0);

    public static void create(int templateId, int x, int y, int runCount, int transform)
    {
        if (start(templateId, runCount) is { } effect)
            (effect.x, effect.y, effect.transform) = (x, y, transform);
    }

    public static void create(int templateId, Char owner, int runCount)
    {
        if (start(templateId, runCount) is { } effect)
            effect.ownerChar = owner;
    }

    public static void create(int templateId, Monster owner, int runCount)
    {
        if (start(templateId, runCount) is { } effect)
            effect.ownerMonster = owner;
    }

    /// <summary>Null for a template that doesn't exist, or not yet.</summary>
    static EffectInstance? start(int templateId, int runCount) =>
        templateOf(templateId) is { } template ? run(new EffectInstance(), template, runCount) : null;

    protected static EffectTemplate? templateOf(int templateId) => GameScreen.effects.ElementAtOrDefault(templateId - 1);

    protected static T run<T>(T effect, EffectTemplate template, int runCount) where T : EffectInstance
    {
        (effect.template, effect.runCount) = (template, (short)runCount);
        template.fetchPictures();
        effect.home.addElement(effect);
        return effect;
    }

    public override void update()
    {
        frameIndex++;
        if (frameIndex >= template.frames.Length)
            endPass();
        if (endTime != 0 && SystemUtil.currentTimeMillis() - endTime >= 1)
            home.removeElement(this);
        if (GameCanvas.gameTick % 11 == 0 && ownerChar is { } owner && !owner.isOnMap())
            home.removeElement(this);
    }

    void endPass()
    {
        if (endTime != 0 || --runCount > 0)
            frameIndex = 0;
        else
            home.removeElement(this);
    }

    public override void paint(DrawContext g)
    {
        if (DrawContext.zoomLevel == 1)
            GameScreen.paintedCount++;
        if (GameScreen.paintedCount > paintLimit)
            return;

        if (ownerChar != null)
            (x, y) = (ownerChar.cx, ownerChar.cy + GameCanvas.groundOffset);
        if (ownerMonster != null)
            (x, y) = (ownerMonster.x, ownerMonster.y + GameCanvas.groundOffset);

        if ((uint)frameIndex >= (uint)template.frames.Length)
            return;
        var frame = template.frames[frameIndex];
        int left = x + offsetX + frame.dx, top = y + offsetY + frame.dy;
        if (isSeen(left, top))
            IconImageStore.drawIcon(g, frame.imageId, left, top, transform, AnchorConst.VCENTER_HCENTER);
    }
}
