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

    /// <summary>Position in the map's monster records, by which the server calls it; staggers timings, too.</summary>
    public int mobId;
    public int templateId, extraKind;
    public sbyte level, eliteLevel;
    public int eliteEffect;
    public bool isBig;
    /// <summary>A character's pet: its mobId is the owner's character id.</summary>
    public bool isPet;
    public int hp, maxHp;
    /// <summary>Foot point in map pixels.</summary>
    public int x, y;
    /// <summary>Home point: walking stays near it, and a respawn puts the monster back.</summary>
    public int xFirst, yFirst;
    public short spawnX, spawnY;
    public int dir = 1, vdir = 1;
    public int status;
    /// <summary>Speeds while dying and falling; else steps stood or rested, and the phase of an attack (0 strike, 1 return).</summary>
    public int vy;
    /// <summary>Speed while dying, steps of the strike while attacking.</summary>
    public int vx;
    /// <summary>1 for an attack from afar; steps left after the first bounce while dying.</summary>
    public int rangedAttack;
    public int w, h;
    public int hurtTimer, standTimer;
    public Char? targetChar;
    public Monster? targetMob;
    /// <summary>An attack was ordered and its hit has not landed yet.</summary>
    public bool hitPending = true;
    public int hitDamage, hitMpDamage;
    public Char? lastAttacker;
    public int shownDamage;
    /// <summary>The server has reported the death.</summary>
    public bool isDead;
    public bool deathDone;
    public bool mapFlag1, rooted, mapFlag3, frozen, stayInPlace;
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
    /// <summary>The training couldn't get there, and tries others first.</summary>
    public long leftAloneUntil;

    public Monster() { }

    public Monster(int mobId, bool mapFlag1, bool rooted, bool mapFlag3, bool frozen, bool stayInPlace,
        int templateId, int extraKind, int hp, sbyte level, int maxHp, short x, short y, sbyte status, sbyte eliteLevel)
    {
        (this.mapFlag1, this.rooted, this.mapFlag3, this.frozen, this.stayInPlace) = (mapFlag1, rooted, mapFlag3, frozen, stayInPlace);
        (this.mobId, this.extraKind, this.level, this.templateId, this.status) = (mobId, extraKind, level, templateId, status);
        (spawnX, spawnY) = (x, y);
        this.x = xFirst = shadowX = x;
        this.y = yFirst = shadowY = y;

        if (templateId != effectBossTemplate)
        {
            dropTemplateDataIfMany();
            loadImage();
        }
        string id = templateId.ToString();
        if (!isTemplateOnMap(id))
            mapTemplateIds.addElement(id);

        (this.hp, this.maxHp, this.eliteLevel) = (hp, maxHp, eliteLevel);
        if (eliteLevel != 0)
            eliteEffect = GameUtil.random(3);
        updateHpBar();
        hpPercentShown = hpPercent;
        chooseFrames();
    }

    public bool isReady() => status != STATUS_GONE && getTemplate()?.sprite != null;

    public virtual int getX() => x;
    public virtual int getY() => y;
    public virtual int getW() => w;
    public virtual int getH() => h;
    public bool isGone() => status is STATUS_GONE or STATUS_DYING;

    public void stopMoving()
    {
        if (status != STATUS_WALK)
            return;
        standTimer = 50;
        status = STATUS_STAND;
        vy = vx = rangedAttack = 0;
    }

    public static BossMob? findBossMob() => findKind<BossMob>();
    public static WalkingBossMob? findWalkingBossMob() => findKind<WalkingBossMob>();
    public static EffectBossMob? findEffectBossMob() => findKind<EffectBossMob>();

    static T? findKind<T>() where T : Monster
    {
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            if (GameScreen.monstersOnMap.elementAt(i) is T found)
                return found;
        return null;
    }

    /// <summary>The index comes as a signed byte: from 128 on it names nobody.</summary>
    public static LargeMob? getLargeMob(int index) => GameScreen.monstersOnMap.elementAt((sbyte)index) as LargeMob;

    public bool isSpecialKind() => this is ServerDrivenMob;
}
