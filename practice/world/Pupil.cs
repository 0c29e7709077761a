namespace Quorvane.Practice;

/// <summary>Goes where its master goes, and trains on the way.</summary>
sealed class Pupil(Player master, Disciple kept) : Figure
{
    const int StepEvery = 350, StrikeEvery = 900, Beside = 40, StrikeDistance = 26, Sight = 220, LostBeyond = 360, RestEvery = 2000;
    const int SleepsFor = 15_000, CallsEvery = 12_000;
    // below all ids of others: nothing can be asked of it
    const int FirstId = -100_000;
    const int TiredBelow = 50, StaminaOfBean = 300;

    static readonly Text help = new("Sư phụ ơi, cho con hạt đậu!", "Sư phụ ơi! A bean, please!", "Sư phụ ơi! Minta kacang!");

    long nextAct, nextCall, sleepsUntil;
    bool isOut;

    public override int id => FirstId - master.id;
    public override string name => kept.name;
    public override int race => master.race;
    public override int head => kept.worn[(int)ItemType.Hat]?.kind is { } hat ? Ranks.inHat(kept.head, hat.part) : kept.head;
    public override int body => kept.worn[(int)ItemType.Shirt]?.kind.part ?? -1;
    public override int legs => kept.worn[(int)ItemType.Trousers]?.kind.part ?? -1;
    public override int? pack => kept.worn[ItemKind.WornSlots - 1]?.kind.part;
    public override int rank => Ranks.of(kept.power);

    int growth => (int)Math.Sqrt(kept.power / 10);
    int worn(int option) => kept.worn.Sum(stack => stack?.effect(option) ?? 0);

    public int attack => 12 + growth + worn(ItemOptions.Attack);
    public int maxMp => 80 + growth * 2 + worn(ItemOptions.Mp);
    public int armor => worn(ItemOptions.Armor);
    public int critical => 5 + worn(ItemOptions.Critical);

    // ---- where it is

    /// <summary>Comes along to where its master has gone.</summary>
    public void accompany()
    {
        updateValues();
        leave();
        if (kept.order >= Order.GoHome || master.zone.now < sleepsUntil)
            return;
        isOut = true;
        int besideX = Math.Clamp(master.x - Beside + 5, Terrain.TileSize, master.zone.terrain.width - Terrain.TileSize);
        master.zone.add(this, besideX, master.zone.terrain.groundBelow(besideX, master.y - 1));
        master.zone.tellOthers(this, appearance());
    }

    public void leave()
    {
        if (isOut)
            zone.remove(this);
        isOut = false;
    }

    void updateValues()
    {
        maxHp = 180 + growth * 5 + worn(ItemOptions.Hp);
        hp = Math.Clamp(hp > 0 ? hp : kept.hp ?? maxHp, 1, maxHp);
        mp = maxMp;
    }

    /// <summary>It wears something else.</summary>
    public void changeLook()
    {
        updateValues();
        if (isOut)
            zone.tellOthers(this, newLook());
    }

    public void obey(Order order)
    {
        bool wasAway = !isOut;
        kept.order = order;
        if (order >= Order.GoHome)
            leave();
        else if (wasAway)
            accompany();
    }

    /// <summary>Then it calls for one.</summary>
    public bool needsBean => hp < maxHp / 3 || kept.stamina < TiredBelow;

    /// <summary>Its master shares a bean.</summary>
    public void refresh()
    {
        (hp, mp) = (maxHp, maxMp);
        kept.stamina = Math.Min(Disciple.MostStamina, kept.stamina + StaminaOfBean);
        if (isOut)
            showHp();
    }

    // ---- what it does

    public override void tick()
    {
        kept.hp = hp;
        if (zone.now < nextAct || !master.isPresent)
            return;
        nextAct = zone.now + StepEvery;
        if (needsBean && zone.now >= nextCall)
        {
            nextCall = zone.now + CallsEvery;
            say(help);
        }
        if (!isNear(master.x, master.y, LostBeyond))
            moveTo(master.x, zone.terrain.groundBelow(master.x, master.y - 1));
        else if (kept.stamina > 0 && target() is { } monster)
            fight(monster);
        else if (!isNear(master.x, y, Beside))
            stepTowards(master.x);
        else if (hp < maxHp || kept.stamina < Disciple.MostStamina)
            rest();
    }

    void rest()
    {
        nextAct = zone.now + RestEvery;
        hp = Math.Min(maxHp, hp + maxHp / 20);
        kept.stamina = Math.Min(Disciple.MostStamina, kept.stamina + 10);
        showHp();
    }

    Monster? target() => kept.order switch
    {
        Order.Attack => zone.monsters.Where(monster => !monster.isDead && master.isNear(monster.x, monster.y, Sight)).MinBy(monster => Math.Abs(monster.x - x)),
        Order.Protect => zone.monsters.FirstOrDefault(monster => !monster.isDead && monster.isAfter(master) && master.isNear(monster.x, monster.y, Sight)),
        _ => null,
    };

    void fight(Monster monster)
    {
        if (Math.Abs(monster.x - x) > StrikeDistance * 2)
        {
            stepTowards(monster.x + (x < monster.x ? -StrikeDistance : StrikeDistance));
            return;
        }
        nextAct = zone.now + StrikeEvery;
        kept.stamina--;
        zone.tell(new Packet(54).i(id).b(Skills.id(race, Skills.Blow, Skills.levelFor(kept.power))).b(monster.index));
        monster.takeHit(this, Math.Max(2, attack * Random.Shared.Next(90, 111) / 100), critical: false);
        if (monster.isDead)
            kept.power += monster.kind.power;
    }

    public override void takeHit(Monster from, int damage)
    {
        hp = Math.Max(0, hp - Math.Max(2, damage - armor / 2));
        zone.tell(new Packet(-10).b(from.index).i(id, Math.Max(hp, 1), mp));
        if (hp > 0)
            return;
        // it runs home, has a nap and comes back
        sleepsUntil = zone.now + SleepsFor;
        hp = maxHp;
        leave();
        master.zone.world.after(SleepsFor + 100, () =>
        {
            if (master.pupil == this && master.session.player == master)
                accompany();
        });
    }

    // ---- what the client is told

    public Packet describe()
    {
        int level = Skills.levelFor(kept.power);
        Packet p = new Packet(-107).b(2).s(head);
        ItemLists.writeSlots(p, kept.worn);
        return p.i(hp, maxHp, mp, maxMp, attack).u(name).u("").l(kept.power).l(0).b((int)kept.order).s(kept.stamina, Disciple.MostStamina).b(critical).s(armor)
            .b(Skills.Whirl + 1).each(Enumerable.Range(0, Skills.Whirl + 1), (p, kind) => p.s(kind < Skills.known(level) ? Skills.id(race, kind, level) : -1));
    }
}
