namespace Quorvane.Practice;

/// <summary>The skill that nobody else has: the elder finds it, and finds another for a gem.</summary>
static class SpecialSkillRequests
{
    const int Own = 0, Choices = 1, Price = 2;

    public static readonly RequestTable table = new()
    {
        [112] = describe,
    };

    static readonly Text
        first = new("Tuyệt kỹ riêng", "My special skill", "Jurus istimewa"),
        another = new($"Tuyệt kỹ khác ({Price} ngọc)", $"Another skill ({Price} gems)", $"Jurus lain ({Price} gem)"),
        none = new("Tuyệt kỹ riêng: hỏi Già làng", "Your special skill: ask the elder", "Jurus istimewa: tanya tetua desa"),
        title = new("Tuyệt\nkỹ", "Special\nskills", "Jurus\nistimewa"),
        noGem = new("Nghĩ cái này tốn trà lắm: hai viên ngọc nhé.", "Thinking takes a lot of tea: two gems, please.", "Berpikir butuh banyak teh: dua gem, ya."),
        found = new("Ta nghĩ ra rồi! Cái này chỉ mình cháu làm được.", "I have it! Nobody but you can do this.", "Dapat! Hanya kamu yang bisa melakukan ini.");

    /// <summary>What it is, and all that it could be.</summary>
    static void describe(Session session, ByteReader r)
    {
        r.readByte();
        int language = session.language;
        if (session.player is not { } player)
            return;
        player.send(own(player));
        player.send(new Packet(112).b(Choices, 1).u(title[language]).b(SpecialSkill.all.Length).each(SpecialSkill.all, (p, skill) => p.s(skill.icon).u(skill.range(language))));
    }

    public static Packet own(Player player)
    {
        int language = player.session.language;
        return player.character.special is { } special
            ? new Packet(112).b(Own).s(special.skill.icon).u(special.skill.text(special.value, language))
            : new Packet(112).b(Own).s(SpecialSkill.all[^1].icon).u(none[language]);
    }

    public static Text caption(Player player) => player.character.special == null ? first : another;

    /// <summary>The first one costs nothing.</summary>
    public static void find(Player player)
    {
        Character c = player.character;
        if (c.special != null && !c.pay(Money.Gems, Price))
        {
            Talk.say(player, Creatures.Elder, noGem);
            return;
        }
        int kind = Random.Shared.Next(SpecialSkill.all.Length);
        c.special = new(kind, Random.Shared.Next(SpecialSkill.all[kind].least, SpecialSkill.all[kind].most + 1));
        player.refresh();
        player.send(own(player));
        ItemLists.sendMoney(player);
        Talk.say(player, Creatures.Elder, new(told(Text.Vietnamese), told(Text.English), told(Text.Indonesian)));

        string told(int language) => $"{found[language]}\n{c.special.skill.text(c.special.value, language)}";
    }
}
