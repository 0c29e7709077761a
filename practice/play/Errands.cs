namespace Quorvane.Practice;

/// <summary>
/// What the village asks of a newcomer, one thing after another. The client puts a sign over whoever waits, points the way to
/// them, and announces each errand.
/// </summary>
static class Errands
{
    // below 15 the client still keeps some skills, people and choices back
    const int TaskId = 20;
    const int RepeatAfter = 12_000;

    /// <param name="person">who waits for the player; -1 for nobody</param>
    /// <param name="goal">how much of it is wanted, -1 where nothing is counted</param>
    /// <param name="counted">what is counted, as in "Burrs: 2/5"</param>
    sealed record Errand(int person, int map, int goal, Text counted, Text announcement);

    public const int Greeting = 0, Posts = 1, Burrs = 2, BurrsHome = 3, Tails = 4, TailsHome = 5, Millstone = 6;

    static readonly Errand[] all =
    [
        new(Creatures.Elder, Maps.Village, -1, "", new(
            "Chào già làng một tiếng đi! Bấm đúp vào ông ấy.",
            "Go and say hello to the elder! Double-click him.",
            "Sapa dulu tetua desa! Klik dua kali padanya.")),
        new(Creatures.Guide, Maps.Village, 2, new("Cọc tập võ", "Training posts", "Tiang latihan"), new(
            "Khởi động nào: đánh đổ 2 cọc tập võ cạnh chị dẫn đường, cuối làng bên phải.",
            "Warm up: knock over 2 training posts. They stand by the guide, at the right end of the village.",
            "Pemanasan: robohkan 2 tiang latihan di dekat pemandu, di ujung kanan desa.")),
        new(Creatures.Guide, Maps.Field, 5, new("Vỏ dẻ gai", "Burrs", "Kulit kastanye"), new(
            "Sang Ruộng Diều Bay bên phải làng. Già làng cần 5 vỏ dẻ gai!",
            "Off to the Kite Terraces, right of the village! The elder wants 5 chestnut burrs.",
            "Ayo ke Sawah Layang-Layang di kanan desa! Tetua ingin 5 kulit kastanye.")),
        new(Creatures.Elder, Maps.Village, -1, "", new(
            "Đủ 5 vỏ rồi! Mang về cho già làng nào.",
            "That's all 5 burrs! Take them back to the elder.",
            "Sudah 5 kulit! Bawa pulang ke tetua desa.")),
        new(Creatures.Guide, Maps.Field, 3, new("Đuôi diều", "Kite tails", "Ekor layang-layang"), new(
            "Cô hàng rong cần 3 đuôi diều để buộc quà. Lũ diều lượn trên ruộng bậc.",
            "The trader needs 3 kite tails for her parcels. The kites roam above the terraces.",
            "Pedagang butuh 3 ekor layang-layang untuk kado. Carilah di atas sawah.")),
        new(Creatures.Trader, Maps.Village, -1, "", new(
            "Đủ 3 đuôi rồi! Cô hàng rong đang chờ.",
            "That's all 3 tails! The trader is waiting.",
            "Sudah 3 ekor! Pedagang sedang menunggu.")),
        new(Creatures.Guide, Maps.Cave, 1, new("Cối đá lăn", "Rolling millstone", "Batu giling"), new(
            "Có gì nặng lắm đang lăn trong Hang Đốm Sáng. Luyện cho khoẻ rồi vào xem!",
            "Something heavy rolls about in Glimmer Cave. Grow strong, then go and see!",
            "Ada yang berat menggelinding di Gua Kerlip. Berlatihlah, lalu lihat!")),
        new(-1, Maps.Village, -1, "", new(
            "Cả làng tự hào về bạn. Giờ thì cứ đi theo gió!",
            "Windgate is proud of you. Now go where the wind takes you!",
            "Seluruh desa bangga padamu. Sekarang ikutilah angin!")),
    ];

    static readonly Text
        title = new("Người mới ở Làng Đón Gió", "New in Windgate", "Pendatang baru di Gerbang Angin"),
        welcome = new(
            "A, người mới! Để ta xem nắm đấm của cháu ra sao.\nKhởi động với mấy cọc gỗ ở cuối làng bên phải đã, rồi ta có việc cho cháu.",
            "Ah, a new face! Then let's see what your fists can do.\nWarm up on the wooden posts at the right end of the village. After that I'll have some work for you.",
            "Ah, wajah baru! Mari kita lihat kekuatan tinjumu.\nPemanasan dulu di tiang kayu di ujung kanan desa. Setelah itu ada tugas untukmu."),
        burrsDone = new(
            "Giỏi lắm! Đây, hai viên ngọc. Mặc luôn cái áo này đi, hồi trẻ ta mặc nó đánh trận đầu tiên.",
            "Well done! Here, two gems. And put on this jacket: I wore one like it to my first bout.",
            "Bagus! Ini, dua permata. Pakailah juga baju ini, seperti yang kupakai di duel pertamaku."),
        tailsDone = new(
            "Đuôi đẹp quá! Áo mới thì phải có quần mới. Tặng bạn đó!",
            "What lovely tails! A new jacket wants new trousers. They're yours!",
            "Ekornya cantik sekali! Baju baru harus dengan celana baru. Ini untukmu!");

