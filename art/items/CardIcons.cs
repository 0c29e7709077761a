namespace Quorvane.Art;

/// <summary>Everybody in the album of cards, small enough for a card's frame: the monsters by their kind, then the faces in the order of the portraits, which are also cards for the bag.</summary>
static class CardIcons
{
    const int Size = 22, Reach = 72;

    public static void draw(Output o)
    {
        var icons = new Icons();
        foreach (var (i, monster) in Monsters.all.Index())
            icons.add(Icons.AlbumMonsters + i, Size, Size, g => fit(g, monster.portrait(), (Size / 2f, Size / 2f), Size));
        Head[] faces = [.. Characters.players.Select(player => player.head), .. Villagers.all.Select(villager => villager.look)];
        foreach (var (i, face) in faces.Index())
        {
            icons.add(Icons.AlbumFaces + i, Size, Size, g => fit(g, Heads.draw(face, 0, withPack: false), (Size / 2f, Size / 2f), Size));
            icons.add(Icons.FaceCards + i, Size, Size, g => ItemIcons.card(g, Sky, () => fit(g, Heads.draw(face, 0, withPack: false), (11, 9.5f), 12)));
        }
        icons.write(o.world);
    }

    static void fit(Canvas g, Drawing drawing, Point centre, float size)
    {
        var seen = Cutout.of(Reach, drawing);
        float scale = size / Math.Max(seen.width, seen.height);
        drawing.ink = .8f / scale;
        g.at(centre.x - (seen.x + seen.width / 2f) * scale, centre.y - (seen.y + seen.height / 2f) * scale, drawing, scale, scale);
    }
}
