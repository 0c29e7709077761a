namespace Quorvane.Practice;

/// <summary>
/// A monster of a map. The clients let it roam about its home and play its blows; here is decided whom it strikes, and when it
/// dies and comes back.
/// </summary>
class Monster(Zone zone, int index, MonsterKind kind, int homeX, int homeY)
{
    const int StrikeEvery = 2000, Surprise = 500, Patience = 6000;
    /// <summary>Beyond the longest throw, from wherever it has strayed.</summary>
    const int Sight = 340;

    public readonly int index = index;
    public readonly MonsterKind kind = kind;
    protected readonly Zone zone = zone;
    /// <summary>It is never far from here.</summary>
    public int x { get; protected set; } = homeX;
    public readonly int y = homeY;
    public int hp = kind.hp;

    Figure? enemy;
    /// <summary>The player who struck it last: the reward is theirs, also when an inhabitant ends the fight.</summary>
    Player? challenger;
    long enemyUntil, nextStrike, returnsAt;

    public bool isDead => hp <= 0;
    public bool isAfter(Figure figure) => enemy == figure;

    public void writeTo(Packet p)
    {
        const int roams = 5, gone = 0;
        p.b(0, 0, 0, 0, 0).b(Array.IndexOf(Creatures.monsters, kind), 0).i(hp).b(kind.level).i(kind.hp).s(x, y).b(isDead ? gone : roams, 0).z(kind.isGreat);
    }

    public void takeHit(Figure attacker, int damage, bool critical)
    {
        if (isDead)
            return;
        hp = Math.Max(0, hp - damage);
        challenger = attacker as Player ?? challenger;
        if (isDead)
        {
            die(damage, critical);
            return;
        }
        zone.tell(new Packet(-9).b(index).i(hp, damage).z(critical).b(-1));
        if (kind.damage == 0)
            return;
        if (enemy == null)
            nextStrike = Math.Max(nextStrike, zone.now + Surprise);
        enemy = attacker;
        enemyUntil = zone.now + Patience;
    }

    void die(int damage, bool critical)
    {
        Player? winner = zone.players.FirstOrDefault(player => player == challenger);
        enemy = challenger = null;
        returnsAt = zone.now + Random.Shared.Next(6000, 10_000) * (kind.isGreat ? 5 : 1);
        GroundItem[] drops = winner != null ? zone.drop(this, winner) : [];
        zone.tell(new Packet(-12).b(index).i(damage).z(critical).b(drops.Length)
            .each(drops, (p, item) => p.s(item.id, item.kind.id, item.x, item.y).i(item.owner)));
        if (winner == null)
            return;
        winner.gainPower(kind.power);
        Errands.beaten(winner, kind);
    }

    public void tick()
    {
        if (isDead)
        {
            if (zone.now >= returnsAt)
                comeBack();
            return;
        }
        if (enemy == null || zone.now < nextStrike)
            return;
        if (enemy.zone != zone || enemy.isDead || !enemy.isNear(x, y, Sight) || zone.now > enemyUntil)
        {
            enemy = null;
            return;
        }
        nextStrike = zone.now + StrikeEvery;
        strike(enemy);
    }

    protected virtual void strike(Figure target) => target.takeHit(this, kind.damage + Random.Shared.Next(-2, 3));

    protected virtual void comeBack()
    {
        hp = kind.hp;
        zone.tell(new Packet(-13).b(index, 0, 0).i(hp));
    }
}
