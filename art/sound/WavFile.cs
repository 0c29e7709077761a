/*
 * Turns samples between -1 and 1 into the bytes of a WAV file. Both plain and packed hand their
 * format figures and a function that writes the samples to file, which puts the headers around the
 * result. For packed sound one Coder for each channel keeps its state through the whole track;
 * startBlock must come before the calls to next that fill a block.
 */
using System.Text;

namespace Quorvane.Art.Audio;

/// <summary>Sound files. Effects are stored as they are; music is packed into a quarter.</summary>
public static class WavFile
{
    const int BlockBytes = 1024; // for each channel

    /// <summary>16 bits, one channel.</summary>
    public static byte[] plain(double[] samples) => file(1, 1, 2, 16, [], samples.Length, w =>
    {
        foreach (double v in samples)
            w.Write(sample(v));
    });

    /// <summary>IMA ADPCM: 4 bits for each step from one sample to the next. Every block starts anew from a full sample.</summary>
    public static byte[] packed(params double[][] sides)
    {
        // The 4 bytes at the head hold one full sample and the other 1020 hold two steps each:
        // 1020 * 2 + 1 = 2041.
        int perBlock = (BlockBytes - 4) * 2 + 1, length = sides[0].Length;
        return file(0x11, sides.Length, BlockBytes * sides.Length, 4, BitConverter.GetBytes((short)perBlock), length, w =>
        {
            // The array is needed, as a lazy query would make fresh coders, without their state,
            // at every pass.
            var coders = sides.Select(side => new Coder(side)).ToArray();
            for (int at = 0; at < length; at += perBlock)
            {
                foreach (var coder in coders)
                    coder.startBlock(w, at);
                // Channels take turns every 4 bytes, which are 8 samples. The left call of next
                // runs first, so the earlier sample lands in the low half of the byte.
                for (int word = 0; word < (BlockBytes - 4) / 4; word++)
                    foreach (var coder in coders)
                        for (int pair = 0; pair < 4; pair++)
                            w.Write((byte)(coder.next() | coder.next() << 4));
            }
        });
    }

    static byte[] file(short format, int channels, int blockAlign, int bits, byte[] extra, int length, Action<BinaryWriter> content)
    {
        // The content is written first, since its size has to stand before it.
        var data = new MemoryStream();
        content(new BinaryWriter(data));
        var result = new MemoryStream();
        var w = new BinaryWriter(result);
        void chunk(string name, int size)
        {
            w.Write(Encoding.ASCII.GetBytes(name));
            w.Write(size);
        }
        int bytesPerSecond = format == 1 ? Wave.Rate * blockAlign : (int)((long)Wave.Rate * blockAlign / BitConverter.ToInt16(extra));
        int formatSize = extra.Length == 0 ? 16 : 18 + extra.Length;
        // Counts all that follows this header: 48 bytes and the data for plain sound, 52 and the
        // data for packed, whose format part is 20 long.
        chunk("RIFF", 4 + 8 + formatSize + 12 + 8 + (int)data.Length);
        w.Write(Encoding.ASCII.GetBytes("WAVE"));
        chunk("fmt ", formatSize);
        w.Write(format);
        w.Write((short)channels);
        w.Write(Wave.Rate);
        w.Write(bytesPerSecond);
        w.Write((short)blockAlign);
        w.Write((short)bits);
        if (extra.Length > 0)
        {
            w.Write((short)extra.Length);
            w.Write(extra);
        }
        chunk("fact", 4); // the exact length, so that a loop closes
        w.Write(length);
        chunk("data", (int)data.Length);
        w.Write(data.ToArray());
        return result.ToArray();
    }

    /// <summary>
    /// Without the clamp a value beyond 1 would not fit 16 bits.
    /// </summary>
    static short sample(double v) => (short)Math.Round(Math.Clamp(v, -1, 1) * 32767);

    sealed class Coder(double[] side)
    {
        static readonly int[] moves = [-1, -1, -1, -1, 2, 4, 6, 8];
        static readonly int[] steps =
        [
            7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 19, 21, 23, 25, 28, 31, 34, 37, 41, 45, 50, 55, 60, 66, 73, 80, 88, 97, 107, 118, 130, 143, 157, 173, 190, 209, 230, 253,
            279, 307, 337, 371, 408, 449, 494, 544, 598, 658, 724, 796, 876, 963, 1060, 1166, 1282, 1411, 1552, 1707, 1878, 2066, 2272, 2499, 2749, 3024, 3327, 3660, 4026,
            4428, 4871, 5358, 5894, 6484, 7132, 7845, 8630, 9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767,
        ];

        /// <summary>
        /// The place in steps, the sample as a player will have rebuilt it, and the next sample to
        /// read.
        /// </summary>
        int index, value, place;

        public void startBlock(BinaryWriter w, int at)
        {
            place = at;
            // Beyond the end of the track silence fills the last block.
            value = sample(at < side.Length ? side[at] : 0);
            place++;
            w.Write((short)value);
            // The step size carries over from the block before, and a player learns it here.
            w.Write((byte)index);
            w.Write((byte)0);
        }

        public int next()
        {
            int wanted = sample(place < side.Length ? side[place] : 0);
            place++;
            int step = steps[index];
            // From value 0 with step 7, a wanted 10 gives code 10 * 4 / 7 = 5. That is played as 0
            // + 7 + 1 = 8, and the index moves up by 4, to step 11.
            int difference = wanted - value, code = Math.Min(7, Math.Abs(difference) * 4 / step);
            int change = step >> 3;
            if ((code & 4) != 0)
                change += step;
            if ((code & 2) != 0)
                change += step >> 1;
            if ((code & 1) != 0)
                change += step >> 2;
            if (difference < 0)
                (code, change) = (code | 8, -change);
            // Follows what was coded, not what was wanted, so the next difference makes up for the
            // error of this one.
            value = Math.Clamp(value + change, -32768, 32767);
            index = Math.Clamp(index + moves[code & 7], 0, steps.Length - 1);
            return code;
        }
    }
}
