namespace Quorvane.Practice;

/// <summary>Somebody on a map: a player or an inhabitant.</summary>
abstract class Figure
{
    public abstract int id { get; }
    public abstract string name { get; }
    public abstract int race { get; }
    public abstract int head { get; }
    public virtual int body => -1;
    public virtual int legs => -1;
    /// <summary>What is carried on the back.</summary>
    public virtual int? pack => ownClan?.emblem;
    /// <summary>The light round somebody at rest; -1 for none.</summary>
    public virtual int aura => -1;
    public virtual int rank => 0;
    /// <summary>Over the head; 0 for none.</summary>
    public virtual int flag => 0;
    protected virtual int clan => ownClan?.id ?? -1;
    Clan? ownClan => zone.world.server.clans.of(id);
    /// <summary>Whom this one fights; 0 is nobody.</summary>
    protected virtual int stance => bout?.kind ?? 0;
    public Bout? bout;

    public Zone zone = null!;
    public int x, y;
    public int hp, maxHp, mp;
    public bool isDead => hp <= 0;

    protected const int NoPack = 255;

    /// <summary>All that others see of this one when it comes.</summary>
    public Packet appearance() => describe(new Packet(-5))
        .b(0) // on foot
        .b(flag).s(-1).s(aura).b(-1).s(-1); // no mount, set or hat of its own

    /// <summary>The same for somebody who is there already and has changed.</summary>
    public Packet newLook() => describe(new Packet(-30).b(7)).s(aura).b(-1).s(-1);

    Packet describe(Packet p) => p.i(id, clan).b(rank).z(false).b(stance, race, race).s(head).u(name).i(hp, maxHp).s(body, legs).b(pack ?? NoPack, 0)
        .s(x, y).s(0, 0).b(0);

    public void moveTo(int newX, int newY)
    {
        (x, y) = (newX, newY);
        zone.tellOthers(this, new Packet(-7).i(id).s(x, y));
    }

    /// <summary>How far one of these goes at once.</summary>
    const int StepWidth = 60;

    /// <summary>A step on foot towards a place; false where there is no ground to stand on.</summary>
    protected bool stepTowards(int goalX)
    {
        int nextX = x + Math.Clamp(goalX - x, -StepWidth, StepWidth);
        if (zone.terrain.groundNear(nextX, y) is not { } ground)
            return false;
        moveTo(nextX, ground);
        return true;
    }

    /// <summary>Others see how strong this one is now.</summary>
    protected void showHp() => zone.tellOthers(this, new Packet(-30).b(9).i(id, hp, maxHp));

    public void showStance() => zone.tell(new Packet(-30).b(35).i(id).b(stance));

    public virtual bool canBeStruckBy(Player player) => bout != null && bout == player.bout;

    /// <summary>Somebody else's blow; gives what it takes.</summary>
    public virtual int takeBlow(Figure from, int damage) => bout?.strike(this, damage) ?? 0;

    /// <summary>For those who see one strike another.</summary>
    protected Packet blow(int skill, Figure target, int damage, bool isCritical = false) =>
        new Packet(-60).i(id).b(skill).b(1).i(target.id).b(1, 0).i(damage).z(false).z(isCritical);

    public virtual void recover()
    {
        hp = maxHp;
        showHp();
    }

    public void say(Text text) => zone.tell(language => new Packet(44).i(id).u(text[language]));

    public bool isNear(int atX, int atY, int distance) => Math.Abs(x - atX) <= distance && Math.Abs(y - atY) <= distance;

    public abstract void tick();

    /// <summary>A monster's blow. The client lowers the HP when the blow lands; we know already what is left.</summary>
    public abstract void takeHit(Monster from, int damage);
}
