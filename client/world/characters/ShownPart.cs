namespace Quorvane.World;

/// <summary>A head, body or legs as they are painted: what was worn before stays until the new one's picture has come.</summary>
struct ShownPart
{
    PartTemplate? newest, older;

    public PartPiece? piece(PartTemplate? part, int[] row)
    {
        var piece = Char.pieceOf(part, row);
        if (piece != null && !IconImageStore.tryFetch(piece.id))
            return Char.pieceOf(part != newest ? newest : older, row) ?? piece;
        if (part != newest)
            (newest, older) = (part, newest);
        return piece;
    }
}
