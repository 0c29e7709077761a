namespace Quorvane.Art;

/// <summary>Every frame of one figure on a ground line, to look for gaps at neck and hip, fists over eyes, and feet beside the line.</summary>
static class FigureSheet
{
    const int Columns = 11, CellWidth = 50, CellHeight = 60, Ground = 50;

    public static int make(string file, int zoom, int head, int body)
    {
        var look = Characters.players.First(p => p.part == head).head;
        var suit = Wardrobe.suits.First(s => s.body == body).suit;
        using var g = new Canvas(Columns * CellWidth, Poses.frames.Length / Columns * CellHeight);
        g.box(0, 0, Columns * CellWidth, CellHeight * Columns, 0xBFE3DC);
        for (int i = 0; i < Poses.frames.Length; i++)
        {
            var frame = Poses.frames[i];
            g.at(i % Columns * CellWidth + CellWidth / 2, i / Columns * CellHeight + Ground, () =>
            {
                g.box(-22, 0, 44, 1, 0x7FB08A);
                piece(frame.head, Heads.draw(look, frame.head.piece));
                piece(frame.legs, Clothes.legs(suit, frame.legs.piece));
                piece(frame.body, Clothes.body(suit, frame.body.piece));
            });
        }
        File.WriteAllBytes(file, Png.encode(g[Array.IndexOf(Canvas.zooms, zoom)], 0));
        return 0;
        void piece((int piece, int x, int up) place, Drawing drawing) => g.at(place.x, -place.up, drawing);
    }
}
