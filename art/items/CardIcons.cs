namespace Quorvane.Art;

/// <summary>Everybody in the album of cards, small enough for a card's frame: the monsters by their kind, then the faces in the order of the portraits.</summary>
static class CardIcons
{
    const int Size = 22, Reach = 72;

    public static void draw(Output o)
    {
        var icons = new Icons();
        foreach (var (i, monster) in Monsters.portraits.Index())
            icons.add(Icons.AlbumMonsters + i, Size, Size, g => fit(g, monster.draw()));
        Head[] faces = [.. Characters.players.Select(player => player.head), .. Villagers.all.Select(villager => villager.look)];
        foreach (var (i, face) in faces.Index())
            icons.add(Icons.AlbumFaces + i, Size, Size, g => fit(g, Heads.draw(face, 0, withPack: false)));
        icons.write(o.world);
    }

    static void fit(Canvas g, Drawing drawing)
    {
        var seen = Cutout.of(Reach, drawing);
        float scale = Size / (float)Math.Max(seen.width, seen.height);
        drawing.ink = .8f / scale;
        g.at(Size / 2f - (seen.x + seen.width / 2f) * scale, Size / 2f - (seen.y + seen.height / 2f) * scale, drawing, scale, scale);
    }
}
