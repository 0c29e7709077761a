namespace Quorvane.World;

/// <summary>A small animated companion that floats beside a character; the character places, updates and paints it.</summary>
public sealed class CharFollower
{
    public short imageId;

    /// <summary>1 as drawn, any other value mirrored.</summary>
    public int facing;

    public int frame = GameUtil.randomRange(0, 3);

    /// <summary>The point it eases towards, and where it is.</summary>
    public int targetX;
    public int targetY;
    public int x;
    public int y;

    // sixteenths of a pixel that the last step left over
    int fractionX;
    int fractionY;

    /// <summary>Below 1: the default animation, which also bobs.</summary>
    public int frameCount = -1;

    public int frameWidth = 32;
    public int frameHeight = 32;
    public int[] frames = [0, 1, 2, 1];
    public int framePos;

    public void setAnimation(int frameCount, int[] frames, int frameWidth, int frameHeight)
    {
        if (frameCount < 1 || frames.Length == 0)
            return;
        (this.frameCount, this.frames, this.frameWidth, this.frameHeight) = (frameCount, frames, frameWidth, frameHeight);
        framePos = 0;
    }

    public void update()
    {
        ease(targetY, ref y, ref fractionY);
        ease(targetX, ref x, ref fractionX);
        if (GameCanvas.gameTick % 3 != 0)
            return;
        frame = frames[framePos];
        framePos = (framePos + 1) % frames.Length;
    }

    /// <summary>A quarter of the way in each step.</summary>
    static void ease(int target, ref int value, ref int fraction)
    {
        int step = fraction + 4 * (target - value);
        value += step >> 4;
        fraction = step & 15;
    }

    public void paint(DrawContext g) =>
        IconImageStore.drawIconFrame(g, imageId, frame, x, y + 3 + bob(), frameWidth, frameHeight, facing == 1 ? 0 : 2, AnchorConst.VCENTER_HCENTER);

    /// <summary>Plays the puff in which it goes; the character then drops it.</summary>
    public void remove() => EffectInstance.create(60, x, y + 3 + bob(), 1);

    int bob() => frameCount < 1 && GameCanvas.gameTick % 10 > 5 ? 1 : 0;
}
