namespace Quorvane.World;

// Parts, hat, aura and set effect of a character.
public partial class Char
{
    /// <summary>Head ids and the avatar images that belong to them, at the same index.</summary>
    public static short[] avatarHeads = [], avatarImages = [];

    public int head, leg, body;
    /// <summary>What the character carries on its back; -1 none.</summary>
    public int bag;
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

    public void setParts(int head, int body, int leg, int bag) { }
    public void saveParts() { }
    public void restoreParts() { }
    public void setDefaultBody() { }
    public void setDefaultLeg() { }
    public void setDefaultLegAndBody() { }
    public void resetBagPartForRace0() { }
    /// <summary>Whether an icon is a piece of this character's body in any pose.</summary>
    public bool usesImage(int imageId) => default;
    public int getAvatarImageId() => getAvatarImageId(head);
    public static int getAvatarImageId(int headId) => -1;
    public static bool isAnimatedHead(int id) => default;
    public int animatedHeadId(int id) => id;
}
