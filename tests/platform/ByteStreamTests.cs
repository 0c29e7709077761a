namespace Quorvane.Tests;

public class ByteStreamTests
{
    static ByteReader over(params int[] bytes) => new([.. bytes.Select(b => (sbyte)b)]);

    [Fact]
    public void valuesAreBigEndianAndSigned()
    {
        Assert.Equal(-2, over(0xFF, 0xFE).readShort());
        Assert.Equal(65534, over(0xFF, 0xFE).readUnsignedShort());
        Assert.Equal(int.MinValue, over(0x80, 0, 0, 0).readInt());
        Assert.Equal(-2L << 32 | 0x80000001, over(0xFF, 0xFF, 0xFF, 0xFE, 0x80, 0, 0, 1).readLong());
        Assert.False(over(0xFF).readBoolean());
        Assert.True(over(0x7F).readBoolean());
    }

    [Fact]
    public void whatIsWrittenReadsBackAcrossManyGrowths()
    {
        var writer = new ByteWriter();
        for (int i = 0; i < 500; i++)
        {
            writer.writeInt(i * 7_654_321);
            writer.writeShort(70_000);
            writer.writeUTF("Đập " + i);
        }

        var reader = new ByteReader(writer.toByteArray()!);
        for (int i = 0; i < 500; i++)
        {
            Assert.Equal(i * 7_654_321, reader.readInt());
            Assert.Equal(unchecked((short)70_000), reader.readShort());
            Assert.Equal("Đập " + i, reader.readUTF());
        }
        Assert.Equal(0, reader.available());
    }

    [Fact]
    public void aTextCutShortEndsTheReadingAndNotTheProgram()
    {
        ByteReader reader = over(0, 3, 'a', 'b');
        Assert.Throws<EndOfStreamException>(() => reader.readUTF());
        Assert.Equal(0, reader.available());
        Assert.ThrowsAny<Exception>(() => over(0x80, 0).readUTF());
        Assert.ThrowsAny<Exception>(() => over(1, 2, 3).readInt());
    }

    [Fact]
    public void aTextTooLongForItsCountSpoilsNothing()
    {
        var writer = new ByteWriter();
        writer.writeByte(5);
        Assert.Throws<ArgumentException>(() => writer.writeUTF(new string('x', 65_536)));
        writer.writeByte(6);
        Assert.Equal([5, 6], writer.toByteArray()!);
    }

    [Theory]
    [InlineData(new[] { 0, 0, 0, 2, 10, 11 }, true)]
    [InlineData(new[] { 0, 0, 0, 5, 10 }, false)]
    [InlineData(new[] { 0x7F, 0xFF, 0xFF, 0xFF, 10 }, false)]
    [InlineData(new[] { 0xFF, 0xFF, 0xFF, 0xFF, 10 }, false)]
    [InlineData(new[] { 0, 0 }, false)]
    public void aBlobWithAFalseLengthIsNullAndNobodyReadsItsBytesAsFields(int[] bytes, bool whole)
    {
        ByteReader reader = over(bytes);
        sbyte[]? blob = FormatUtil.readByteArray(reader);
        Assert.Equal(whole ? new sbyte[] { 10, 11 } : null, blob);
        Assert.Equal(0, reader.available());
    }
}
