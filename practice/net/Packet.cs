namespace Quorvane.Practice;

/// <summary>A message to a client, built in the order of its layout: b bytes, s shorts, i ints, l longs, z a truth value, u texts.</summary>
public sealed class Packet(int command)
{
    readonly ByteWriter writer = new(64);

    public readonly sbyte command = (sbyte)command;

    public byte[] payload => (byte[])(Array)(writer.toByteArray() ?? []);

    public Packet b(params ReadOnlySpan<int> values)
    {
        foreach (int value in values)
            writer.writeByte(value);
        return this;
    }

    public Packet s(params ReadOnlySpan<int> values)
    {
        foreach (int value in values)
            writer.writeShort(value);
        return this;
    }

    public Packet i(params ReadOnlySpan<int> values)
    {
        foreach (int value in values)
            writer.writeInt(value);
        return this;
    }

    public Packet l(long value) => i((int)(value >> 32), (int)value);

    public Packet z(bool value) => b(value ? 1 : 0);

    public Packet u(string text)
    {
        writer.writeUTF(text);
        return this;
    }

    public Packet raw(byte[] bytes)
    {
        writer.write((sbyte[])(Array)bytes, 0, bytes.Length);
        return this;
    }

    /// <summary>Bytes with their number before them.</summary>
    public Packet blob(byte[] bytes) => i(bytes.Length).raw(bytes);

    /// <summary>Entries of any kind, each written by the same method.</summary>
    public Packet each<T>(IEnumerable<T> entries, Action<Packet, T> write)
    {
        foreach (T entry in entries)
            write(this, entry);
        return this;
    }
}
