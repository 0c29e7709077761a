/*
 * Builds small sprites byte by byte, reads them back and plays them through AnimEffect and its
 * layers. bytes() and part() write the data, sprite() turns it into an EffectData with an image,
 * and play() records which frame shows after each update. Tests of playback put a sprite into the
 * static cache before they create an effect with the same id, since the effect gets its frames by
 * that id. Cache, layers and the list of used ids are shared static state, which is why the tests
 * run through one ClientHost.
 */
namespace Quorvane.Tests;

/// <summary>The byte layouts of sprites and the animations that play them.</summary>
[Collection("client")]
public class SpriteTests
{
    readonly ClientHost host;

    public SpriteTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    /// <summary>Two pieces, 10 x 8 at (0, 0) and 6 x 4 at (10, 0); frame 0 shows both, frame 1 the first.</summary>
    static sbyte[] bytes(short[] sequence, int sizeKind = 1)
    {
        var writer = new ByteWriter();
        writer.writeByte(2);
        for (int i = 0; i < 2; i++)
        {
            writer.writeByte(i);
            // Only the piece's position changes with the size kind: one byte for each coordinate
            // in kind 1, two in the other layout. Width and height stay single bytes.
            if (sizeKind == 1)
            {
                writer.writeByte(10 * i);
                writer.writeByte(0);
            }
            else
            {
                writer.writeShort(10 * i);
                writer.writeShort(0);
            }
            writer.writeByte(i == 0 ? 10 : 6);
            writer.writeByte(i == 0 ? 8 : 4);
        }
        // The number of frames is a short, while the number of parts in front of each frame is a
        // byte. The parts refer to pieces by the numbers written above.
        writer.writeShort(2);
        writer.writeByte(2);
        part(writer, 5, 3, 0);
        part(writer, -4, -2, 1);
        writer.writeByte(1);
        part(writer, 0, 0, 0);
        writer.writeShort(sequence.Length);
        foreach (short value in sequence)
            writer.writeShort(value);
        return writer.toByteArray()!;
    }

    /// <summary>
    /// One part takes five bytes: two shorts for the offset, then the number of the piece.
    /// </summary>
    static void part(ByteWriter writer, int dx, int dy, int piece)
    {
        writer.writeShort(dx);
        writer.writeShort(dy);
        writer.writeByte(piece);
    }

