namespace Quorvane.Net;

/// <summary>Reads lists of the protocol without trusting their lengths.</summary>
public static class Payload
{
    /// <summary>The count itself, when that many entries of at least <paramref name="entrySize"/> bytes can still follow.</summary>
    public static int checkedCount(this ByteReader reader, int count, int entrySize)
    {
        if (count < 0 || (long)count * entrySize > reader.available())
            throw new InvalidDataException($"{count} entries announced, {reader.available()} bytes left");
        return count;
    }

    /// <summary>Entries of any kind, each read by the same method.</summary>
    public static T[] readEach<T>(this ByteReader reader, int count, int entrySize, Func<ByteReader, int, T> read)
    {
        var entries = new T[reader.checkedCount(count, entrySize)];
        for (int i = 0; i < entries.Length; i++)
            entries[i] = read(reader, i);
        return entries;
    }

    public static short[] readShorts(this ByteReader reader, int count) => reader.readEach(count, 2, static (r, _) => r.readShort());

    public static long[] readLongs(this ByteReader reader, int count) => reader.readEach(count, 8, static (r, _) => r.readLong());

    public static string[] readTexts(this ByteReader reader, int count) => reader.readEach(count, 2, static (r, _) => r.readUTF());

    public static sbyte[] readSBytes(this ByteReader reader, int count)
    {
        var bytes = new sbyte[reader.checkedCount(count, 1)];
        reader.readFully(bytes);
        return bytes;
    }

    /// <summary>An int length and that many bytes.</summary>
    public static sbyte[] readBlob(this ByteReader reader) => reader.readSBytes(reader.readInt());

    /// <summary>Servers differ in the layout of some messages; the right one ends with the message.</summary>
    public static T readEither<T>(this ByteReader reader, Func<ByteReader, T> usual, Func<ByteReader, T> other)
    {
        int start = reader.position;
        foreach (Func<ByteReader, T> read in (ReadOnlySpan<Func<ByteReader, T>>)[usual, other])
        {
            try
            {
                T value = read(reader);
                if (reader.available() == 0)
                    return value;
            }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException or IndexOutOfRangeException)
            {
                // not laid out this way
            }
            reader.position = start;
        }
        return usual(reader);
    }

    /// <summary>Everything from here to the end; the reader stays where it is.</summary>
    public static sbyte[] copyRest(this ByteReader reader)
    {
        reader.mark(0);
        sbyte[] rest = reader.readSBytes(reader.available());
        reader.reset();
        return rest;
    }
}
