namespace Quorvane.Practice;

/// <summary>A character that a client plays.</summary>
sealed class Player : Figure
{
    const int Speed = 4, BaseCritical = 5, LifePerRaise = 20, AttackCost = 20;
    const int RestAfter = 5000, RestEvery = 2000, FallsAfter = 700, TonicSeconds = 120;

    public readonly Session session;
    public readonly Character character;

    /// <summary>The client has loaded the map and gets what happens on it.</summary>
    public bool isPresent { get; private set; }
    /// <summary>What has happened since the map was described; the client can't use it before it has loaded the map.</summary>
    readonly List<Packet> missed = [];
    /// <summary>The client has announced the current errand.</summary>
    public bool knowsErrand;
    /// <summary>The menu that the last talk offered.</summary>
    public Talk.Choice[] choices = [];
    /// <summary>The kind of capsule that waits for the name of a place.</summary>
    public int? openCapsule;
    /// <summary>Serves what the client buys: the counter that was opened last gets the money, the number of the ware or its row, and how many.</summary>
    public Action<Player, int, int, int>? counter;
    /// <summary>What the player was asked about before selling it.</summary>
    public (int list, int slot, Stack stack)? wantsToSell;
    /// <summary>What the smith has been asked to do.</summary>
    public Smithy.Job? job;
    public Deal? deal;
    /// <summary>Whom the player has asked for a trade, and when.</summary>
    public (int id, long time) invited;
    /// <summary>The same for a fight, and its kind.</summary>
    public (int id, int kind, long time) challenged;
    /// <summary>Their numbers.</summary>
    public readonly HashSet<int> clansThatInvite = [];
    /// <summary>What a ball of the lucky wheel costs without a ticket.</summary>
    public Money wheelMoney;
    public Stack[] wheelBalls = [];
    /// <summary>Where a ship is taking the player, and when it is due.</summary>
    public (int map, long due)? journey;
    public int maxMp { get; private set; }
    public Pupil? pupil;
    /// <summary>The pupil's strength is added to the own one.</summary>
    public bool isFused;
    /// <summary>The chosen one: blow or throw.</summary>
    public int skill;

    int attack, armor, critical;
    /// <summary>By the kind of skill: each has a pace of its own.</summary>
    readonly long[] lastStrikes = new long[Skills.Whirl + 1];
    long lastFight, nextRest;
    ItemKind? tonic;
    long tonicUntil;

    public Player(Session session, Character character)
    {
        (this.session, this.character) = (session, character);
        updateValues();
        hp = Math.Clamp(character.hp ?? maxHp, 1, maxHp);
        mp = Math.Clamp(character.mp ?? maxMp, 0, maxMp);
    }

    public override int id => character.id;
    public override string name => character.name;
    public override int race => character.race;
    public override int head => wornKind(ItemType.Hat) is { } hat ? Ranks.inHat(character.head, hat.part) : character.head;
    public override int body => wornKind(ItemType.Shirt)?.part ?? -1;
    public override int legs => wornKind(ItemType.Trousers)?.part ?? -1;
    public override int? pack => wornKind(ItemType.Pack)?.part ?? session.server.clans.of(id)?.emblem;
    public override int flag => character.flag;
    /// <summary>That of the rarest card in use.</summary>
    public override int aura => cardsInUse.Select(card => card.grade / 2).DefaultIfEmpty(-1).Max();
    public override int rank => Ranks.of(character.power);

    ItemKind? wornKind(ItemType type) => character.worn.FirstOrDefault(stack => stack?.kind.type == type)?.kind;

    public void send(Packet packet) => session.send(packet);

    // ---- values

    int growth => (int)Math.Sqrt(character.power / 10);
    int baseHp => 220 + growth * 6 + character.raises[0] * LifePerRaise;
    int baseMp => 120 + growth * 3 + character.raises[1] * LifePerRaise;
    int baseAttack => 20 + growth + character.raises[2];
    int baseArmor => character.raises[3];

    void updateValues()
    {
        maxHp = baseHp + worn(ItemOptions.Hp);
        maxMp = baseMp + worn(ItemOptions.Mp);
        attack = baseAttack + worn(ItemOptions.Attack) + (tonic?.effect(ItemOptions.Attack) ?? 0) + (isFused ? pupil?.attack ?? 0 : 0);
        armor = baseArmor + worn(ItemOptions.Armor);
        critical = BaseCritical + worn(ItemOptions.Critical);
    }

    IEnumerable<CardKind> cardsInUse => Cards.all.Where(card => character.cards.GetValueOrDefault(card.item) is { isUsed: true });

    int worn(int option) => (character.special is { } special && special.skill.option == option ? special.value : 0) + character.worn.Sum(stack => stack?.effect(option) ?? 0) + Cards.all.Sum(card =>
        character.cards.GetValueOrDefault(card.item) is { } own ? card.powers.Where(power => power.option == option && own.counts(power.level)).Sum(power => power.value) : 0);

