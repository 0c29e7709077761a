namespace Quorvane.Net;

/// <summary>What people look like and carry: parts, bag, flag, follower, effects, fusion.</summary>
static class LookMessages
{
    public static readonly MessageTable table = new()
    {
        [-128, 0] = addEffect,
        [-128, 1] = removeEffect,
        [-128, 2] = removeAllEffects,
        [-103, 1] = flag,
        [-103, 2] = flagImage,
        [-90] = body,
        [-64] = bag,
        [-30, 10] = bagPart,
        [-30, 11] = bodyPart,
        [-30, 12] = legPart,
        [31] = follower,
        [125] = fused,
    };

    static void bagPart(Message m) => changePart(m.reader, (c, part) =>
    {
        c.bagPart = part;
        if (part == -1)
            c.resetBagPartForRace0();
    });

    static void bodyPart(Message m) => changePart(m.reader, CharacterMessages.setBody);

    static void legPart(Message m) => changePart(m.reader, CharacterMessages.setLeg);

    static void changePart(ByteReader r, Action<Char, short> set)
    {
        Char? c = CharacterMessages.readHp(r);
        (short hpRegen, short mpRegen, short part) = (r.readShort(), r.readShort(), r.readShort());
        if (c == null)
            return;
        (c.hpRegen, c.mpRegen) = (hpRegen, mpRegen);
        set(c, part);
    }

    /// <summary>Turned into something else, or back (kind -1).</summary>
    static void body(Message m)
    {
        ByteReader r = m.reader;
        sbyte kind = r.readByte();
        Char? c = MapObjects.character(r.readInt());
        if (kind == -1)
        {
            if (c != null)
                (c.partsReplaced, c.sizeMode) = (false, 0);
            return;
        }
        short head = r.readShort(), body = r.readShort(), leg = r.readShort();
        sbyte sizeMode = r.readByte();
        if (c == null)
            return;
        (c.partsReplaced, c.sizeMode) = (true, sizeMode);
        if (sizeMode != 0)
            (c.noBlink, c.lockMove) = (false, c.lockMove && c.isDying());
        c.head = head == -1 ? c.head : head;
        c.body = body == -1 ? c.body : body;
        c.leg = leg == -1 ? c.leg : leg;
    }

    static void bag(Message m)
    {
        int id = m.reader.readInt(), bagId = m.reader.readUnsignedByte();
        if (MapObjects.character(id) is { } c)
            setBag(c, bagId);
    }

    /// <summary>255 is none, on the wire.</summary>
    public static int bagFrom(int bagId) => bagId == 255 ? -1 : bagId;

    /// <summary>201 to 254 glow.</summary>
    public static void setBag(Char c, int bagId)
    {
        c.bag = bagFrom(bagId);
        if (c.hasSavedParts)
            c.savedBag = c.bag;
        for (int glow = 201; glow <= 254; glow++)
            c.removeCharEffect(0, glow);
        if (bagId is >= 201 and <= 254)
            c.addCharEffect(new AnimEffect(bagId, c, 2, -1, 10, 1) { mode = 5 });
    }

    static void addEffect(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt();
        (short effectId, sbyte layer, sbyte loops, short wait, sbyte always) = (r.readShort(), r.readByte(), r.readByte(), r.readShort(), r.readByte());
        if (MapObjects.character(id) is { } c)
            c.addCharEffect(new AnimEffect(effectId, c, layer, loops, wait, always));
    }

    static void removeEffect(Message m)
    {
        int id = m.reader.readInt();
        short effectId = m.reader.readShort();
        MapObjects.character(id)?.removeCharEffect(0, effectId);
    }

    static void removeAllEffects(Message m) => MapObjects.character(m.readInt())?.removeCharEffect(-1, 0);

    static void follower(Message m)
    {
        ByteReader r = m.reader;
        int id = r.readInt();
        CharFollower? follower = r.readByte() == 1 ? readFollower(r) : null;
        if (MapObjects.character(id) is not { } c)
            return;
        if (follower == null)
            c.follower?.remove();
        else
            (follower.x, follower.y) = (c.cx, c.cy - c.height);
        c.follower = follower;
    }

    /// <summary>Without an animation of its own, or with a part of one, the follower moves as most do.</summary>
    static CharFollower readFollower(ByteReader r)
    {
        var follower = new CharFollower { imageId = r.readShort() };
        int frameCount = r.available() > 0 ? r.readByte() : 0, listed = frameCount > 0 && r.available() > 0 ? r.readUnsignedByte() : 0;
        if (frameCount > 0 && r.available() >= listed + 4)
            follower.setAnimation(frameCount, Array.ConvertAll(r.readSBytes(listed), frame => (int)frame), r.readShort(), r.readShort());
        return follower;
    }

    static void fused(Message m)
    {
        sbyte kind = m.reader.readByte();
        MapObjects.character(m.reader.readInt())?.startFusion(kind);
    }

    static void flag(Message m)
    {
        int id = m.reader.readInt();
        sbyte flag = m.reader.readByte();
        if (MapObjects.character(id) is { } c)
            setFlag(c, flag);
    }

    public static void setFlag(Char c, sbyte flag)
    {
        (c.flagId, c.flagIcon) = (flag, -1);
        GameScreen.setCharFlag(c.charId, flag);
    }

    static void flagImage(Message m)
    {
        var entry = new FlagImageEntry(m.reader.readByte(), m.reader.readShort());
        GameScreen.flagImages.removeWhere(known => known.flag == entry.flag);
        GameScreen.flagImages.addElement(entry);
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
            showFlag(GameScreen.charsOnMap.elementAt(i)!, entry);
        showFlag(Char.myCharacter(), entry);
    }

    static void showFlag(Char c, FlagImageEntry entry)
    {
        if (c.flagId == entry.flag)
            c.flagIcon = entry.imageId;
    }
}