    static EffectData sprite(int id, params short[] sequence)
    {
        var data = new EffectData { id = id, image = Image.createImage(64, 64) };
        data.readData(bytes(sequence));
        return data;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void eachLayoutGivesTheSameSprite(int sizeKind) => host.run(() =>
    {
        var data = new EffectData { id = 5 };
        // Kind 0 isn't a layout of its own: it reads the one-byte layout through readData, which
        // is given no size kind.
        if (sizeKind == 0)
            data.readData(bytes([0, 1, 1]));
        else
            data.readDataSized(bytes([0, 1, 1], sizeKind), (sbyte)sizeKind);
        Assert.False(data.isDamaged);
        // Piece 0 at (5, 3) reaches from x = 5 to 15 and y = 3 to 11, piece 1 at (-4, -2) from x =
        // -4 to 2 and y = -2 to 2. Together they span 15 + 4 = 19 by 11 + 2 = 13.
        Assert.Equal((19, 13), (data.width, data.height));
        Assert.Equal([0, 1, 1], data.sequence);
        Assert.Equal((10, 6), (data.getPiece(1)!.x, data.getPiece(1)!.w));
    });

    [Fact]
    public void aSpriteCutShortAnywhereIsDrawnAsFarAsItGoes()
    {
        sbyte[] whole = bytes([0, 1, 1, 0]);
        // The whole sprite is 40 bytes long, so every cut from 0 to 39 bytes is tried, which ends
        // the data once inside each field. The full length is left out because it would not be
        // damaged.
        for (int length = 0; length < whole.Length; length++)
        {
            var data = host.run(() =>
            {
                var cut = new EffectData { id = 5, image = Image.createImage(64, 64) };
                cut.readData(whole[..length]);
                return cut;
            });
            Assert.True(data.isDamaged);
            host.draw(g =>
            {
                // Frames -1 and 2 lie just outside the two that exist, and with damaged data even
                // frames 0 and 1 may be missing; painting has to bear that.
                for (int trans = -1; trans <= 3; trans++)
                    for (int frame = -1; frame < 3; frame++)
                        data.paintFrame(g, frame, 50, 50, trans, 2);
            });
        }
    }

    /// <summary>
    /// A negative value closes the run of frames before it and names its slot as value + 500: 3, 4
    /// belong to slot 0 (-500) and 7 to slot 2 (-498). A slot whose run is empty gives no frames.
    /// Slots without a run fall back on another one, 9 on 7 and 20 on 3, 4, or on frame 0 if there
    /// is nothing to use. With id 150 the values aren't split into slots.
    /// </summary>
    [Theory]
    [InlineData(250, new short[] { 3, 4, -500, 7, -498 }, 0, new short[] { 3, 4 })]
    [InlineData(250, new short[] { 3, 4, -500, 7, -498 }, 2, new short[] { 7 })]
    [InlineData(250, new short[] { 3, 4, -500, 7, -498 }, 9, new short[] { 7 })]
    [InlineData(250, new short[] { 3, 4, -500, 7, -498 }, 20, new short[] { 3, 4 })]
    [InlineData(250, new short[] { -500, -499 }, 1, new short[0])]
    [InlineData(250, new short[] { -500, -499 }, 5, new short[] { 0 })]
    [InlineData(150, new short[] { 3, 4, -500 }, 0, new short[] { 0 })]
    public void aSlotPlaysItsOwnFrames(int id, short[] values, int slot, short[] frames) => host.run(() =>
        Assert.Equal(frames, sprite(id, values).getSequence(slot)));

    static List<int> play(AnimEffect effect, int steps)
    {
        var frames = new List<int>();
        for (int i = 0; i < steps; i++)
        {
            effect.update();
            // -1 stands for an effect that isn't visible, so a recorded list shows the end of an
            // animation as well as its frames.
            frames.Add(effect.visible ? effect.frame : -1);
        }
        return frames;
    }

    /// <summary>
    /// The sequence is 5, 6, 7, but the recorded frames start at 6, as the position moves on before
    /// the frame is noted, and 5 doesn't turn up on later rounds either.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, new[] { 6, 7, 6, 7, 6, 7 }, true)]
    [InlineData(2, 1, new[] { 6, 7, 6, -1 }, false)]
    [InlineData(-1, -1, new[] { 6, 7 }, false)]
    public void aPlainEffectRunsAsOftenAsItsCreatorWants(int loops, int wait, int[] frames, bool stays) => host.run(() =>
    {
        AnimEffect.cacheData(sprite(30, 5, 6, 7));
        var effect = new AnimEffect(30, 100, 100, 2, loops, wait);
        AnimEffectLayers.add(effect);
        // All but the last update are played first, so that the effect can be seen still in its
        // layer; the last one then decides whether it stays.
        Assert.Equal(frames[..^1], play(effect, frames.Length - 1));
        Assert.NotNull(AnimEffectLayers.find(30));
        Assert.Equal(frames[^1], play(effect, 1)[0]);
        Assert.Equal(stays, AnimEffectLayers.find(30) != null);
    });

    [Fact]
    public void aLoopGoesOnToItsEndWhenThePlayerComesNear() => host.run(() =>
    {
        AnimEffect.cacheData(sprite(30, 0, 1, 2, 3, 4, 5, 6, 7));
        var me = Char.myCharacter();
        (me.cx, me.cy) = (1000, 100);
        var effect = new AnimEffect(30, 100, 100, 2, -1, 1) { mode = 0, rangeStart = 2, rangeEnd = 5 };
        // With the player 900 pixels away the effect circles inside its range. rangeEnd is
        // exclusive: start 2 and end 5 give the frames 2 to 4.
        Assert.All(play(effect, 30), frame => Assert.InRange(frame, 2, 4));

        // Waiting for position 3 fixes the place in the loop, so what follows is predictable. With
        // the player 20 pixels away, the next update shows frame 6, past the range, and the one
        // after hides the effect.
        while (effect.seqPos != 3)
            effect.update();
        me.cx = 120;
        Assert.Equal([6, -1], play(effect, 2));
    });

    [Fact]
    public void fiveEffectsShareOneFileAndAllGetItsAnswer() => host.run(() =>
    {
        for (int id = 42; id <= 46; id++)
            AnimEffectLayers.add(new AnimEffect(id, 0, 0, 1, -1, 1));
        foreach (int i in Enumerable.Range(0, 5))
            AnimEffect.findData(42 + i)!.image = null;
        // The ids 42 to 46 all wait for the one file 106, so its list has to hold five entries.
        Assert.Equal(5, AnimEffect.waitingFor(106).size());
        // Each frame stays for five updates, so a round takes ten and the eleventh update starts
        // again with frame 4.
        Assert.Equal([4, 4, 4, 4, 4, 5, 5, 5, 5, 5, 4], play(AnimEffectLayers.find(44)!, 11));
    });

    [Fact]
    public void theCacheDropsTheOldestSpritesAndAMapChangeTheUnusedOnes() => host.run(() =>
    {
        for (int id = 300; id < 326; id++)
            AnimEffect.cacheData(new EffectData { id = id });
        // Of the 26 sprites 300 to 325 the last 21 remain, which are 305 to 325; 304 is the
        // youngest that had to go.
        Assert.Equal(21, AnimEffect.dataCache.size());
        Assert.Null(AnimEffect.findData(304));

        _ = new AnimEffect(30, 0, 0, 1, 1, 1);
        // Emptying the list makes 30 count as unused, while 31, created afterwards, is listed
        // again. Releasing drops 30 only; 305 stays although no effect here has played it.
        AnimEffect.usedIds.removeAllElements();
        _ = new AnimEffect(31, 0, 0, 1, 1, 1);
        AnimEffect.releaseUnusedData();
        Assert.Null(AnimEffect.findData(30));
        Assert.NotNull(AnimEffect.findData(31));
        Assert.NotNull(AnimEffect.findData(305));
    });

    [Fact]
    public void aBrokenEffectLeavesItsLayerAndTheOthersGoOn() => host.run(() =>
    {
        AnimEffect.cacheData(sprite(30, 5, 6, 7));
        // A range of negative positions points outside the sequence, so this effect fails when it
        // is updated. It is added first, so its failure comes before the turn of the healthy
        // effect, here called sound.
        AnimEffectLayers.add(new AnimEffect(30, 0, 0, 1, -1, 1) { mode = 0, rangeStart = -9, rangeEnd = -5 });
        var sound = new AnimEffect(30, 0, 0, 1, -1, 1);
        AnimEffectLayers.add(sound);
        AnimEffectLayers.updateAll();
        AnimEffectLayers.updateAll();
        Assert.Equal(1, AnimEffectLayers.effects.size());
        // A position other than 0 shows that the healthy effect was really updated and didn't just
        // remain in the list.
        Assert.NotEqual(0, sound.seqPos);
    });
}
