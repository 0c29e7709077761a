namespace Quorvane.World;

// Effects that a character carries, and fusion.
public partial class Char
{
    public readonly ObjectList<AnimEffect> charEffects = new("vEff");
    /// <summary>The effect above the head.</summary>
    public AnimEffect? charEffect;
    /// <summary>An effect shows the character's way out: neither updated nor painted.</summary>
    public bool hiddenByEffect;
    /// <summary>Carried by an effect: only the camera still follows.</summary>
    public bool cameraOnly;
    public bool isFused;
    /// <summary>The fusion is playing and the body is not shown.</summary>
    public bool hiddenBody;
    public int fusionTicks;

    public AnimEffect? findCharEffect(int id)
    {
        for (int i = 0; i < charEffects.size(); i++)
        {
            if (charEffects.elementAt(i) is { } effect && effect.effectId == id)
                return effect;
        }
        return null;
    }

    /// <summary>Mode -1 removes all effects, any other the one with the id.</summary>
    public void removeCharEffect(int mode, int id)
    {
        if (mode == -1)
            charEffects.removeAllElements();
        else if (findCharEffect(id) is { } effect)
            charEffects.removeElement(effect);
    }

    public void addCharEffect(AnimEffect effect)
    {
        removeCharEffect(0, effect.effectId);
        charEffects.addElement(effect);
    }

    public void hideByEffect()
    {
        hiddenByEffect = true;
        AnimEffectLayers.add(new AnimEffect(107, cx, cy + 25, 3, 15, 1));
    }

    public void showAfterEffect()
    {
        hiddenByEffect = false;
        AnimEffectLayers.add(new AnimEffect(107, cx, cy + 25, 3, 10, 1));
    }

    /// <summary>The server lets go of a carried character, who may have been brought into the ground or high above it.</summary>
    public void releaseFromCarry()
    {
        if (cameraOnly)
        {
            cameraOnly = false;
            putAt(cx, groundAt(cx, cy) ? snap(cy) : cy);
            if (!isDying())
                startFall(0);
        }
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
        {
            if (GameScreen.charsOnMap.elementAt(i) is BossChar boss && boss.grabbed == this)
                boss.dropGrab();
        }
    }

    public void startFusion(int kind)
    {
        fusionTicks = 0;
        if (kind is 4 or 5)
        {
            if (isMe)
                RequestSender.gI().fusion(kind);
            AnimEffectLayers.add(new AnimEffect(34, cx, cy + 12, 2, 1, -1));
        }
        else if (kind == 6)
        {
            AnimEffectLayers.add(new AnimEffect(38, cx, cy + 12, 2, 1, -1));
        }
        if (isMe)
        {
            GameCanvas.panel.slideOut();
            inputLocked = true;
        }
        hiddenBody = true;
        isFused = kind != 1;
    }

    public void endFusionBody()
    {
        hiddenBody = false;
        if (isMe)
            inputLocked = false;
        fusionTicks = 0;
    }
}
