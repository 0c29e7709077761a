namespace Quorvane.Game;

// how any dart flies and looks: the shots of monsters and the darts of skills
public sealed partial class MonsterShot
{
    const int topSpeed = 8192, speedUp = 1024;
    const int turnStep = 15;

    /// <summary>Flies, but shows nothing: for a kind that the server's table doesn't have.</summary>
    static readonly ShortTableRecord unknownKind = new() { stepsPerUpdate = 2, speed = 2048 };

    public static RandomSource shotRandom = new();

    // sectors of the direction, counted with y upward: where each begins, which picture it shows and how that is turned
    public static readonly int[] directionAngles = [0, 15, 37, 52, 75, 105, 127, 142, 165, 195, 217, 232, 255, 285, 307, 322, 345, 370];
    public static readonly int[] directionTransforms = [0, 0, 0, 7, 6, 6, 6, 2, 2, 3, 3, 4, 5, 5, 5, 1];
    public static readonly sbyte[] directionFrames = [0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1, 0];

    public static new void reset() => shotRandom = new();

    public static ShortTableRecord kindAt(int index)
    {
        if ((uint)index < (uint)GameScreen.darts.Length && GameScreen.darts[index] is { } kind)
            return kind;
        ErrorLog.once("dart kind", new InvalidDataException($"no dart kind {index}"));
        return unknownKind;
    }

    public static int directionIndex(int angle)
    {
        for (int i = 0; i < directionTransforms.Length; i++)
            if (directionAngles[i] <= angle && angle <= directionAngles[i + 1])
                return i;
        return 0;
    }

    /// <summary>At most 15 degrees toward the aim point; straight on when that is near and behind.</summary>
    public static int turn(int angle, int dx, int dy)
    {
        int aim = GameUtil.angleOf(dx, dy);
        int off = aim - angle;
        if (Math.Abs(off) >= 90 && dx * dx + dy * dy <= 64 * 64)
            return angle;
        if (Math.Abs(off) < turnStep)
            return aim;
        return GameUtil.normalizeAngle(angle + (off is >= 0 and < 180 or <= -181 ? turnStep : -turnStep));
    }

    public static int faster(int speed) => speed < topSpeed ? speed + speedUp : speed;

    /// <summary>Drops the points that have lived through all pictures of the trail.</summary>
    public static void ageTrail(ObjectList<EffectPoint> trail, ShortTableRecord kind)
    {
        for (int i = 0; i < trail.size(); i++)
            if (++trail.elementAt(i)!.age >= kind.trailImages.Length)
                trail.removeElementAt(i);
    }

    public static void paintDart(DrawContext g, int x, int y, int angle, ShortTableRecord kind, ObjectList<EffectPoint> trail)
    {
        int sector = directionIndex(360 - angle);
        int column = directionFrames[sector], transform = directionTransforms[sector];
        int row = GameCanvas.gameTick % Math.Max(kind.headUnderImages.Length, 1);

        paintTrail(g, trail, kind.trailUnderImages, from: trail.size() / 2);
        paintHead(g, kind.headUnderImages, row, column, x, y, transform);
        paintTrail(g, trail, kind.trailImages, from: 0);
        paintHead(g, kind.headImages, row, column, x, y, transform);
        paintSparks(g, trail, kind);
    }

    static void paintHead(DrawContext g, short[][] images, int row, int column, int x, int y, int transform)
    {
        if (row < images.Length && column < images[row].Length)
            IconImageStore.drawIcon(g, images[row][column], x, y, transform, AnchorConst.VCENTER_HCENTER);
    }

    static void paintTrail(DrawContext g, ObjectList<EffectPoint> trail, short[] images, int from)
    {
        for (int i = from; i < trail.size(); i++)
            paintPoint(g, trail.elementAt(i)!, images);
    }

    static void paintSparks(DrawContext g, ObjectList<EffectPoint> trail, ShortTableRecord kind)
    {
        var images = GameCanvas.gameTick % 2 == 0 ? kind.sparkImagesEven : kind.sparkImagesOdd;
        for (int i = 0; i < trail.size(); i++)
            if (shotRandom.nextInt(100) < kind.sparkChance)
                paintPoint(g, trail.elementAt(i)!, images);
    }

    static void paintPoint(DrawContext g, EffectPoint point, short[] imagesByAge)
    {
        if (point.age < imagesByAge.Length)
            IconImageStore.drawIcon(g, imagesByAge[point.age], point.x, point.y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
    }
}
