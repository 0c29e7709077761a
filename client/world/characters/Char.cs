namespace Quorvane.World;

/// <summary>One character on the map: the player's own, another player, the disciple, and the base of NPCs and of the boss character.</summary>
public partial class Char : IMapObject
{
    public const int StateStand = 1, StateRun = 2, StateJump = 3, StateFall = 4, StateDying = 5, StateFollow = 6,
        StateAutoJump = 9, StateFly = 10, StateFloat = 12, StateDead = 14, StateHidden = 15, StateReturn = 16;
    public const int RaceEarth = 0, RaceVeridan = 1, RaceKorrath = 2;
    /// <summary>No opponent: the value of opponentIdA and opponentIdB that fits no character.</summary>
    public const int NoOpponent = -9999;

    // identity
    public int charId;
    public string name = "";
    public int race;
    public int questId;
    public CharClassSkills charClass = null!;
    public bool isMe;
    /// <summary>The camera follows this character.</summary>
    public bool isMainChar;
    public bool infoLoaded = true;
    public long lastUpdateTime;

    // values
    public int hp, hpMax;
    public int mp, mpMax;
    /// <summary>Of somebody else: the server tells no numbers.</summary>
    public int mpPercent;
    /// <summary>The HP the server gave with a hit that has not landed yet.</summary>
    public int hpAfterHit;
    /// <summary>What the bars show; eases toward hp.</summary>
    public int hpShown;
    public int hpRegen, mpRegen;
    public int damage;
    /// <summary>Among all players of the server.</summary>
    public int rank;
    public int stamina;
    public short maxStamina;

    // clan, fights, flags
    public int clanId;
    public ClanRecord? clan;
    public sbyte clanRole;
    /// <summary>Whom they fight: nobody (0), each other (open, in a duel, in a bout for practice), or everybody.</summary>
    public sbyte typePk;
    public const sbyte PkOpen = 1, PkDuel = 3, PkPractice = 4, PkHostile = 5;
    public sbyte flagId;
    /// <summary>-1 until the server has told what the flag looks like.</summary>
    public int flagIcon = -1;
    public int opponentIdA = NoOpponent, opponentIdB = NoOpponent;
    public bool isInvisible;
    public sbyte dieType;

    public readonly ObjectList<CharBuff> buffs = new();
    public InfoBubbleBox? chatBubble;

    public int getX() => cx;
    public int getY() => cy;
    public int getW() => 24;
    public int getH() => 32;
    public void stopMoving() { }
    public bool isGone() => false;

    /// <summary>False for someone who has left the map and is only remembered by a monster or an effect.</summary>
    public bool isOnMap() => isMe || GameScreen.charsOnMap.contains(this);

    public static void reset()
    {
        clearMyChar();
        currentSpeech = null;
        timedIcons.removeAllElements();
        avatarHeads = avatarImages = [];
        resetTables();
    }
}
