using System.Buffers.Binary;
using System.Text;

namespace Quorvane.Tests;

/// <summary>Damages messages as somebody would who knows how they are built: counts, lengths, ids, texts, ends.</summary>
sealed class Attacker(int seed)
{
    static readonly long[] numbers = [0, 1, -1, 2, 100, 127, -128, 255, 256, short.MaxValue, short.MinValue, 65_535, int.MaxValue, int.MinValue, long.MaxValue, long.MinValue];

    static readonly string[] texts =
    [
        "", "|", "||", "|x|", "|x|text", "|1|", "|99999999999|a", "|-1|b", "<", ">", "<b", "<c>", "a|b|c<", "\n", "\n\n\n", "\0", "%", "#", "{0}", ":", ",", ".",
        "../../escape", "..", "/", "C:\\escape", "-1", "999999999999", "1.2.3.4", "eff", "\uFFFD\u202E", "😀", new string('W', 300), new string(' ', 100),
    ];

    readonly Random random = new(seed);

    public int next(int count) => random.Next(count);

    public byte[] noise(int length)
    {
        var bytes = new byte[length];
        random.NextBytes(bytes);
        return bytes;
    }

    public byte[] damage(byte[] payload)
    {
        for (int blows = random.Next(3); blows > 0; blows--)
        {
            payload = random.Next(8) switch
            {
                0 => payload[..random.Next(payload.Length + 1)],
                1 => [.. payload, .. noise(random.Next(20))],
                2 or 3 => withText(payload),
                _ => withNumber(payload),
            };
        }
        return payload;
    }

    /// <summary>A number of any width becomes one at which something turns over.</summary>
    byte[] withNumber(byte[] payload)
    {
        int width = 1 << random.Next(4), at = random.Next(payload.Length);
        if (at + width > payload.Length)
            return payload;
        Span<byte> number = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(number, random.Next(4) == 0 ? random.NextInt64() : numbers[random.Next(numbers.Length)]);
        byte[] changed = [.. payload];
        number[(8 - width)..].CopyTo(changed.AsSpan(at));
        return changed;
    }

    /// <summary>Whatever looks like a text gets another one, with its right length.</summary>
    byte[] withText(byte[] payload)
    {
        int start = random.Next(payload.Length + 1);
        for (int at = start; at + 2 <= payload.Length && at < start + 200; at++)
        {
            int length = BinaryPrimitives.ReadUInt16BigEndian(payload.AsSpan(at)), end = at + 2 + length;
            if (end > payload.Length || payload.AsSpan(at + 2, length).ContainsAnyInRange<byte>(0, 9))
                continue;
            byte[] text = Encoding.UTF8.GetBytes(texts[random.Next(texts.Length)]);
            return [.. payload[..at], (byte)(text.Length >> 8), (byte)text.Length, .. text, .. payload[end..]];
        }
        return payload;
    }
}
