namespace Quorvane.Practice;

/// <summary>
/// What a client downloads once and keeps: tables, and the kinds of maps, people, monsters, skills and items, in one language.
/// A block's version comes from its bytes, so whatever changes is downloaded anew.
/// </summary>
sealed class TemplateBlocks
{
    static readonly string[] tables = ["QV_dart", "QV_arrow", "QV_effect", "QV_image", "QV_part", "QV_skill"];

    public readonly Packet[] data, maps, skills, items;
    public readonly int dataVersion, mapVersion, skillVersion, itemVersion;

    public TemplateBlocks(WorldFiles files, int language)
    {
        (dataVersion, data) = versioned(language, version => [new Packet(-87).b(version).each(tables, (p, name) => p.blob(files.read("tables/" + name)))]);
        (mapVersion, maps) = versioned(language, version => [mapKinds(version, language)]);
        (skillVersion, skills) = versioned(language, version => [skillKinds(version, language)]);
        (itemVersion, items) = versioned(language, version => itemKinds(version, language));
    }

    /// <summary>From 1 to 126; never the same for two languages.</summary>
    static (int, Packet[]) versioned(int language, Func<int, Packet[]> make)
    {
        uint hash = make(0).Aggregate(Hash.start, (hash, packet) => Hash.add(hash, packet.payload));
        int version = (int)(hash % 42) * 3 + language + 1;
        return (version, make(version));
    }

    static Packet mapKinds(int version, int language) => new Packet(-28).b(6, version)
        .b(Maps.all.Max(map => map.id) + 1).each(Enumerable.Range(0, Maps.all.Max(map => map.id) + 1),
            (p, id) => p.u(Maps.all.FirstOrDefault(map => map.id == id)?.name[language] ?? ""))
        .b(Creatures.people.Max(person => person.id) + 1).each(Enumerable.Range(0, Creatures.people.Max(person => person.id) + 1),
            (p, id) => writePerson(p, Creatures.people.FirstOrDefault(person => person.id == id), language))
        .b(Creatures.monsters.Length).each(Creatures.monsters, (p, monster) => p
            .b((int)monster.gait).u(monster.name[language]).i(monster.hp).b(monster.range, monster.speed, monster.shot));

    /// <summary>Numbers that nobody has stay empty.</summary>
    static void writePerson(Packet p, PersonKind? person, int language)
    {
        int head = person?.head ?? -1;
        p.u(person?.name[language] ?? "").s(head, head < 0 ? -1 : head + 1, head < 0 ? -1 : head + 2).b(0);
    }

    static Packet skillKinds(int version, int language)
    {
        var packet = new Packet(-28).b(7, version).b(0).b(Skills.peoples.Length);
        for (int race = 0; race < Skills.peoples.Length; race++)
        {
            var (people, kinds) = Skills.peoples[race];
            packet.u(people[language]).b(kinds.Length);
            for (int kind = 0; kind < kinds.Length; kind++)
                writeSkill(packet, kinds[kind], race, kind, language);
        }
        return packet;
    }

    static void writeSkill(Packet packet, SkillKind skill, int race, int kind, int language)
    {
        const int attacks = 1, fixedCost = 0;
        int template = Skills.template(race, kind);
        packet.b(template).u(skill.name[language]).b(Skills.Levels, fixedCost, attacks).s(Skills.icon(race, kind))
            .u(Skills.effect[language]).u(skill.description[language] + Skills.growth[language]).b(Skills.Levels);
        for (int level = 1; level <= Skills.Levels; level++)
            packet.s(Skills.id(race, kind, level)).b(level).l(Skills.powerFor(kind, level)).s(skill.cost(level)).i(skill.cooldownMs)
                .s(skill.reach.x, skill.reach.y).b(skill.targets).s(skill.percent(level)).s(0).u(Skills.toLevel[language].Replace("#", $"{level}"));
    }

    /// <summary>The last part of the templates comes last: it tells the client that all is there.</summary>
    static Packet[] itemKinds(int version, int language)
    {
        // the client's list, where the place is the number
        ItemKind?[] places = [.. Enumerable.Range(0, Items.all.Max(item => item.id) + 1).Select(Items.tryFind)];
        int half = places.Length / 2;
        return
        [
            new Packet(-28).b(8, version, 0).b(ItemOptions.all.Length).each(ItemOptions.all, (p, option) => p.u(option[language]).b(0)),
            new Packet(-28).b(8, version, 1).s(half).each(places[..half], writeItem),
            new Packet(-28).b(8, version, 100).s(0),
            new Packet(-28).b(8, version, 2).s(half, places.Length).each(places[half..], writeItem),
        ];

        void writeItem(Packet p, ItemKind? item)
        {
            if (item == null)
                p.b(-1, Items.Everybody).u("").u("").b(0).i(0).s(-1, -1).z(false);
            else
                p.b((int)item.type, item.race).u(item.name[language]).u(item.description[language]).b(0).i(item.power).s(item.icon, item.part).z(item.isStacked);
        }
    }
}
