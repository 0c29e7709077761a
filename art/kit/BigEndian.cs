namespace Quorvane.Art;

/// <summary>Data files and what a server sends: numbers with the high byte first.</summary>
public sealed class BigEndian
{
    readonly List<byte> content = [];

    public byte[] bytes => [.. content];

    public BigEndian int8(int value)
    {
        content.Add(checked((byte)(value < 0 ? value + 256 : value)));
        return this;
    }

    public BigEndian int16(int value) => int8(value >> 8 & 255).int8(value & 255);
    public BigEndian int32(int value) => int16(value >> 16 & 65535).int16(value & 65535);
}
