namespace Quorvane.Practice;

/// <summary>A pupil of one's own: how it comes, what it wears and does, and how it becomes one with its master.</summary>
static class DiscipleRequests
{
    const int PowerToTeach = 1500, FusedFor = 60_000;
    // what the client plays
    const int Part = 1, Merge = 4;

    public static readonly RequestTable table = new()
    {
        [-107] = describe,
        [-108] = command,
        [125] = (_, r) => r.readByte(), // the client has begun to play the fusion
    };

    static readonly string[] names = ["mận", "bông", "dế"];

    static readonly Text
        none = new("Bạn chưa có đệ tử.", "You have no disciple.", "Kamu belum punya murid."),
        tooWeak = new(
            "Muốn dạy ai thì phải giỏi đã! Đạt 1.500 sức mạnh rồi quay lại đây.",
            "First learn, then teach! Come back with a power of 1500.",
            "Belajar dulu, baru mengajar! Kembalilah dengan power 1.500."),
        oneIsEnough = new("Một đứa chưa đủ mệt sao?", "Isn't one of them enough?", "Satu saja belum cukup merepotkan?"),
        welcome = new(
            "Có đứa nhỏ cứ bắt chước cháu từ sáng tới giờ. Dẫn nó theo, cho nó ăn mặc đàng hoàng nhé!\nBấm nút danh sách ở góc trên bên trái, rồi Chức năng, Đệ tử là gặp.",
            "There's a little one who has been copying your moves all morning. Take them along, and dress them well!\nClick the list at the upper left, then Function, then Disciple.",
            "Ada anak kecil yang meniru jurusmu sejak pagi. Ajaklah, dan beri pakaian yang layak!\nKlik daftar di kiri atas, lalu Function, lalu Murid.");

    /// <summary>The elder finds a pupil for whoever is fit to teach.</summary>
    public static void ask(Player player)
    {
        Character c = player.character;
        if (c.disciple != null || c.power < PowerToTeach)
        {
            Talk.say(player, Creatures.Elder, c.disciple != null ? oneIsEnough : tooWeak);
            return;
        }
        int[] heads = Ranks.heads[c.race];
        c.disciple = new Disciple { name = names[c.race], head = heads[(Array.IndexOf(heads, c.head) + 1) % heads.Length] };
        c.disciple.worn[(int)ItemType.Shirt] = new Stack(c.race * 2, 1);
        c.disciple.worn[(int)ItemType.Trousers] = new Stack(c.race * 2 + 1, 1);
        introduce(player);
        player.pupil!.accompany();
        Talk.say(player, Creatures.Elder, welcome);
    }

    /// <summary>Tells the client whether there is one; it comes along with the next map.</summary>
    public static void introduce(Player player)
    {
        player.pupil = player.character.disciple is { } kept ? new Pupil(player, kept) : null;
        player.send(new Packet(-107).b(player.pupil != null ? 1 : 0));
    }

    static void describe(Session session, ByteReader r)
    {
        if (session.player?.pupil is { } pupil)
            session.send(pupil.describe());
        else
            session.refuse(none);
    }

    static void command(Session session, ByteReader r)
    {
        var order = (Order)r.readByte();
        if (session.player is not { isDead: false, pupil: { } pupil } player || !Enum.IsDefined(order))
            return;
        if (order == Order.Fuse)
            fuse(player, pupil);
        else if (order == Order.FuseForever)
            fuseForever(player, pupil);
        else if (!player.isFused)
            pupil.obey(order);
    }

    /// <summary>For a minute its strength is added to its master's.</summary>
    static void fuse(Player player, Pupil pupil)
    {
        if (player.isFused)
            return;
        Order before = player.character.disciple!.order;
        player.isFused = true;
        pupil.leave();
        show(player, Merge);
        player.refresh();
        player.zone.world.after(FusedFor, () =>
        {
            if (player.session.player != player || player.pupil != pupil)
                return;
            player.isFused = false;
            show(player, Part);
            player.refresh();
            pupil.obey(before);
        });
    }

    static void show(Player player, int kind) => player.zone.tell(new Packet(125).b(kind).i(player.id));

    /// <summary>Its power becomes its master's potential; it is gone, with all it wore.</summary>
    static void fuseForever(Player player, Pupil pupil)
    {
        pupil.leave();
        player.character.potential += player.character.disciple!.power;
        player.character.disciple = null;
        player.isFused = false;
        introduce(player);
        show(player, Merge);
        player.refresh();
    }
}
