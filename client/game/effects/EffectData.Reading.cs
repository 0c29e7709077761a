namespace Quorvane.Game;

// the byte layout of a sprite; three readers differ in the width of a piece's corner and in how they take the sequence
public sealed partial class EffectData
{
    /// <summary>Ids above this carry a sequence for each of several slots.</summary>
    const int lastIdWithoutSlots = 200;
    const int slotMarker = 500;

    public void readData(ByteReader reader) => read(reader, wideCorner: false, withSlots: id > lastIdWithoutSlots, "LOI TAI readData cua EffectDAta ");

    public void readData(sbyte[] bytes) => readData(new ByteReader(bytes));

    /// <summary>False when the client has no such file.</summary>
    public bool readData(string path)
    {
        if (openPacked(path) is not { } reader)
            return false;
        readData(reader);
        return true;
    }

    public void readDataSized(ByteReader reader, sbyte sizeKind) => read(reader, wideCorner: sizeKind != 1, withSlots: false, null);

    public void readDataSized(sbyte[] bytes, sbyte sizeKind) => readDataSized(new ByteReader(bytes), sizeKind);

    public void readDataSingle(ByteReader reader)
    {
        read(reader, wideCorner: false, withSlots: false, "1");
        GameUtil.log("size IMG==========" + pieces.Length);
    }

    /// <summary>False when the client has no such file.</summary>
    public bool readDataSingle(string path)
    {
        if (openPacked(path) is not { } reader)
            return false;
        readDataSingle(reader);
        return true;
    }

    /// <summary>The packed sprite of an effect; empty when the client has no such file.</summary>
    public static EffectData loadPacked(int id)
    {
        var data = new EffectData { id = id };
        data.readDataSingle($"/x{DrawContext.zoomLevel}/effectdata/{id}/data");
        data.image = GameCanvas.loadImage($"/effectdata/{id}/img.png");
        return data;
    }

    static ByteReader? openPacked(string path) =>
        ResourceLoader.readBytes(Main.res + path) is { } bytes ? new ByteReader(bytes.toSbyteArray()) : null;

    void read(ByteReader reader, bool wideCorner, bool withSlots, string? complaint)
    {
        isDamaged = false;
        try
        {
            readPieces(reader, wideCorner);
            readFrames(reader);
            readSequence(reader);
            if (withSlots)
                splitSequence();
        }
        catch (Exception e)
        {
            isDamaged = true;
            if (complaint != null)
                DebugLog.logError(complaint + e.Message);
            ErrorLog.once("effect data " + id, e);
        }
    }

    void readPieces(ByteReader reader, bool wideCorner)
    {
        pieces = new FramePiece[count(reader.readByte(), reader, leastSize: wideCorner ? 7 : 5)];
        for (int i = 0; i < pieces.Length; i++)
            pieces[i] = new FramePiece
            {
                id = reader.readByte(),
                x = wideCorner ? reader.readShort() : reader.readUnsignedByte(),
                y = wideCorner ? reader.readShort() : reader.readUnsignedByte(),
                w = reader.readUnsignedByte(),
                h = reader.readUnsignedByte(),
            };
    }

    void readFrames(ByteReader reader)
    {
        frames = new AnimFrame[count(reader.readShort(), reader, leastSize: 1)];
        Array.Fill(frames, AnimFrame.empty);
        for (int i = 0; i < frames.Length; i++)
        {
            frames[i] = readFrame(reader);
            if (i == 0)
                measure(frames[0]);
        }
    }

    static AnimFrame readFrame(ByteReader reader)
    {
        int parts = count(reader.readByte(), reader, leastSize: 5);
        var frame = new AnimFrame { dx = new short[parts], dy = new short[parts], pieceIds = new sbyte[parts] };
        for (int i = 0; i < parts; i++)
            (frame.dx[i], frame.dy[i], frame.pieceIds[i]) = (reader.readShort(), reader.readShort(), reader.readByte());
        return frame;
    }

    /// <summary>The box of a frame and of its origin; takes pieces by their position, which is their id.</summary>
    void measure(AnimFrame frame)
    {
        int left = 0, top = 0, right = 0, bottom = 0;
        for (int i = 0; i < frame.pieceIds.Length; i++)
        {
            var piece = pieces[frame.pieceIds[i]];
            left = Math.Min(left, frame.dx[i]);
            right = Math.Max(right, frame.dx[i] + piece.w);
            top = Math.Min(top, frame.dy[i]);
            bottom = Math.Max(bottom, frame.dy[i] + piece.h);
            (width, height) = (right - left, bottom - top);
        }
    }

    void readSequence(ByteReader reader)
    {
        sequence = new short[count(reader.readShort(), reader, leastSize: 2)];
        for (int i = 0; i < sequence.Length; i++)
            sequence[i] = reader.readShort();
    }

    /// <summary>A value below 0 closes a slot: -500 slot 0, -499 slot 1, and so on. Slots left without frames share those of slot 2.</summary>
    void splitSequence()
    {
        int start = 0;
        bool anyFrame = false;
        for (int i = 0; i < sequence.Length; i++)
        {
            if (sequence[i] >= 0)
            {
                anyFrame = true;
                continue;
            }
            sequences[Math.Abs(sequence[i] + slotMarker)] = sequence[start..i];
            start = i + 1;
        }

        if (!anyFrame)
            sequences[0] = [];
        else
            for (int slot = 0; slot < sequences.Length; slot++)
                sequences[slot] ??= sequences[2];
    }

    /// <summary>A count that can't be true for the bytes that are left ends the reading before it costs memory.</summary>
    static int count(int value, ByteReader reader, int leastSize) =>
        value >= 0 && value * leastSize <= reader.available()
            ? value
            : throw new InvalidDataException($"{value} entries in {reader.available()} bytes");
}
