namespace Quorvane.Game;

/// <summary>A kind of dart: its pictures by frame and direction, its trail and its sparks.</summary>
public sealed class ShortTableRecord
{
    public short id;
    public short[][] headImages = [];
    public short[][] headUnderImages = [];
    public short[] trailImages = [];
    public short[] trailUnderImages = [];
    public short[] sparkImagesEven = [];
    public short[] sparkImagesOdd = [];

    /// <summary>Percent.</summary>
    public short sparkChance;
    public short stepsPerUpdate;

    /// <summary>1/1024 pixel a step.</summary>
    public int speed;

    /// <summary>Asks for the dart and its trail before it flies.</summary>
    public void fetchPictures()
    {
        foreach (short[][] rows in new[] { headImages, headUnderImages, [trailImages, trailUnderImages, sparkImagesEven, sparkImagesOdd] })
            foreach (short[] row in rows)
                foreach (short image in row)
                    IconImageStore.fetch(image);
    }
}

/// <summary>A head, body, leg or bag of a character: one picture for each pose.</summary>
public sealed class PartTemplate
{
    static readonly int[] pieceCounts = [3, 17, 14, 2];

    public const int Body = 1, Legs = 2;

    /// <summary>0 head, 1 body, 2 leg, 3 other.</summary>
    public int partType;

    /// <summary>Null for a type that doesn't exist.</summary>
    public PartPiece[]? pieces;

    public PartTemplate(int partType)
    {
        this.partType = partType;
        if ((uint)partType < (uint)pieceCounts.Length)
            pieces = new PartPiece[pieceCounts[partType]];
    }

    int fetched;

    /// <summary>Asks for one piece more with each painted frame: whoever begins to run has legs already.</summary>
    public void fetchNextPiece()
    {
        if (pieces != null && fetched < pieces.Length)
            IconImageStore.fetch(pieces[fetched++].id);
    }
}

public sealed class PartPiece
{
    public short id;
    public sbyte dx;
    public sbyte dy;
}

/// <summary>The frames that a character plays for a skill, on the ground and in the air.</summary>
public sealed class SkillAnimation
{
    public int id;
    public int baseValue;
    public int kindByte;
    public CharFrame[] frames = [];
    public CharFrame[] altFrames = [];
}

/// <summary>One frame of a skill: the body's pose, up to three layer effects and what it launches.</summary>
public sealed class CharFrame
{
    public int bodyFrame;
    public int effectA;
    public int effectADx;
    public int effectADy;
    public int effectB;
    public int effectBDx;
    public int effectBDy;
    public int effectC;
    public int effectCDx;
    public int effectCDy;

    /// <summary>1 to 99 a projectile, from 100 on a homing one.</summary>
    public int projectile;
    public int projectileDx;
    public int projectileDy;
}
