namespace Quorvane.World;

// The body: head, leg and body pieces with bag, hat and eyes.
public partial class Char
{
    /// <summary>Height of the figure; names, bars and marks stand above it.</summary>
    public int height = 32;
    public int headTopY = 32;
    public int bagTick;
    public PartTemplate? headPart, legPart, bodyPart;
    public FrameStrip? hatBack, hatFront, hatBackSide, hatFrontSide;
    public int redEyeIndex;
    public long redEyeNextTime;
    public int headAnimTick;

    public void paintBody(DrawContext g, int x, int y, int dir, int frame, bool withBag) { }
    public void paintCharWithoutSkill(DrawContext g) { }
    public void paintBag(DrawContext g, short[] frames, int x, int y, int dir, bool inWorld) { }
    public void paintHatBack(DrawContext g, int frame, int y) { }
    public void paintHatFront(DrawContext g, int frame, int y) { }
    public void paintRedEye(DrawContext g, int x, int y, int transform, int anchor) { }
    /// <summary>The body and the effect layers of a skill in play.</summary>
    public void paintSkillLayers(DrawContext g) { }
    public void paintShadow(DrawContext g) { }
    public void paintHeadIcon(DrawContext g, int x, int y, bool mirror) { }
    public void paintFaceIcon(DrawContext g, int x, int y, int transform) { }
    public bool isInScreen() => default;
    public bool isOutOfScreenX() => default;
    public void addGroundEffect(int kind) { }
}
