namespace Quorvane.World;

// which frames of its sprite a monster plays
public partial class Monster
{
    /// <summary>Monsters narrower than this take quicker steps.</summary>
    const int wideFrom = 31;
    const int plantTemplate = 76, firstLaterTemplate = 73;

    // one entry for each update
    static readonly int[] stand = [0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1];
    static readonly int[] walk = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 2, 2, 2], walkNarrow = [1, 1, 2, 2, 3, 3, 2];
    static readonly int[] near = [4, 5, 6], far = [7, 8, 9], hurt = [0];
    static readonly int[] walkA = [2, 2, 3, 3, 2, 2, 4, 4, 2, 2, 3, 3, 2, 2, 4, 4], walkNarrowA = [2, 2, 3, 3, 2, 2, 4, 4];
    static readonly int[] nearA = [5, 6, 7, 8, 9, 10, 11, 12], farA = [5, 12, 13, 14];
    static readonly int[] walkLater = [1, 1, 1, 1, 2, 2, 2, 2, 1, 1, 1, 1, 3, 3, 3, 3], walkNarrowLater = [1, 1, 2, 2, 1, 1, 3, 3];
    static readonly int[] nearLater = [4, 4, 4, 5, 5, 5, 6, 6, 6, 6, 6], farLater = [7, 7, 7, 8, 8, 8, 9, 9, 9, 9, 9];
    static readonly int[] idle = [0, 0, 0, 0, 1, 1, 1, 1];
    static readonly int[][] noTables = [idle, idle, idle, idle, idle, idle];
    static readonly int[] standPlant = [0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 2], attackPlant = [3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5];

    /// <summary>The sprite frame shown now.</summary>
    public int frame;
    /// <summary>Position in the sequence being played.</summary>
    public int frameIndex;

    public int[] standFrames = stand, walkFrames = walk, walkFramesNarrow = walkNarrow;
    public int[] attackNearFrames = near, attackFarFrames = far, hurtFrames = hurt;
    /// <summary>The server's sequences for this kind, a row for each; not taken yet while needFrameTables is set.</summary>
    public int[][] frameTables = noTables;
    public bool needFrameTables = true;

    /// <summary>An older family of sprites with more frames.</summary>
    bool isGroupA => templateId is >= 58 and <= 65 or 67 or 68;

    void chooseFrames()
    {
        if (templateId == plantTemplate)
        {
            standFrames = walkFrames = walkFramesNarrow = standPlant;
            attackNearFrames = attackFarFrames = attackPlant;
        }
        else if (isGroupA)
            (walkFrames, walkFramesNarrow, attackNearFrames, attackFarFrames) = (walkA, walkNarrowA, nearA, farA);
        else if (templateId >= firstLaterTemplate)
            (walkFrames, walkFramesNarrow, attackNearFrames, attackFarFrames) = (walkLater, walkNarrowLater, nearLater, farLater);
    }

    /// <summary>The table may come later than the sprite; a missing or empty row leaves the built-in sequence.</summary>
    void takeStoredFrames()
    {
        if (!needFrameTables || !usesStoredFrames() || Controller.mobFrameTables.get(getTemplate()!.key) is not { } table)
            return;
        needFrameTables = false;
        frameTables = table;
        takeRow(0, ref standFrames);
        takeRow(1, ref walkFrames);
        takeRow(2, ref walkFramesNarrow);
        takeRow(3, ref attackNearFrames);
        takeRow(4, ref attackFarFrames);
        takeRow(5, ref hurtFrames);
    }

    void takeRow(int row, ref int[] sequence)
    {
        if (row < frameTables.Length && frameTables[row] is { Length: > 0 } frames)
            sequence = frames;
    }

    public void advanceFrame(int[] sequence)
    {
        if (frameIndex >= sequence.Length)
            frameIndex = 0;
        frame = sequence[frameIndex++];
    }

    static int frameNow(int[] sequence) => sequence[GameCanvas.gameTick % sequence.Length];
}