    // ---- for the client

    /// <summary>The list of errands. It begins with an empty one, so that the client stands just before the current errand.</summary>
    public static Packet describe(Player player)
    {
        int language = player.session.language;
        return new Packet(40).s(TaskId).b(player.character.errand).u(title[language]).u("").b(all.Length + 1)
            .u("").b(-1).s(-1).u("")
            .each(all, (p, errand) => p.u(errand.announcement[language]).b(errand.person).s(errand.map).u(errand.announcement[language]))
            .s(0).s(-1).each(all, (p, errand) => p.s(errand.goal));
    }

    /// <summary>Once in each game; who has done everything needs no reminder.</summary>
    public static void remind(Player player)
    {
        if (!player.knowsErrand && player.character.errand < all.Length - 1)
            announce(player);
        player.knowsErrand = true;
    }

    /// <summary>Twice: the client shows it for two seconds only, and often in the middle of a fight.</summary>
    static void announce(Player player)
    {
        int errand = player.character.errand;
        tell(player);
        player.zone.world.after(RepeatAfter, () =>
        {
            if (player.isPresent && player.character.errand == errand && player.zone.players.Contains(player))
                tell(player);
        });
    }

    /// <summary>The client announces an errand when it steps on to it.</summary>
    static void tell(Player player)
    {
        player.send(describe(player));
        player.send(new Packet(41));
    }

    static void next(Player player)
    {
        Character c = player.character;
        do
            c.errand++;
        while (all[c.errand].goal > 0 && gathered(c) >= all[c.errand].goal); // on the way here
        c.errandCount = 0;
        announce(player);
    }

    /// <summary>How many of the wanted trophies are in the bag.</summary>
    static int gathered(Character c)
    {
        int wanted = trophyOf(c.errand);
        return c.bag.Sum(stack => stack?.item == wanted ? stack.quantity : 0);
    }

    static int trophyOf(int errand) => errand switch { Burrs or BurrsHome => Items.Burr, Tails or TailsHome => Items.KiteTail, _ => -1 };

    /// <summary>Tells how much is done; when it is enough, the next errand begins.</summary>
    static void count(Player player, int reached)
    {
        Errand errand = all[player.character.errand];
        player.send(new Packet(43).s(reached, 0, 0));
        Text name = errand.counted;
        string numbers = $": {Math.Min(reached, errand.goal)}/{errand.goal}";
        player.session.notify(new(name.vietnamese + numbers, name.english + numbers, name.indonesian + numbers));
        if (reached >= errand.goal)
            next(player);
    }

    // ---- what the player does

    /// <summary>True when the person has been waiting for the player, and has said so.</summary>
    public static bool meet(Player player, int person) => (player.character.errand, person) switch
    {
        (Greeting, Creatures.Elder) => finish(player, person, welcome),
        (BurrsHome, Creatures.Elder) => trade(player, person, Items.FineShirts, burrsDone, gems: 2),
        (TailsHome, Creatures.Trader) => trade(player, person, Items.FineTrousers, tailsDone),
        _ => false,
    };

    static bool finish(Player player, int person, Text answer)
    {
        Talk.say(player, person, answer);
        next(player);
        return true;
    }

    /// <summary>Trophies for new clothes, which the player puts on at once.</summary>
    static bool trade(Player player, int person, int[] clothes, Text answer, int gems = 0)
    {
        Character c = player.character;
        int trophy = trophyOf(c.errand), goal = all[c.errand - 1].goal;
        if (gathered(c) < goal)
            return false;
        c.remove(Array.FindIndex(c.bag, stack => stack?.item == trophy), goal);
        ItemKind reward = Items.all[clothes[player.race]];
        if (!c.take(reward))
        {
            c.take(Items.all[trophy], goal);
            player.session.refuse(ItemRequests.bagFull);
            return true;
        }
        ItemRequests.putOn(player, reward);
        c.gems += gems;
        player.correct();
        return finish(player, person, answer);
    }

    public static void found(Player player, ItemKind item)
    {
        if (player.character.errand is Burrs or Tails && item.id == trophyOf(player.character.errand))
            count(player, gathered(player.character));
    }

    public static void beaten(Player player, MonsterKind monster)
    {
        Character c = player.character;
        int wanted = c.errand switch { Posts => Creatures.Post, Millstone => Creatures.Millstone, _ => -1 };
        if (wanted >= 0 && monster == Creatures.monsters[wanted])
            count(player, ++c.errandCount);
    }
}
