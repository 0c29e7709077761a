namespace Quorvane.World;

// Effects that a character carries, and fusion.
public partial class Char
{
    public readonly ObjectList<AnimEffect> charEffects = new();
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

    /// <summary>The server lets go of a carried character.</summary>
    public void releaseFromCarry() { }
    public AnimEffect? findCharEffect(int id) => null;
    /// <summary>Mode -1 removes all effects, any other the one with the id.</summary>
    public void removeCharEffect(int mode, int id) { }
    public void addCharEffect(AnimEffect effect) { }
    public void hideByEffect() { }
    public void showAfterEffect() { }
    public void startFusion(int kind) { }
    public void endFusionBody() { }
}
