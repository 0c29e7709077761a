namespace Quorvane.Game;

/// <summary>A sprite: one picture cut into pieces, frames put together from them, and the order the frames play in.</summary>
public sealed partial class EffectData
{
    public Image? image;
    public FramePiece[] pieces = [];
    public AnimFrame[] frames = [];
    public short[] sequence = [];
    public short[]?[] sequences = new short[16][];
    public int id;
    /// <summary>Size of frame 0 together with its origin; 0 until read.</summary>
    public int width, height;
    /// <summary>As the server's answer names it; 1 and 2 bring a frame table, and kind 2 plays from it.</summary>
    public sbyte dataKind;

    public void readData(ByteReader reader) { }
    public void readData(sbyte[] bytes) { }
    public void readData(string path) { }
    public void readDataSized(ByteReader reader, sbyte sizeKind) { }
    public void readDataSized(sbyte[] bytes, sbyte sizeKind) { }
    public void readDataSingle(ByteReader reader) { }
    public void readDataSingle(string path) { }

    public FramePiece? getPiece(sbyte id) => null;
    public short[] getSequence(int slot) => [];
    /// <summary>Draws one frame: trans 0 plain, 1 mirrored, 2 turned, -1 plain and never lifted.</summary>
    public void paintFrame(DrawContext g, int frame, int x, int y, int trans, int layer) { }
}

/// <summary>A rectangle of the picture.</summary>
public sealed class FramePiece
{
    public int id, x, y, w, h;
}

/// <summary>Pieces and where they lie about the origin: three arrays of the same length.</summary>
public sealed class AnimFrame
{
    public short[] dx = [], dy = [];
    public sbyte[] pieceIds = [];
}
