namespace Quorvane.World;

// How a skill in play looks: the body in the skill's pose under up to three effect layers. Painting steps the frames.
public partial class Char
{
    public EffectTemplate? layerA, layerB, layerC;
    public int layerFrameA, layerFrameB, layerFrameC;
    /// <summary>0 until taken from the skill's frame.</summary>
    public int layerDxA, layerDxB, layerDxC, layerDyA, layerDyB, layerDyC;

    void clearLayers()
    {
        layerA = layerB = layerC = null;
        layerFrameA = layerFrameB = layerFrameC = 0;
        layerDxA = layerDxB = layerDxC = layerDyA = layerDyB = layerDyC = 0;
    }

    void startLayers(CharFrame f)
    {
        if (f.effectA != 0)
        {
            layerA = effectOf(f.effectA);
            layerFrameA = layerDxA = layerDyA = 0;
        }
        if (f.effectB != 0)
        {
            layerB = effectOf(f.effectB);
            layerFrameB = layerDxB = layerDyB = 0;
        }
        if (f.effectC != 0)
        {
            layerC = effectOf(f.effectC);
            layerFrameC = layerDxC = layerDyC = 0;
        }
    }

    /// <summary>Drawn by the game screen while the skill holds the body.</summary>
    public void paintSkillLayers(DrawContext g)
    {
        if (!isBodyHeldBySkill())
            return;
        idleTicks = 0;
        var f = getSkillFrames()![skillFrameIndex];
        frame = f.bodyFrame;
        // out of sight the skill goes on unseen
        bool shown = isBodyShown();
        if (shown)
            paintCharWithoutSkill(g);
        paintLayer(g, shown, ref layerA, ref layerFrameA, ref layerDxA, ref layerDyA, f.effectADx, f.effectADy);
        paintLayer(g, shown, ref layerB, ref layerFrameB, ref layerDxB, ref layerDyB, f.effectBDx, f.effectBDy);
        paintLayer(g, shown, ref layerC, ref layerFrameC, ref layerDxC, ref layerDyC, f.effectCDx, f.effectCDy);
        skillFrameIndex++;
    }

    bool isBodyShown() => !isTakenAway && !isBodyHidden() && isInScreen() && (isMe || !GameScreen.hideOthers);

    void paintLayer(DrawContext g, bool shown, ref EffectTemplate? layer, ref int index, ref int dx, ref int dy, int frameDx, int frameDy)
    {
        if (layer == null)
            return;
        if (index < layer.frames.Length)
        {
            if (dx == 0)
                dx = frameDx;
            if (dy == 0)
                dy = frameDy;
            var picture = layer.frames[index];
            if (shown)
                IconImageStore.drawIcon(g, picture.imageId, cx + dir * (dx + picture.dx), cy + dy + picture.dy, transformOf(dir), Centre);
            index++;
        }
        if (index < layer.frames.Length)
            return;
        layer = null;
        index = dx = dy = 0;
    }
}
