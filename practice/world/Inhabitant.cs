namespace Quorvane.Practice;

/// <summary>Walks about, says something now and then, and trains.</summary>
sealed class Inhabitant(InhabitantKind kind) : Figure
{
    const int StepEvery = 450, StrikeEvery = 900, BlowEvery = 1400, Reach = 60;
    /// <summary>Nobody stops in front of those whom players come to see, and names don't lie on each other.</summary>
    const int Elbowroom = 60;
    /// <summary>Nobody stands on somebody else.</summary>
    const int BodyWidth = 24;
    /// <summary>Where one can stand to strike, from the monster: the nearest that is free.</summary>
    static readonly int[] strikePlaces = [-26, 26, -44, 44];

    /// <summary>How near a visitor stands, and for how long that is a reason to stay.</summary>
    const int Company = 55, Patience = 60_000;

    int goalX;
    long patientUntil;
    Monster? partner;
    long nextAct, nextWord;
    int lastLine = -1;

    public override int id => Inhabitants.FirstId + Array.IndexOf(Inhabitants.all, kind);
    public override string name => kind.name;
    public override int race => kind.race;
    public override int head => kind.head;
    public override int body => kind.body;
    public override int legs => kind.legs;
    public override int rank => kind.rank;
    /// <summary>Some way above what the rank asks for.</summary>
    public long power => Ranks.all[rank].power + 1340 + 730 * (id - Inhabitants.FirstId);

    public void enter(Zone home)
    {
        hp = maxHp = 800;
        goalX = (kind.from + kind.to) / 2;
        home.add(this, goalX, kind.groundY);
    }

    public override void takeHit(Monster from, int damage)
    {
        hp = Math.Max(maxHp / 4, hp - damage);
        zone.tell(new Packet(-10).b(from.index).i(id, hp, 0));
    }

    /// <summary>Somebody near has spoken.</summary>
    public void answer()
    {
        nextWord = Math.Max(nextWord, zone.now + 8000);
        zone.world.after(Random.Shared.Next(1200, 2500), () => say(Inhabitants.answers[Random.Shared.Next(Inhabitants.answers.Length)]));
    }

    public override void tick()
    {
        if (zone.now < nextAct)
            return;
        bout?.watch();
        if (bout != null)
        {
            fight(bout);
            return;
        }
        if (zone.now >= nextWord)
            talk();
        if (hasVisitor())
            return;
        if (isCrowded(goalX) && partner is { isDead: false })
            goalX = placeBeside(partner);
        if (x != goalX)
            walk();
        else if (partner is { isDead: false })
            strike(partner);
        else
            decide();
    }

    /// <summary>Whoever comes close wants something: wait a while for them.</summary>
    bool hasVisitor()
    {
        bool isVisited = zone.players.Any(player => player.isNear(x, y, Company));
        if (!isVisited)
            patientUntil = zone.now + Patience;
        return isVisited && zone.now < patientUntil || zone.players.Any(player => player.deal?.isWith(this) == true);
    }

    void talk()
    {
        bool first = nextWord == 0;
        nextWord = zone.now + Random.Shared.Next(12_000, 30_000);
        if (first)
            return;
        int line = Random.Shared.Next(kind.lines.Length - 1);
        lastLine = line >= lastLine ? line + 1 : line; // never the same twice
        say(kind.lines[lastLine]);
    }

    void walk()
    {
        nextAct = zone.now + StepEvery;
        if (!stepTowards(goalX))
            goalX = x;
    }

    void strike(Monster target)
    {
        const int blow = Skills.Blow;
        nextAct = zone.now + StrikeEvery;
        if (hp <= maxHp / 3 || Random.Shared.Next(12) == 0)
        {
            partner = null;
            return;
        }
        int level = Random.Shared.Next(1, Skills.Levels + 1);
        zone.tell(new Packet(54).i(id).b(Skills.id(race, blow, level)).b(target.index));
        target.takeHit(this, Random.Shared.Next(12, 24), critical: false);
    }

    void fight(Bout bout)
    {
        Figure rival = bout.rivalOf(this);
        if (!isNear(rival.x, rival.y, Reach))
        {
            nextAct = zone.now + StepEvery;
            stepTowards(rival.x + strikePlaces[x < rival.x ? 0 : 1]);
            return;
        }
        nextAct = zone.now + BlowEvery;
        if (rival.takeBlow(this, Random.Shared.Next(14, 30)) is > 0 and var lost)
            zone.tell(blow(Skills.id(race, Skills.Blow, Random.Shared.Next(1, Skills.Levels + 1)), rival, lost));
    }

    /// <summary>A rest, then a walk or a bout.</summary>
    void decide()
    {
        partner = null;
        nextAct = zone.now + Random.Shared.Next(1500, 5000);
        if (hp < maxHp)
        {
            hp = maxHp;
            showHp();
        }

        int[] free = [.. Enumerable.Range(kind.from, kind.to - kind.from)
            .Where(place => !isCrowded(place) && zone.map.people.All(person => Math.Abs(person.x - place) >= Elbowroom))];
        goalX = free.Length > 0 ? free[Random.Shared.Next(free.Length)] : x;
        if (kind.trains < 0 || Random.Shared.Next(3) == 0)
            return;
        partner = zone.monsters.FirstOrDefault(monster => monster is { isDead: false } && monster.kind == Creatures.monsters[kind.trains]);
        if (partner != null)
            goalX = placeBeside(partner);
    }

    /// <summary>Somebody else stands there.</summary>
    bool isCrowded(int place) => zone.figures.Any(other => other != this && Math.Abs(other.x - place) < BodyWidth && Math.Abs(other.y - y) < BodyWidth * 2);

    int placeBeside(Monster monster)
    {
        int[] places = [.. strikePlaces.Select(beside => monster.x + beside).OrderBy(place => Math.Abs(place - x))];
        return places.FirstOrDefault(place => !isCrowded(place), places[0]);
    }
}
