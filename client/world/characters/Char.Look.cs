namespace Quorvane.World;

// Parts, hat, aura and set effect of a character.
public partial class Char
{
    /// <summary>Head ids and the avatar images that belong to them, at the same index.</summary>
    public static short[] avatarHeads = [], avatarImages = [];

    /// <summary>By race: the clothes of somebody who wears none.</summary>
    static readonly int[] plainBody = [57, 59, 57], plainLeg = [58, 60, 58];

    public int head, leg, body;
    /// <summary>What the character carries on its back; -1 none.</summary>
    public int bag = -1;
    public int bagPart;
    public int savedHead = -1, savedBody = -1, savedLeg = -1, savedBag = -1;
    /// <summary>The server replaced head, leg and body; sizeMode says into what.</summary>
    public bool partsReplaced;
    public sbyte sizeMode;
    public short auraId = -1, setEffectId = -1, hatId = -1;
    /// <summary>Icon of the portrait in the speech popup.</summary>
    public int avatar;
    public short nameIcon;
    /// <summary>Clan id -2: floor ring, no badge.</summary>
    public bool isSpecialFigure;

    /// <summary>-1 keeps a part.</summary>
    public void setParts(int head, int body, int leg, int bag)
    {
        if (head != -1)
            this.head = head;
        if (body != -1)
            this.body = body;
        if (leg != -1)
            this.leg = leg;
        if (bag != -1)
            this.bag = bag;
    }

    public void saveParts() => (savedHead, savedBody, savedLeg, savedBag) = (head, body, leg, bag);

    /// <summary>Something else may be tried on until <see cref="restoreParts"/>.</summary>
    public bool hasSavedParts => savedHead != -1;

    public void restoreParts()
    {
        if (!hasSavedParts)
            return;
        setParts(savedHead, savedBody, savedLeg, savedBag);
        bag = savedBag; // may have been none
        savedHead = savedBody = savedLeg = savedBag = -1;
    }

    public void setDefaultBody()
    {
        if (race is >= 0 and <= 2)
            body = plainBody[race];
    }

    public void setDefaultLeg()
    {
        if (race is >= 0 and <= 2)
            leg = plainLeg[race];
    }

    public void setDefaultLegAndBody()
    {
        resetBagPartForRace0();
        setDefaultLeg();
        setDefaultBody();
    }

    public void resetBagPartForRace0()
    {
        if (race == RaceEarth)
            bagPart = 0;
    }

    /// <summary>Whether an icon is a piece of this character's body in any pose.</summary>
    public bool usesImage(int imageId)
    {
        var headPart = partAt(head);
        var legPart = partAt(leg);
        var bodyPart = partAt(body);
        foreach (var rows in frameTable)
        {
            if (pieceOf(headPart, rows[HeadRow])?.id == imageId
                || pieceOf(legPart, rows[LegRow])?.id == imageId
                || pieceOf(bodyPart, rows[BodyRow])?.id == imageId)
                return true;
        }
        return false;
    }

    public static PartTemplate? partAt(int id) => (uint)id < (uint)GameScreen.parts.Length ? GameScreen.parts[id] : null;

    /// <summary>The piece that a row of the frame table names; null when the part has none there.</summary>
    public static PartPiece? pieceOf(PartTemplate? part, int[] row) =>
        part?.pieces is { } pieces && (uint)row[0] < (uint)pieces.Length ? pieces[row[0]] : null;

    /// <summary>The picture of a head seen by itself; -1 for none.</summary>
    public static int faceIcon(int head) => pieceOf(partAt(head), frameTable[0][HeadRow])?.id ?? -1;

    public int getAvatarImageId() => getAvatarImageId(head);

    public static int getAvatarImageId(int headId)
    {
        int index = Array.IndexOf(avatarHeads, (short)headId);
        return (uint)index < (uint)avatarImages.Length ? avatarImages[index] : -1;
    }

    public static bool isAnimatedHead(int id)
    {
        foreach (var row in animatedHeads)
        {
            if (row.Length > 0 && row[0] == id)
                return true;
        }
        return false;
    }

    /// <summary>The head now shown for one that begins a row of animated heads.</summary>
    public int animatedHeadId(int id)
    {
        foreach (var row in animatedHeads)
        {
            if (row.Length > 0 && row[0] == id)
                return row[headAnimTick / 4 % row.Length];
        }
        return id;
    }
}
