using System.Text;

namespace Quorvane.Tests;

/// <summary>Builds payloads in the order in which the protocol lays them out; knows nothing of the client's own writer.</summary>
sealed class Bytes
{
    readonly MemoryStream stream = new();

    public Bytes b(params int[] values)
    {
        foreach (int value in values)
            stream.WriteByte((byte)value);
        return this;
    }

    public Bytes s(params int[] values)
    {
        foreach (int value in values)
            b(value >> 8, value);
        return this;
    }

    public Bytes i(params int[] values)
    {
        foreach (int value in values)
            s(value >> 16, value);
        return this;
    }

    public Bytes l(params long[] values)
    {
        foreach (long value in values)
            i((int)(value >> 32), (int)value);
        return this;
    }

    public Bytes u(string text)
    {
        byte[] utf8 = Encoding.UTF8.GetBytes(text);
        return s(utf8.Length).raw(utf8);
    }

    public Bytes blob(params byte[] data) => i(data.Length).raw(data);

    public Bytes raw(byte[] data)
    {
        stream.Write(data);
        return this;
    }

    public byte[] toArray() => stream.ToArray();
}