    /// <summary>All own values; the client starts to live with them.</summary>
    public Packet points() => new Packet(-42).i(baseHp, baseMp, baseAttack, maxHp, maxMp, hp, mp)
        .b(Speed).b(LifePerRaise, LifePerRaise, 1).i(attack, armor).b(critical).l(character.potential).s(AttackCost, baseArmor).b(BaseCritical);

    /// <summary>Money, HP and MP as they are here, without a word to the player.</summary>
    public void correct() => send(new Packet(-30).b(4).l(character.gold).i(character.gems, hp, mp, character.rubies));

    /// <summary>Something else is worn.</summary>
    public void changeLook()
    {
        refresh();
        zone.tellOthers(this, newLook());
        showPack();
    }

    /// <summary>The own one comes with no other message.</summary>
    public void showPack() => send(new Packet(-64).i(id).b(pack ?? NoPack));

    public void refresh()
    {
        updateValues();
        (hp, mp) = (Math.Min(hp, maxHp), Math.Min(mp, maxMp));
        send(points());
    }

    /// <summary>Spends potential on one of the own values, as often as it is enough for. The client shows the same prices.</summary>
    public void raise(int value, int times)
    {
        for (; times > 0 && (uint)value < (uint)character.raises.Length && character.potential >= price(value); times--)
        {
            character.potential -= price(value);
            character.raises[value]++;
        }
        refresh();
    }

    long price(int value) => value switch
    {
        0 => baseHp + 1000,
        1 => baseMp + 1000,
        2 => baseAttack * AttackCost,
        _ => baseArmor * 100_000L + 500_000,
    };

    public void gainPower(int points)
    {
        int before = Skills.levelFor(character.power), growthBefore = growth;
        int[] skillsBefore = skillLevels();
        character.power += points;
        character.potential += points;
        send(new Packet(-3).b(2).i(points));
        if (growth > growthBefore)
            refresh(); // the client names the prices of raises by these values
        if (Skills.levelFor(character.power) > before)
            reach(skillsBefore);
    }

    int[] skillLevels() => [.. Enumerable.Range(0, Skills.Whirl + 1).Select(kind => Skills.levelOf(character, kind))];

    /// <summary>A book is read at once.</summary>
    public void learn(int kind, int level)
    {
        int[] before = skillLevels();
        character.lessons[kind] = level;
        showSkills(before);
    }

    /// <summary>Tells of each skill that is new or has grown.</summary>
    void showSkills(int[] before)
    {
        const int grown = 62, learnt = 23;
        foreach (var (kind, level) in Skills.of(character))
            if (level > before[kind])
                send(new Packet(-30).b(before[kind] > 0 ? grown : learnt).s(Skills.id(race, kind, level)));
        if (before.Contains(0) && !skillLevels().Contains(0))
            send(SkillRequests.bar(this));
    }

    /// <summary>All skills grow, a new one comes with a certain level, and everybody near sees it.</summary>
    void reach(int[] skillsBefore)
    {
        const int columnOfLight = 34, behind = 0, runs = 3, pause = 1;
        showSkills(skillsBefore);
        updateValues();
        if (!isDead)
            (hp, mp) = (maxHp, maxMp);
        send(points());
        zone.tell(new Packet(-128).b(0).i(id).s(columnOfLight).b(behind, runs).s(pause).b(0));
    }

    // ---- fighting

    /// <summary>Strikes with the chosen skill. The client names one target, a whirl finds the others.</summary>
    public void strike(IReadOnlyList<Monster> named)
    {
        if (beginBlow() is not { } blow)
            return;
        Monster[] targets = [.. named.Union(zone.monsters.Where(other => !other.isDead && isNear(other.x, other.y, blow.used.reach.x))).Take(blow.used.targets)];
        zone.tellOthers(this, new Packet(54).i(id).b(blow.id).each(targets, (p, target) => p.b(target.index)));
        foreach (Monster target in targets)
        {
            int damage = damageOf(blow, out bool isCritical);
            target.takeHit(this, damage, isCritical);
        }
    }

    /// <summary>The same for people. The client that strikes is told only what the last of them lost.</summary>
    public void strike(IReadOnlyList<Figure> named)
    {
        if (beginBlow() is not { } blow)
            return;
        foreach (Figure target in named.Take(blow.used.targets))
        {
            int damage = target.takeBlow(this, damageOf(blow, out bool isCritical));
            send(new Packet(-60).i(id).s(blow.id).i(target.id).b(1, 0).i(damage).z(false).z(isCritical));
            zone.tellOthers(this, this.blow(blow.id, target, damage, isCritical));
        }
    }

    /// <summary>What it costs is paid here as in the client; null when it is too early or too dear, and then the client hears what it still has.</summary>
    (SkillKind used, int level, int id)? beginBlow()
    {
        SkillKind used = Skills.peoples[race].skills[skill];
        int level = Skills.levelOf(character, skill);
        if (isDead)
            return null;
        if (mp < used.cost(level) || zone.now - lastStrikes[skill] < used.cooldownMs / 2)
        {
            correct();
            return null;
        }
        mp -= used.cost(level);
        lastStrikes[skill] = lastFight = zone.now;
        return (used, level, Skills.id(race, skill, level));
    }

