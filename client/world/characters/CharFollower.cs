namespace Quorvane.World;

/// <summary>A small animated companion that floats beside a character; the character places, updates and paints it.</summary>
public sealed class CharFollower
{
    public short imageId;

    /// <summary>1 as drawn, any other value mirrored.</summary>
    public int facing;

    public int frame;
    public int targetX;
    public int targetY;
    public int x;
    public int y;

    /// <summary>Below 1: the default animation, which also bobs.</summary>
    public int frameCount = -1;

    public int frameWidth;
    public int frameHeight;
    public int[] frames = [0, 1, 2, 1];
    public int framePos;

    public void setAnimation(int frameCount, int[] frames, int frameWidth, int frameHeight) { }

    public void update() { }

    public void paint(DrawContext g) { }

    /// <summary>Plays the puff in which it goes; the character then drops it.</summary>
    public void remove() { }
}
