namespace Quorvane.World;

/// <summary>A monster of the current map; the server decides its fate, the client lets it roam and fight.</summary>
public partial class Monster : IMapObject
{
    public const int STATUS_GONE = 0;
    public const int STATUS_DYING = 1;
    public const int STATUS_STAND = 2;
    public const int STATUS_ATTACK = 3;
    public const int STATUS_REST = 4;
    public const int STATUS_WALK = 5;
    public const int STATUS_FALL = 6;
    public const int STATUS_HURT = 7;

    public const int MOVE_STILL = 0;
    public const int MOVE_WALK1 = 1;
    public const int MOVE_WALK2 = 2;
    public const int MOVE_WALK3 = 3;
    public const int MOVE_FLY = 4;
    public const int MOVE_HOP = 5;

    public static MobTemplate[] templates = [];
    public static ObjectList<string> loadedTemplateIds = new();
    public static ObjectList<string> mapTemplateIds = new();
    public static Image? hpImage => hpPicture.get();
    static readonly SharedImage hpPicture = new("/mainImage/myTexture2dmobHP.png");

    public int mobId, templateId, extraKind;
    public sbyte level, eliteLevel;
    public int eliteEffect;
    public bool isBig;
    /// <summary>A character's pet: its mobId is the owner's character id.</summary>
    public bool isPet;
    public int hp, maxHp;
    public int x, y, xFirst, yFirst;
    public short spawnX, spawnY;
    public int dir = 1, vdir = 1;
    public int status;
    /// <summary>Meaning depends on the status: speeds while dying and falling, counters otherwise.</summary>
    public int vy, vx, rangedAttack;
    public int w, h;
    public int hurtTimer, standTimer;
    public Char? targetChar;
    public Monster? targetMob;
    public bool hitPending = true;
    public int hitDamage, hitMpDamage;
    public Char? lastAttacker;
    public int shownDamage;
    public bool isDead, deathDone;
    public bool mapFlag1, rooted, mapFlag3, frozen, stayInPlace;
    public int frame, frameIndex;
    public bool shadowOn = true;
    public int shadowX, shadowY;
    public bool shadowSearching;
    public int shadowSteps;
    public int hpPercent = 100, hpPercentShown = 100, hpFallSpeed;
    public int hpBarLength = 24, hpBarFullLength = 24;
    public Image? hpBarImage;
    public bool isIcon;
    public short iconId;
    public bool isHidden;
    /// <summary>Held by a skill effect: drawn at (heldX, heldY), not updated.</summary>
    public bool isHeld;
    public int heldX, heldY;
    public int holdEffectId;
    public bool isStunned, isTrapped;
    public long lastDieTime;
    public int dieCount;

    public Monster() { }

    public Monster(int mobId, bool mapFlag1, bool rooted, bool mapFlag3, bool frozen, bool stayInPlace,
        int templateId, int extraKind, int hp, sbyte level, int maxHp, short x, short y, sbyte status, sbyte eliteLevel) { }

    public static void reset() { }

    public MobTemplate? getTemplate() => null;
    public void loadImage() { }
    public void dropTemplateDataIfMany() { }
    /// <summary>After a map has been read: releases the sprites of kinds that do not live on it.</summary>
    public static void releaseUnusedSprites() { }
    public static bool isTemplateOnMap(string id) => false;
    public bool usesStoredFrames() => false;
    public bool isReady() => false;
    public void updateHpBar() { }

    public static BossMob? findBossMob() => null;
    public static WalkingBossMob? findWalkingBossMob() => null;
    public static EffectBossMob? findEffectBossMob() => null;
    public static LargeMob? getLargeMob(int index) => null;
    public bool isSpecialKind() => false;

    public virtual int getX() => x;
    public virtual int getY() => y;
    public virtual int getW() => w;
    public virtual int getH() => h;
    public void stopMoving() { }
    public bool isGone() => status is STATUS_GONE or STATUS_DYING;
}
