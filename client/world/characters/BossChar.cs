namespace Quorvane.World;

/// <summary>A character that the server can turn into a boss with attacks of its own.</summary>
public sealed class BossChar : Char
{
    public const int None = -1, Cast = 0, Rise = 1, Stance = 2, Dash = 3;

    public sbyte action = None;
    public int frameIndex;
    public new int frame;
    public int savedDir;
    public bool shotFlying;
    public int shotOffset;
    public new int targetX, targetY;
    public Char?[] targets = [];
    public int[] damages = [];
    public int targetIndex;
    public AnimEffect? grabEffect;
    public Char? grabbed;

    public static EffectData? sprite, sprite2;

    public void setAttack(sbyte action, int x, int y, Char?[] targets, int[] damages) { }
    public void grab(int targetId) { }
    /// <summary>Lets go of a grabbed character.</summary>
    public void dropGrab() { }
    public override void update() { }
    public override void paint(DrawContext g) { }
}
