namespace Quorvane.Practice;

/// <summary>Words above a talking head, and a menu under them.</summary>
static class Talk
{
    public sealed record Choice(Text caption, Action<Player> answer);

    public sealed record Villager(int person, Text[] greetings, Choice[] choices);

    public static void say(Player player, int person, Text text) =>
        player.send(new Packet(38).s(person).u(text[player.session.language]).s(Creatures.person(person).portrait));

    /// <summary>Without choices it is only said. What the menu held last counts.</summary>
    public static void offer(Player player, int person, Text text, Choice[] choices)
    {
        int language = player.session.language;
        player.choices = choices;
        if (choices.Length == 0)
            say(player, person, text);
        else
            player.send(new Packet(32).s(person).u(text[language])
                .b(choices.Length).each(choices, (p, choice) => p.u(choice.caption[language])).s(Creatures.person(person).portrait));
    }
}
