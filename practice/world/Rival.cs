namespace Quorvane.Practice;

/// <summary>Somebody whom every player may strike, and who strikes back. The client fights them as it fights other players.</summary>
sealed class Rival(RivalKind kind, Challenge challenge) : Figure
{
    const int StrikeEvery = 1500, StepEvery = 450, Reach = 60, BodyWidth = 30, LongReach = 260, Patience = 12_000, LiesFor = 4000;
    // below all ids of players and inhabitants
    const int FirstId = -2000;
    /// <summary>The client lets everybody strike one who stands so.</summary>
    const int AgainstAll = 5;
    /// <summary>The client gives a character of this clan the blows of the master.</summary>
    const int MastersClan = -100;
    // blows of the master
    const int Cast = 0, Rise = 1, MasterBlow = 51;

    public readonly RivalKind kind = kind;
    Player? enemy;
    long enemyUntil, nextAct;

    public override int id => FirstId - Array.IndexOf(Rivals.all, kind);
    public override string name => kind.name;
    public override int race => kind.race;
    public override int head => kind.head;
    public override int body => kind.body;
    public override int legs => kind.legs;
    public override int rank => kind.rank;
    protected override int clan => kind.isMaster ? MastersClan : base.clan;
    protected override int stance => AgainstAll;

    public void enter(Zone home, int atX, int atY)
    {
        hp = maxHp = kind.hp;
        home.add(this, atX, atY);
        home.tellOthers(this, appearance());
    }

    public override void takeHit(Monster from, int damage) { }

    public override bool canBeStruckBy(Player player) => !isDead;

    public override int takeBlow(Figure from, int damage)
    {
        if (from is not Player player)
            return 0;
        hp = Math.Max(0, hp - damage);
        (enemy, enemyUntil) = (player, zone.now + Patience);
        if (isDead)
            zone.world.after(0, () => fall(player)); // the blow is told first
        return damage;
    }

    void fall(Player winner)
    {
        zone.tell(new Packet(-8).i(id).b(0).s(x, y));
        winner.gainPower(kind.power);
        drop(Items.Gold, kind.power / 10);
        drop(Items.Gem, kind.isMaster ? 5 : 1);
        if (kind.isMaster)
            drop(Items.EndlessCapsule, 1);
        zone.world.after(LiesFor, () =>
        {
            zone.remove(this);
            challenge.beaten(this);
        });

        void drop(int item, int quantity) => zone.show(zone.lay(new Stack(item, quantity), x + Random.Shared.Next(-40, 41), y, winner.id));
    }

    public override void tick()
    {
        if (isDead || zone.now < nextAct || enemy == null)
            return;
        if (enemy.zone != zone || enemy.isDead || zone.now > enemyUntil)
        {
            rest();
            return;
        }
        if (kind.isMaster && enemy.isNear(x, y, LongReach) && Random.Shared.Next(3) == 0)
            strikeAround(enemy);
        else if (enemy.isNear(x, y, Reach))
            strike(enemy);
        else
            follow(enemy);
    }

    void rest()
    {
        enemy = null;
        recover();
    }

    void follow(Player player)
    {
        nextAct = zone.now + StepEvery;
        stepTowards(player.x + (x < player.x ? -Reach / 2 : Reach / 2));
    }

    void strike(Player player)
    {
        nextAct = zone.now + StrikeEvery;
        if (Math.Abs(x - player.x) < BodyWidth)
            moveTo(player.x + (x < player.x ? -BodyWidth : BodyWidth), y);
        int level = Math.Min(kind.rank, Skills.Levels);
        if (player.lose(kind.damage + Random.Shared.Next(-4, 5)) is > 0 and var lost)
            zone.tell(blow(Skills.id(race, Skills.Blow, level), player, lost));
    }

    /// <summary>His shot strikes all who stand where it lands; when he rises he falls on one after the other.</summary>
    void strikeAround(Player player)
    {
        nextAct = zone.now + StrikeEvery * 2;
        var hits = new List<(Player player, int damage)>();
        foreach (Player near in zone.players)
            if (near.isNear(player.x, player.y, Reach) && near.lose(kind.damage) is > 0 and var lost)
                hits.Add((near, lost));
        bool rises = Random.Shared.Next(2) == 0;
        zone.tell(new Packet(MasterBlow).i(id).b(rises ? Rise : Cast).s(player.x, player.y).b(hits.Count).each(hits, (p, hit) => p.i(hit.player.id, hit.damage)));
        if (rises)
            (x, y) = (player.x, player.y);
    }
}
