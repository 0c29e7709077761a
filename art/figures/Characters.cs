/*
 * Draws the heads, bodies and legs of walking figures, gives each picture an icon number and
 * writes the table that assembles them. draw first marks all slots of parts as free, then fills
 * them with players, players in hats, the kite master, suits and villagers. add and addStill
 * register the pictures and claim the slot through place. Only then are the icons and the table
 * written, as table reads the finished parts. Pictures are held in Lazy values, so the icon and
 * its offsets come from one and the same drawing.
 */
namespace Quorvane.Art;

/// <summary>Heads, bodies and legs of everybody who walks on two feet, and the table QV_part that puts them together.</summary>
static class Characters
{
    const uint Freckles = 0x4E9C7C, VeridanEyes = 0x3A2350, Horn = 0xB98A5C;

    /// <summary>By part id. The skin round the eyes is the same for Earth folk and Korrath: they share the picture of closed eyes.</summary>
    public static readonly (int part, Head head)[] players =
    [
        (64, new(SkinA, 0x5E3642, Saffron, EarthHair.knotBack, EarthHair.knotFront)),
        (30, new(SkinA, 0x6B3A3A, Vermilion, EarthHair.braidBack, EarthHair.braidFront)),
        (31, new(SkinA, 0x43415F, Vermilion, EarthHair.bobBack, EarthHair.bobFront)),
        (9, new(SkinB, 0x2F8F7C, 0xD9568A, VeridanHair.leavesBack, VeridanHair.leavesFront) { freckles = Freckles, eyes = VeridanEyes }),
        (29, new(SkinB, 0xE8688A, 0xF9B0A0, VeridanHair.petalsBack, VeridanHair.petalsFront) { freckles = Freckles, eyes = VeridanEyes }),
        (32, new(SkinB, 0x4F9A58, 0x8CCB4E, VeridanHair.sproutBack, VeridanHair.sproutFront) { freckles = Freckles, eyes = VeridanEyes }),
        (6, new(SkinA, 0xE9E2DA, Horn, KorrathHair.woollyBack, KorrathHair.woollyFront) { stripes = Rust }),
        (27, new(SkinA, 0x8C7FA8, Horn, KorrathHair.curlsBack, KorrathHair.curlsFront) { stripes = Rust }),
        (28, new(SkinA, 0x9A4A38, 0xE8D9BC, KorrathHair.hornsBack, KorrathHair.hornsFront) { stripes = Rust }),
    ];

    /// <summary>
    /// A part owns 20 icon numbers, so no part may have more pieces than that. The kite master
    /// takes 140 to 142, the last of the 143 slots; heads in hats count up from 98 and must end
    /// before the next slot in use.
    /// </summary>
    const int PartCount = 143, FirstInHat = 98, PiecesOfPart = 20;
    /// <summary>The boss while he walks about like others: head, body and legs.</summary>
    const int KiteMasterParts = 140;
    const int HeadType = 0, BodyType = 1, LegType = 2, NoType = 3;
    /// <summary>The picture of a body or leg that stands.</summary>
    const int Standing = 1;
    /// <summary>
    /// How far a head, and a body or leg, may stretch from its origin; portrait also clips at
    /// Reach.
    /// </summary>
    const int Reach = 52, BodyReach = 38;

    /// <summary>Icon of each piece, and where it lies in its cell.</summary>
    readonly record struct Piece(int icon, Func<Cutout> picture);

    static readonly (int type, Piece[] pieces)[] parts = new (int, Piece[])[PartCount];

    public static void draw(Output o)
    {
        // Needed before the first place: an untouched slot would have type 0, which is HeadType,
        // and would count as taken.
        Array.Fill(parts, (NoType, []));
        var icons = new Icons();
        foreach (var (part, head) in players)
            addHead(icons, part, head);
        // Hats vary fastest: part 98 is the first player with hat 0, 99 the same player with hat
        // 1. A new hat or player therefore shifts the ids of the heads that follow.
        Head[] inHats = [.. players.SelectMany(player => Hats.all.Index(), (player, hat) => player.head with { hat = hat.Index })];
        for (int i = 0; i < inHats.Length; i++)
            addHead(icons, FirstInHat + i, inHats[i]);
        addHead(icons, KiteMasterParts, KiteMaster.head);
        foreach (var (body, legs, suit) in Wardrobe.suits.Append((KiteMasterParts + 1, KiteMasterParts + 2, KiteMaster.suit)))
        {
            addPieces(icons, body, BodyType, Poses.bodies.Length, pose => Cutout.below(BodyReach, Clothes.body(suit, pose)));
            addPieces(icons, legs, LegType, Poses.legs.Length, pose => Cutout.of(BodyReach, Clothes.legs(suit, pose)));
        }
        // A villager takes three slots in a row, head, body and legs, and gives his id as that of
        // the head.
        foreach (var (head, look, suit) in Villagers.all)
        {
            addHead(icons, head, look);
            addStill(icons, head + 1, BodyType, Poses.bodies.Length, () => Cutout.below(BodyReach, Clothes.body(suit, Standing)));
            addStill(icons, head + 2, LegType, Poses.legs.Length, () => Cutout.of(BodyReach, Clothes.legs(suit, Standing)));
        }
        // Portraits are numbered by their place in the list, players first, so a new player moves
        // the villagers' portraits. Those in hats keep the order of the parts from 98 on.
        addPortraits(icons, Icons.Portraits, [.. players.Select(p => p.head), .. Villagers.all.Select(v => v.look)]);
        addPortraits(icons, Icons.PortraitsInHats, inHats);
        icons.write(o.world);
        o.world.file("tables/QV_part", table);

        o.res.picture("mainImage/myTexture2dmat-trai-dat", 10, 5, g => Heads.closedEyes(g, SkinA));
        o.res.picture("mainImage/myTexture2dmat-veridan", 10, 5, g => Heads.closedEyes(g, SkinB));
    }

