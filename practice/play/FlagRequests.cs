namespace Quorvane.Practice;

/// <summary>Which flag a player flies.</summary>
static class FlagRequests
{
    const int List = 0, Choice = 1, Picture = 2;

    public static readonly RequestTable table = new()
    {
        [-103, List] = list,
        [-103, Choice] = choose,
        [-103, Picture] = picture,
    };

    static void list(Session session, ByteReader r) => session.send(new Packet(-103).b(List, Flags.all.Length).each(Enumerable.Range(0, Flags.all.Length),
        (p, flag) => p.s(Items.FirstFlag + flag).b(1).b(Flags.all[flag].option).i(1)));

    static void choose(Session session, ByteReader r)
    {
        int flag = r.readByte();
        if (session.player is not { } player || (uint)flag >= (uint)Flags.all.Length)
            return;
        player.bout?.end(null); // it may have been about the old one
        player.character.flag = flag;
        player.zone.tell(show(player));
    }

    public static Packet show(Player player) => new Packet(-103).b(Choice).i(player.id).b(player.character.flag);

    static void picture(Session session, ByteReader r)
    {
        int flag = r.readByte();
        if (flag > 0 && flag < Flags.all.Length)
            session.send(new Packet(-103).b(Picture, flag).s(Flags.all[flag].icon));
    }
}
