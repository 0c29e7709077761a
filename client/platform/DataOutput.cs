/*
 * Takes values through typed write methods and hands the record back from toByteArray, whose
 * nullable result callers must check.
 */
namespace Quorvane.Platform;

/// <summary>A writer for records.</summary>
public sealed class DataOutput
{
    public DataOutput() { }
    public DataOutput(int size) { }

    public void writeByte(int value) { }
    public void writeShort(int value) { }
    public void writeInt(int value) { }
    public void writeUTF(string text) { }
    public sbyte[]? toByteArray() => null;
    public void close() { }
}
