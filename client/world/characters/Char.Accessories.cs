/*
 * Draws the thing on a character's back and the hat, which has a layer behind and one in front.
 * Both get their pictures on demand: painting a bag with unknown frames requests them from the
 * server, and painting a hat looks up its strip. The four strip fields are a cache for one hat id,
 * emptied by forgetOtherHat when the hat changes. The pose decides the offsets, and dir mirrors
 * them.
 */
namespace Quorvane.World;

// What is worn over the body: the thing on the back, hats and glowing eyes.
public partial class Char
{
    const int RedEyeHead = 934;

    public int redEyeIndex;
    public long redEyeNextTime;
    int[] redEyeFrames = redEyeFramesFirst;
    public int headAnimTick;

    FrameStrip? hatBack, hatFront, hatBackSide, hatFrontSide;
    /// <summary>
    /// The hat id that the four strips belong to.
    /// </summary>
    int hatOfStrips = -1;

    // --- on the back ---

    void paintCarriedBag(DrawContext g, int x, int y, int dir, bool withBag)
    {
        if (ShortIdRegistry.bagFrames.containsKey(bag))
        {
            if (withBag && ShortIdRegistry.bagFrames.get(bag) is { Length: > 0 } frames)
                paintBag(g, frames, x, y, dir, true);
            return;
        }
        // The empty entry goes in first: it marks the bag as requested, so later paints draw
        // nothing instead of asking again.
        ShortIdRegistry.bagFrames.put(bag, []);
        RequestSender.gI().requestBagFrames(bag);
    }

    public void paintBag(DrawContext g, short[] frames, int x, int y, int dir, bool inWorld)
    {
        if (frames.Length == 0)
            return;
        var (lift, back) = bagPlace();
        if (++bagTick > 10000)
            bagTick = 0;
        // Each picture lasts 4 paints: with 3 frames, bagTick 9 gives 9 / 4 % 3 = 2.
        int index = bagTick / 4 % frames.Length;
        if (!inWorld)
            index = previewFrame(frames, index);
        else if (frames.Length > 1 && index <= 1 && !isResting())
        {
            // on the move only the first two pictures are shown
            bagTick = 0;
            // With bagTick held at 0 the next paint lands here again. A bag caught at a later
            // picture first runs on until its index wraps round.
            index = GameCanvas.gameTick % 10 > 5 ? 1 : 0;
        }
        IconImageStore.drawIcon(g, frames[index], dir == 1 ? x - back : x + back, y - lift, transformOf(dir), Centre);
    }

    static int previewFrame(short[] frames, int index) => frames.Length switch
    {
        2 => 1,
        3 => frames[2] < 0 || GameCanvas.gameTick % 10 >= 6 ? 1 : 2,
        _ => index,
    };

    /// <summary>How far above the feet and how far behind the body it hangs.</summary>
    (int lift, int back) bagPlace()
    {
        // The order matters: a skill's hold goes before an attack pose, and that before the
        // movement state. A negative back shifts the bag to the side he faces.
        if (isBodyHeldBySkill())
            return (17, -1);
        if (attackPoseTicks >= 1)
            return (18, 5);
        return statusMe switch
        {
            StateStand => (animTicks % 15 < 5 ? 17 : 18, 8),
            StateRun => (frame < 4 ? 17 : 18, 7),
            StateJump or StateAutoJump => (20, 5),
            StateFall => (frame == 8 ? 16 : 20, 5),
            StateFollow => (17, 8),
            StateFly => frame == 8 ? (23, 0) : (22, 5),
            _ => (0, 0),
        };
    }

    // --- hats ---

    /// <summary>The head is seen from the side in the frames that show its second picture.</summary>
    static bool isSideways(int frame) => frameTable[frame][HeadRow][0] == 1;

    public void paintHatBack(DrawContext g, int frame, int y)
    {
        if (hatId == -1)
            return;
        forgetOtherHat();
        if (isSideways(frame))
            paintHat(g, ref hatBackSide, NamedStrips.HatBackSide, frame, y);
        else
            paintHat(g, ref hatBack, NamedStrips.HatBack, frame, y);
    }

    public void paintHatFront(DrawContext g, int frame, int y)
    {
        if (hatId == -1)
            return;
        forgetOtherHat();
        if (isSideways(frame))
            paintHat(g, ref hatFrontSide, NamedStrips.HatFrontSide, frame, y);
        else
            paintHat(g, ref hatFront, NamedStrips.HatFront, frame, y);
    }

    void forgetOtherHat()
    {
        // paintHat looks up only strips that are null, so without this a new hat would be drawn
        // with the old one's pictures.
        if (hatOfStrips == hatId)
            return;
        hatOfStrips = hatId;
        hatBack = hatFront = hatBackSide = hatFrontSide = null;
    }

    void paintHat(DrawContext g, ref FrameStrip? strip, NamedStrips kind, int frame, int y)
    {
        if (frame >= hatOffsets.Length)
            return;
        if (strip == null)
        {
            // This paint only fetches the strip; the hat appears from the next one on. While
            // nothing is found, each paint looks again.
            strip = kind.find(hatId);
            return;
        }
        var place = hatOffsets[frame];
        paintStrip(g, strip, cx + dir * place[0], y + place[1]);
    }

    /// <summary>The strip's frame of this moment, standing on the point and facing as the character does.</summary>
    void paintStrip(DrawContext g, FrameStrip? strip, int x, int y)
    {
        // The pattern also keeps the modulo from dividing by zero.
        if (strip is { frameCount: > 0 })
            strip.drawFrame(GameCanvas.gameTick / 4 % strip.frameCount, x, y, transformOf(dir), BottomCentre, g);
    }
}