    int damageOf((SkillKind used, int level, int id) blow, out bool isCritical)
    {
        isCritical = Random.Shared.Next(100) < critical;
        int damage = attack * blow.used.percent(blow.level) / 100 * (isCritical ? 2 : 1);
        return Math.Max(2, damage * Random.Shared.Next(90, 111) / 100);
    }

    public override void takeHit(Monster from, int damage)
    {
        if (lose(damage) is not (> 0 and var lost))
            return;
        send(new Packet(-11).b(from.index).i(lost, 0));
        zone.tellOthers(this, new Packet(-10).b(from.index).i(id, Math.Max(hp, 1), mp));
    }

    public override int takeBlow(Figure from, int damage)
    {
        lastFight = zone.now;
        return base.takeBlow(from, through(damage));
    }

    int through(int damage) => Math.Max(2, damage - armor / 2);

    /// <summary>Gives what the armor lets through; 0 for somebody who has fallen already.</summary>
    public int lose(int damage)
    {
        if (isDead)
            return 0;
        damage = through(damage);
        hp = Math.Max(0, hp - damage);
        lastFight = zone.now;
        if (isDead)
            zone.world.after(FallsAfter, fall); // the blow has landed by then
        return damage;
    }

    void fall()
    {
        if (session.player != this || !isDead)
            return; // gone in the meantime, or back already
        y = zone.terrain.groundBelow(x, y - 1);
        sendFall();
        zone.tellOthers(this, new Packet(-8).i(id).b(0).s(x, y));
        if (!character.hasFallen)
            session.notify(SkillRequests.afterFall);
        character.hasFallen = true;
    }

    void sendFall() => hear(new Packet(-17).b(0).s(x, y).l(character.power));

    /// <summary>For a client that has got up by itself, although the purse is empty.</summary>
    public void stayDown()
    {
        correct();
        sendFall();
    }

    /// <summary>True for the fallen, who can do nothing else; a client that waits for an answer is told so.</summary>
    public bool mustGetUp()
    {
        if (isDead)
            session.refuse(TradeRequests.fallen);
        return isDead;
    }

    public void revive()
    {
        (hp, mp) = (maxHp, maxMp);
        send(new Packet(-16));
        correct();
    }

    public override void recover() => heal(maxHp, 0);

    public void heal(int hpGain, int mpGain)
    {
        (hp, mp) = (Math.Min(maxHp, hp + hpGain), Math.Min(maxMp, mp + mpGain));
        send(new Packet(-30).b(5).i(hp));
        send(new Packet(-30).b(6).i(mp));
        zone.tellOthers(this, new Packet(-30).b(14).i(id, hp).b(1).i(maxHp));
    }

    /// <summary>Stronger for a while; the client counts the time down.</summary>
    public void drink(ItemKind kind)
    {
        (tonic, tonicUntil) = (kind, zone.now + TonicSeconds * 1000);
        refresh();
        send(new Packet(-106).s(kind.icon, TonicSeconds));
    }

    /// <summary>Away from fights strength comes back slowly.</summary>
    public override void tick()
    {
        bout?.watch();
        if (tonic != null && zone.now >= tonicUntil)
        {
            tonic = null;
            refresh();
        }
        if (isDead || !isPresent || zone.now < nextRest || zone.now - lastFight < RestAfter)
            return;
        nextRest = zone.now + RestEvery;
        int before = hp;
        (hp, mp) = (Math.Min(maxHp, hp + maxHp / 25), Math.Min(maxMp, mp + maxMp / 25));
        correct(); // also when nothing is missing: the client pays for blows whose target is gone before they land
        if (hp > before)
            showHp();
    }

    /// <summary>A flight costs a hundredth of all MP for each reported stretch, the second people twice that.</summary>
    public void payForFlight() => mp = Math.Max(0, mp - maxMp / 100 * (race == 1 ? 2 : 1));

    // ---- places

    /// <summary>Leaves where it is, and gets the map of where it goes.</summary>
    public void goTo(Zone target, int toX, int toY)
    {
        deal?.leave(this, tellSelf: true);
        zone?.remove(this);
        isPresent = false;
        missed.Clear();
        target.add(this, toX, target.terrain.outOfGround(toX, toY));
        pupil?.accompany();
        send(target.describe(this));
        target.showRest(this);
        if (isDead)
            sendFall(); // clients get up on each new map
    }

    public void arrive()
    {
        isPresent = true;
        missed.ForEach(send);
        missed.Clear();
    }

    /// <summary>Something has happened on the map.</summary>
    public void hear(Packet packet)
    {
        if (isPresent)
            send(packet);
        else
            missed.Add(packet);
    }

    public void keep()
    {
        (character.map, character.x, character.y) = (zone.map.id, x, y);
        (character.hp, character.mp) = (Math.Max(hp, 1), mp);
    }
}
