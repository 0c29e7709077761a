namespace Quorvane.Game;

/// <summary>A sprite: one picture cut into pieces, frames put together from them, and the order the frames play in.</summary>
public sealed partial class EffectData
{
    static readonly short[] onlyFirstFrame = [0];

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
    /// <summary>The data ended early or made no sense; what came before that is kept.</summary>
    public bool isDamaged;

    public FramePiece? getPiece(sbyte id)
    {
        foreach (var piece in pieces)
            if (piece.id == id)
                return piece;
        return null;
    }

    /// <summary>The frames of a slot; slot 0 stands in for those that don't exist.</summary>
    public short[] getSequence(int slot)
    {
        int known = (uint)slot < (uint)sequences.Length ? slot : 0;
        return sequences.Length > 0 && sequences[known] is { } frames ? frames : onlyFirstFrame;
    }

    /// <summary>Draws one frame: trans 0 plain, 1 mirrored, 2 turned, -1 plain and never lifted.</summary>
    public void paintFrame(DrawContext g, int frame, int x, int y, int trans, int layer)
    {
        if (image == null || (uint)frame >= (uint)frames.Length)
            return;

        int top = layer is 1 or 2 or 3 && trans != -1 ? y - GameCanvas.groundOffset : y;
        var parts = frames[frame];
        for (int i = 0; i < parts.pieceIds.Length; i++)
        {
            if (getPiece(parts.pieceIds[i]) is not { } piece)
                continue;
            switch (trans)
            {
                case -1 or 0:
                    paintPiece(g, piece, DrawContext.TRANS_NONE, x + parts.dx[i], top + parts.dy[i], 0);
                    break;
                case 1:
                    paintPiece(g, piece, DrawContext.TRANS_MIRROR, x - parts.dx[i], top + parts.dy[i], AnchorConst.TOP_RIGHT);
                    break;
                case 2:
                    paintPiece(g, piece, DrawContext.TRANS_MIRROR_ROT90, x - parts.dx[i], top + parts.dy[i], AnchorConst.VCENTER_HCENTER);
                    break;
            }
        }
    }

    void paintPiece(DrawContext g, FramePiece piece, int transform, int x, int y, int anchor) =>
        g.drawRegion(image, piece.x, piece.y, piece.w, piece.h, transform, x, y, anchor);
}

/// <summary>A rectangle of the picture.</summary>
public sealed class FramePiece
{
    public int id, x, y, w, h;
}

/// <summary>Pieces and where they lie about the origin: three arrays of the same length.</summary>
public sealed class AnimFrame
{
    public static readonly AnimFrame empty = new();

    public short[] dx = [], dy = [];
    public sbyte[] pieceIds = [];
}
