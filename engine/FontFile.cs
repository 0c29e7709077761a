using System.Buffers.Binary;

namespace Quorvane.Engine;

/// <summary>Reads font files. The glyph decoder trusts what it reads, so a damaged file must not reach it.</summary>
static class FontFile
{
    const int DirectoryStart = 12, EntrySize = 16;

    /// <summary>Throws InvalidDataException when the file is no whole TrueType font.</summary>
    internal static byte[] read(string path)
    {
        byte[] font = File.ReadAllBytes(path);
        if (!isWhole(font))
            throw new InvalidDataException("The font file is damaged.");
        return font;
    }

    /// <summary>Every table must lie in the file and have the sum that the directory gives.</summary>
    static bool isWhole(ReadOnlySpan<byte> font)
    {
        if (font.Length < DirectoryStart)
            return false;
        int tables = BinaryPrimitives.ReadUInt16BigEndian(font[4..]);
        if (tables == 0 || font.Length < DirectoryStart + tables * EntrySize)
            return false;

        for (int i = 0; i < tables; i++)
        {
            var entry = font.Slice(DirectoryStart + i * EntrySize, EntrySize);
            uint sum = BinaryPrimitives.ReadUInt32BigEndian(entry[4..]);
            uint start = BinaryPrimitives.ReadUInt32BigEndian(entry[8..]), length = BinaryPrimitives.ReadUInt32BigEndian(entry[12..]);
            if ((ulong)start + length > (ulong)font.Length)
                return false;

            var table = font.Slice((int)start, (int)length);
            // the head table holds a sum over the whole file, which its own sum leaves out
            uint left = entry.StartsWith("head"u8) && length >= 12 ? BinaryPrimitives.ReadUInt32BigEndian(table[8..]) : 0;
            if (sumOf(table) - left != sum)
                return false;
        }
        return true;
    }

    static uint sumOf(ReadOnlySpan<byte> table)
    {
        uint sum = 0;
        for (; table.Length >= 4; table = table[4..])
            sum += BinaryPrimitives.ReadUInt32BigEndian(table);
        for (int i = 0; i < table.Length; i++)
            sum += (uint)table[i] << (24 - 8 * i);
        return sum;
    }
}
