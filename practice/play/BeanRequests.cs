namespace Quorvane.Practice;

/// <summary>The bean tree in the village. Everybody picks from branches of their own.</summary>
static class BeanRequests
{
    const int Menu = 1, Look = 2;
    const int Harvest = 0;
    const int SecondsForBean = 60;

    public static readonly RequestTable table = new()
    {
        [-34] = ask,
        [22] = choose,
    };

    static readonly Text
        treeName = Creatures.person(Creatures.BeanTree).name,
        harvest = new("Hái đậu", "Pick the beans", "Petik kacang"),
        notRipe = new("Chưa có hạt nào chín.", "Nothing is ripe yet.", "Belum ada yang matang.");

    /// <summary>Counts what has grown since the last look; gives the seconds to the next bean.</summary>
    static int grow(Character c)
    {
        DateTime now = DateTime.UtcNow;
        if (c.beansAt > now)
            c.beansAt = now; // the clock was set back
        int grown = (int)Math.Min((now - c.beansAt).TotalSeconds / SecondsForBean, Creatures.BeanPlaces.Length);
        if (c.beans + grown >= Creatures.BeanPlaces.Length)
            (c.beans, c.beansAt) = (Creatures.BeanPlaces.Length, now);
        else
            (c.beans, c.beansAt) = (c.beans + grown, c.beansAt.AddSeconds(grown * SecondsForBean));
        return SecondsForBean - (int)(now - c.beansAt).TotalSeconds;
    }

    static void ask(Session session, ByteReader r)
    {
        int action = r.readByte();
        if (session.player is not { character: { } c })
            return;
        int seconds = grow(c);
        if (action == Menu)
            openMenu(session);
        if (action == Look)
            session.send(new Packet(-34).b(0).s(Creatures.BeanTreeIcon).u(treeName[session.language]).i(0).b(1).s(c.beans, Creatures.BeanPlaces.Length).u("").i(seconds)
                .b(Creatures.BeanPlaces.Length).each(Creatures.BeanPlaces, (p, place) => p.b(place.x, place.y)).z(false));
    }

    public static void openMenu(Session session) => session.send(new Packet(-34).b(1).u(harvest[session.language]));

    /// <summary>A line of the menu that the tree opened.</summary>
    static void choose(Session session, ByteReader r)
    {
        int person = r.readByte(), line = r.readByte();
        r.readByte();
        if (session.player is not { character: { } c } player || person != Creatures.BeanTree || line != Harvest)
            return;
        int seconds = grow(c);
        if (c.beans == 0)
            session.notify(notRipe);
        else if (!c.take(Items.find(Items.Bean), c.beans))
            session.notify(ItemRequests.bagFull);
        else
        {
            c.beans = 0;
            session.send(new Packet(-34).b(2).s(0).i(seconds));
            ItemLists.sendBag(player);
        }
    }
}