    /// <summary>
    /// Piece 2 of part 30 gets Icons.Parts + 602. A piece number of 20 would already be the first
    /// icon of the next part.
    /// </summary>
    static int iconOf(int part, int piece) => Icons.Parts + part * PiecesOfPart + piece;

    /// <summary>Three views with one cut, or names and hats would jump between frames.</summary>
    static void addHead(Icons icons, int part, Head head)
    {
        // All three views are drawn at the first request for any of them, because the common cut
        // can only be found from all three.
        var views = new Lazy<Cutout[]>(() => Cutout.alike(Reach, [.. Enumerable.Range(0, 3).Select<int, Action<Canvas>>(view => g => g.draw(Heads.draw(head, view)))]));
        add(icons, part, HeadType, [.. Enumerable.Range(0, 3).Select(view => new Piece(iconOf(part, view), () => views.Value[view]))]);
    }

    static void addPieces(Icons icons, int part, int type, int count, Func<int, Cutout> draw) => add(icons, part, type, [.. Enumerable.Range(0, count).Select(i =>
    {
        var piece = new Lazy<Cutout>(() => draw(i));
        return new Piece(iconOf(part, i), () => piece.Value);
    })]);

    /// <summary>One picture for all pieces: the figure only stands.</summary>
    static void addStill(Icons icons, int part, int type, int count, Func<Cutout> draw)
    {
        var picture = new Lazy<Cutout>(draw);
        var piece = new Piece(iconOf(part, 0), () => picture.Value);
        icons.add(piece.icon, piece.picture);
        // The icon is registered once but listed count times: table writes no number of pieces, so
        // parts of one type need equally many entries.
        place(part, type, [.. Enumerable.Repeat(piece, count)]);
    }

    static void add(Icons icons, int part, int type, Piece[] pieces)
    {
        foreach (var piece in pieces)
            icons.add(piece.icon, piece.picture);
        place(part, type, pieces);
    }

    static void place(int part, int type, Piece[] pieces)
    {
        // Two parts on one slot would silently replace each other, so a clash stops the run and
        // the message names the free slots.
        if (part >= PartCount || parts[part].type != NoType)
            throw new InvalidOperationException($"part {part} is taken; free are {string.Join(", ", parts.Index().Where(place => place.Item.type == NoType).Select(place => place.Index))}");
        parts[part] = (type, pieces);
    }

    /// <summary>Count; for each part its type, then picture and offset of each piece.</summary>
    static byte[] table()
    {
        var w = new BigEndian().int16(parts.Length);
        foreach (var (type, pieces) in parts)
        {
            w.int8(type);
            // Four bytes a piece: two for the icon, one each for x and y, so offsets must fit into
            // a byte. A head takes 1 + 3 * 4 = 13 bytes.
            foreach (var piece in pieces)
                w.int16(piece.icon).int8(piece.picture().x).int8(piece.picture().y);
            // A free slot is written as two empty pieces, 9 bytes with its type, and so keeps the
            // later parts at their ids.
            if (type == NoType)
                w.int16(Icons.Nothing).int16(0).int16(Icons.Nothing).int16(0);
        }
        return w.bytes;
    }

    static void addPortraits(Icons icons, int first, Head[] faces)
    {
        foreach (var (i, face) in faces.Index())
            icons.add(first + i, 48, 48, g => portrait(g, face));
    }

    /// <summary>The head alone, larger, standing on the picture's lower edge; long hair ends there.</summary>
    static void portrait(Canvas g, Head head)
    {
        const float room = 46;
        var drawing = Heads.draw(head, 0, withPack: false);
        void draw(Canvas g) => g.clip(-Reach, -Reach, Reach * 2, Reach + head.lowerEdge, () => g.draw(drawing));
        var seen = Cutout.of(Reach, draw);
        // The larger side is fitted into 46 of the 48 pixels, but small heads grow by no more than
        // 1.7: 40 pixels give 1.15, while 20 would give 2.3 and are held at 1.7.
        float scale = Math.Min(1.7f, room / Math.Max(seen.width, seen.height));
        // Scaling widens the ink as well; dividing by the scale first leaves lines one pixel wide.
        // It has to follow the measuring, which yields the scale, and takes effect because draw
        // uses the same drawing again.
        drawing.ink = 1 / scale;
        g.at(24 - (seen.x + seen.width / 2f) * scale, 48 - head.lowerEdge * scale, () => draw(g), scale, scale);
    }
}
