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

    /// <param name="person">who waits for the player, or can take them there; -1 for nobody</param>
    /// <param name="amount">how much is wanted of the trophy, or of beaten monsters where there is none</param>
    /// <param name="counted">what is counted, as in "Burrs: 2/5"</param>
    /// <param name="monster">who is hunted; -1 when the player goes to the person, or does what was asked</param>
    /// <param name="reward">what the person gives for the trophies</param>
    sealed record Errand(int person, int map, Text announcement, int amount = 0, Text? counted = null, int monster = -1, int trophy = -1, Reward? reward = null)
    {
        public bool isHunt => monster >= 0;
    }

    /// <param name="items">one for each people, or the same for all</param>
    /// <param name="level">what the trader sells, too, must be better as a present</param>
    sealed record Reward(Text thanks, int[] items, int quantity = 1, int gems = 0, int level = 0);

    /// <summary>Places in the table, of errands that something else ends or asks about.</summary>
    public const int Greeting = 0, Posts = 1, BurrsHome = 3, Dressing = 4, Shopping = 5, SmithsGift = 6, Improving = 7, Clan = 10, Millstone = 11;

    /// <summary>Who has come there has done everything.</summary>
    public static int last => all.Length - 1;

    static readonly Text
        burrs = new("Vỏ dẻ gai", "Burrs", "Kulit kastanye"),
        tails = new("Đuôi diều", "Kite tails", "Ekor layang-layang"),
        tops = new("Lá củ cải", "Turnip tops", "Daun lobak"),
        ribs = new("Gọng ô", "Umbrella ribs", "Rusuk payung"),
        flames = new("Đốm lửa đèn", "Lantern flames", "Api lampion"),
        chips = new("Mảnh cối đá", "Millstone chips", "Serpihan batu giling");

    static readonly Errand[] all =
    [
        new(Creatures.Elder, Maps.Village, new(
            "Chào già làng một tiếng đi! Bấm đúp vào ông ấy, hoặc lại gần rồi bấm Enter.",
            "Go and say hello to the elder! Double-click him, or press Enter beside him.",
            "Sapa dulu tetua desa! Klik dua kali padanya, atau tekan Enter di dekatnya.")),
        new(Creatures.Guide, Maps.Village, new(
            "Khởi động nào: đánh đổ 2 cọc tập võ cạnh chị dẫn đường, cuối làng bên phải.",
            "Warm up: knock over 2 training posts. They stand by the guide, at the right end of the village.",
            "Pemanasan: robohkan 2 tiang latihan di dekat pemandu, di ujung kanan desa."),
            2, new("Cọc tập võ", "Training posts", "Tiang latihan"), Creatures.Post),
        new(Creatures.Guide, Maps.Field, new(
            "Sang Ruộng Diều Bay bên phải làng. Già làng cần 5 vỏ dẻ gai!",
            "Off to the Kite Terraces, right of the village! The elder wants 5 chestnut burrs.",
            "Ayo ke Sawah Layang-Layang di kanan desa! Tetua ingin 5 kulit kastanye."),
            5, burrs, Creatures.Chestnut, Items.Burr),
        new(Creatures.Elder, Maps.Village, new(
            "Đủ 5 vỏ rồi! Mang về cho già làng nào.",
            "That's all 5 burrs! Take them back to the elder.",
            "Sudah 5 kulit! Bawa pulang ke tetua desa."),
            5, burrs, trophy: Items.Burr, reward: new(new(
            "Giỏi lắm! Đây, hai viên ngọc, còn cái áo thì ta bỏ vào hành trang cho cháu rồi. Mặc thử đi, trận đầu tiên của ta cũng mặc áo thế này.\nBấm nút danh sách ở góc trên bên trái, rồi Hành trang. Kéo xuống tới cái áo, bấm vào nó, chọn Sử dụng.",
            "Well done! Here, two gems, and a jacket for your bag. Put it on: I wore one like it to my first bout.\nClick the list at the upper left, then Inventory. Scroll down to the jacket, click it, and choose Use.",
            "Bagus! Ini, dua gem, dan sebuah baju di tasmu. Pakailah: seperti yang kupakai di duel pertamaku.\nKlik daftar di kiri atas, lalu Inventory. Gulir ke bajunya, klik, dan pilih Gunakan."),
            Items.FineShirts, gems: 2, level: 2)),
        new(-1, Maps.Village, new(
            "Mặc áo mới nào! Áo ở trong danh sách góc trên trái, mục Hành trang.",
            "Put on the new jacket! It's in the list at the upper left, under Inventory.",
            "Pakai baju barumu! Ada di daftar kiri atas, di Inventory.")),
        new(Creatures.Trader, Maps.Village, new(
            "Tiền để làm gì nhỉ? Mua món gì đó của cô hàng rong Sáu Gùi đi!",
            "What is gold for? Buy yourself something from Sau Gui, the trader!",
            "Untuk apa gold? Belilah sesuatu dari Sau Gui, si pedagang!")),
        new(Creatures.Smith, Maps.Village, new(
            "Thợ rèn cạnh cây đậu có quà cho bạn. Ghé xem nào!",
            "The smith by the bean tree has a present for you. Go and see him!",
            "Pandai besi di dekat pohon kacang punya hadiah untukmu. Temui dia!")),
        new(Creatures.Smith, Maps.Village, new(
            "Nhờ thợ rèn nâng cấp: đặt găng và đá gió lửa lên đe.",
            "Ask the smith to make it better: lay down the gloves and the ember wind stone.",
            "Minta pandai besi meningkatkan sarung tanganmu dengan batu angin bara.")),
        new(Creatures.Guide, Maps.Field, new(
            "Cô hàng rong cần 3 đuôi diều để buộc quà. Lũ diều lượn trên ruộng bậc thang.",
            "The trader needs 3 kite tails for her parcels. The kites roam above the terraces.",
            "Pedagang butuh 3 ekor layang-layang untuk kado. Carilah di atas sawah."),
            3, tails, Creatures.Kite, Items.KiteTail),
        new(Creatures.Trader, Maps.Village, new(
            "Đủ 3 đuôi rồi! Cô hàng rong đang chờ.",
            "That's all 3 tails! The trader is waiting.",
            "Sudah 3 ekor! Pedagang sedang menunggu."),
            3, tails, trophy: Items.KiteTail, reward: new(new(
            "Đuôi đẹp quá! Áo mới thì phải có quần mới. Cô bỏ vào hành trang cho cháu rồi đó!\nMà này, sao cứ đi một mình? Trong danh sách góc trên bên trái có mục Bang hội: bấm một bang, rồi xin vào.",
            "What lovely tails! A new jacket wants new trousers. I've put them in your bag!\nBut why always alone? The list at the upper left has a page called Clan. Click one you like, and ask to join.",
            "Ekornya cantik sekali! Baju baru harus dengan celana baru. Sudah kutaruh di tasmu!\nTapi kenapa selalu sendiri? Di daftar kiri atas ada halaman Clan. Klik yang kamu suka, lalu minta bergabung."),
            Items.FineTrousers, level: 2)),
        new(-1, Maps.Village, new(
            "Có bạn mới vui! Xin vào một bang: danh sách góc trên trái, mục Bang hội.",
            "It's more fun together! Join a clan: the list at the upper left, under Clan.",
            "Bersama lebih seru! Masuklah ke clan: daftar kiri atas, di Clan.")),
        new(Creatures.Guide, Maps.Cave, new(
            "Có gì nặng lắm đang lăn trong Hang Đốm Sáng. Luyện cho khỏe rồi vào xem!",
            "Something heavy rolls about in Glimmer Cave. Grow strong, then go and see!",
            "Ada yang berat menggelinding di Gua Kerlip. Berlatihlah, lalu lihat!"),
            1, new("Cối đá lăn", "Rolling millstone", "Batu giling"), Creatures.Millstone),
        new(-1, Maps.Lane, new(
            "Bà giữ kho nấu canh, cần 4 lá củ cải. Lũ củ cải cau có mọc ở Ngõ Tre Xanh, qua khỏi Bến Sen.",
            "The storehouse keeper wants 4 turnip tops for her soup. Surly turnips grow in Bamboo Lane, beyond Lotus Landing.",
            "Penjaga gudang butuh 4 daun lobak untuk sup. Lobak cemberut tumbuh di Jalan Bambu, setelah Dermaga Teratai."),
            4, tops, Creatures.Turnip, Items.TurnipTop),
        new(Creatures.StorageKeeper, Maps.Village, new(
            "Đủ 4 lá củ cải rồi! Mang cho bà giữ kho nấu canh.",
            "That's all 4 turnip tops! Take them to the storehouse keeper for her soup.",
            "Sudah 4 daun lobak! Bawa ke penjaga gudang untuk supnya."),
            4, tops, trophy: Items.TurnipTop, reward: new(new(
            "Canh thế này mới là canh! Cầm cái nón lá này đi cháu, nó che bao nhiêu trận mưa rồi.\nMà nhớ hỏi phần thưởng của cháu nhé: cháu làm được gì bà đều ghi lại.",
            "Now that's a soup! Take this straw hat, child. It has kept off many a shower.\nAnd do ask me for your rewards: I write down all you've done.",
            "Ini baru namanya sup! Ambil caping ini, Nak, sudah menahan banyak hujan.\nDan tanyakan hadiahmu: semua jasamu nenek catat."),
            [Items.StrawHat], level: 2)),
        new(-1, Maps.Landing, new(
            "Ống bễ của thợ rèn thủng rồi, cần 4 gọng ô. Lũ ô bỏ quên nhảy quanh Bến Sen, bên trái làng.",
            "The smith's bellows leak: he needs 4 umbrella ribs. Forgotten umbrellas hop about Lotus Landing, left of the village.",
            "Peniup api pandai besi bocor, butuh 4 rusuk payung. Payung terlupakan melompat di Dermaga Teratai, di kiri desa."),
            4, ribs, Creatures.Umbrella, Items.UmbrellaRib),
        new(Creatures.Smith, Maps.Village, new(
            "Đủ 4 gọng ô rồi! Mang cho thợ rèn kẻo lò tắt.",
            "That's all 4 umbrella ribs! Take them to the smith before his fire goes out.",
            "Sudah 4 rusuk payung! Bawa ke pandai besi sebelum apinya padam."),
            4, ribs, trophy: Items.UmbrellaRib, reward: new(new(
            "Nghe chưa? Lò thở lại rồi! Năm viên đá gió rừng này là của cháu: hợp với mũ, giày và đồ đeo lưng.",
            "Hear that? It breathes again! These five forest wind stones are yours: they suit hats, shoes and packs.",
            "Dengar? Tungkunya bernapas lagi! Lima batu angin hutan ini untukmu: cocok untuk topi, sepatu, dan barang punggung."),
            [Items.ForestWindStone], quantity: 5)),
        new(Creatures.Guide, Maps.Cave, new(
            "Vòng quay tối om! Cô quay số cần 5 đốm lửa đèn của lũ lồng đèn lạc trong Hang Đốm Sáng.",
            "It's dark round the lucky wheel! Its keeper needs 5 lantern flames from the stray lanterns in Glimmer Cave.",
            "Roda hoki jadi gelap! Penjaganya butuh 5 api lampion dari lampion tersesat di Gua Kerlip."),
            5, flames, Creatures.Lantern, Items.LanternFlame),
        new(Creatures.WheelKeeper, Maps.Village, new(
            "Đủ 5 đốm lửa đèn rồi! Mang về làng cho cô quay số.",
            "That's all 5 lantern flames! Take them to the wheel keeper in the village.",
            "Sudah 5 api lampion! Bawa ke penjaga roda di desa."),
            5, flames, trophy: Items.LanternFlame, reward: new(new(
            "Lung linh quá! Năm đốm lửa đổi năm vé quay. Thử vận may đi!",
            "See how they dance! Five tickets for five flames. Now try your luck!",
            "Lihat, indah sekali! Lima tiket untuk lima api. Ayo coba peruntunganmu!"),
            [Items.LuckyTicket], quantity: 5)),
        new(Creatures.Guide, Maps.Cave, new(
            "Già làng cần 3 mảnh cối đá để lát bậc cửa. Cối trong Hang Đốm Sáng đổ rồi lại lăn tiếp!",
            "The elder wants 3 millstone chips for a new doorstep. The stone in Glimmer Cave never rests for long!",
            "Tetua ingin 3 serpihan batu giling untuk ambang pintunya. Batu di Gua Kerlip tak pernah lama diam!"),
            3, chips, Creatures.Millstone, Items.MillstoneChip),
        new(Creatures.Elder, Maps.Village, new(
            "Đủ 3 mảnh rồi! Mang về cho già làng nào.",
            "That's all 3 chips! Take them back to the elder.",
            "Sudah 3 serpihan! Bawa pulang ke tetua desa."),
            3, chips, trophy: Items.MillstoneChip, reward: new(new(
            "Giỏi lắm! Bậc cửa của ta sẽ chẳng bao giờ mòn nữa. Cái trống này mở đầu mọi hội diều từ hồi ta còn trẻ. Giờ nó là của cháu.",
            "Well done! My doorstep will never wear out again. This drum has opened every kite festival since I was young. Now it's yours.",
            "Bagus! Ambang pintuku tak akan aus lagi. Genderang ini membuka setiap pesta layang-layang sejak aku muda. Sekarang milikmu."),
            [Items.FestivalDrum])),
        new(-1, Maps.Village, new(
            "Cả làng tự hào về bạn. Giờ thì cứ đi theo gió!",
            "Windgate is proud of you. Now go where the wind takes you!",
            "Seluruh desa bangga padamu. Sekarang ikutilah angin!")),
    ];

    static readonly Text
        title = new("Người mới ở Làng Đón Gió", "New in Windgate", "Pendatang baru di Gerbang Angin"),
        welcome = new(
            "A, người mới! Để ta xem nắm đấm của cháu ra sao.\nKhởi động với mấy cọc gỗ ở cuối làng bên phải đã, rồi ta có việc cho cháu.\nQuên lời ta thì bấm nút danh sách ở góc trên bên trái, mọi thứ đều ghi ở đó.",
            "Ah, a new face! Then let's see what your fists can do.\nWarm up on the wooden posts at the right end of the village. After that I'll have some work for you.\nIf you forget what I've said, click the list at the upper left. It's all written there.",
            "Ah, wajah baru! Mari kita lihat kekuatan tinjumu.\nPemanasan dulu di tiang kayu di ujung kanan desa. Setelah itu ada tugas untukmu.\nKalau lupa, klik daftar di kiri atas. Semua tertulis di sana."),
        smithsGift = new(
            "Người mới hả? Cầm lấy đôi găng, viên đá gió lửa và tiền để trả công cho chú.\nBấm đúp vào chú lần nữa, chọn \"Nâng cấp\", đặt cả hai lên đe.",
            "New here? Take these gloves, an ember wind stone, and the gold for my fee.\nTalk to me again, choose \"Make it better\", and lay both on the anvil.",
            "Baru di sini? Ambil sarung tangan, batu angin bara, dan gold untuk upahku.\nBicaralah lagi denganku, pilih \"Tingkatkan\", dan letakkan keduanya di landasan."),
        stillMissing = new("Vẫn còn thiếu đó.", "Some are still missing.", "Masih ada yang kurang."),
        burrsWanted = new(
            "Lũ dẻ gai lăn đầy ruộng bậc thang. Đem về cho ta 5 cái vỏ, ta đổi cho ngọc.",
            "Grumpy chestnuts are rolling all over the terraces. Bring me 5 burrs, and I'll give you gems for them.",
            "Kastanye gusar menggelinding di seluruh sawah. Bawakan 5 kulitnya, kutukar dengan gem."),
        burrsSwapped = new(
            "Vỏ tốt đấy! Ngọc của cháu đây, ta nhặt được hồi còn trẻ như cháu.",
            "Fine burrs! Here are your gems. I found them when I was your age.",
            "Kulit yang bagus! Ini gem-mu. Kutemukan saat aku seusiamu.");

    // ---- for the client

    /// <summary>
    /// The errands up to the next one, which stays a secret. The list begins with an empty one, so that the client stands just before
    /// an errand that it is still to announce.
    /// </summary>
    public static Packet describe(Player player, bool isAnnounced = false)
    {
        int language = player.session.language;
        Errand[] told = all[..Math.Min(all.Length, player.character.errand + 2)];
        return new Packet(40).s(TaskId).b(player.character.errand + (isAnnounced ? 1 : 0)).u(title[language]).u("").b(told.Length + 1)
            .u("").b(-1).s(-1).u("")
            .each(told, (p, errand) => p.u(errand.announcement[language]).b(errand.person).s(errand.map).u(errand.announcement[language]))
            .s(reached(player.character)).s(-1).each(told, (p, errand) => p.s(errand.isHunt ? errand.amount : -1));
    }

    /// <summary>On every new map: the way from there. The words come once in each game; who has done everything needs none.</summary>
    public static void remind(Player player)
    {
        if (!player.knowsErrand && player.character.errand < last)
            announce(player);
        else
            player.send(progress(player));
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
        player.send(progress(player));
    }

    /// <summary>How much is done, and where an arrow points to.</summary>
    static Packet progress(Player player)
    {
        var (x, y) = goal(player);
        return new Packet(43).s(reached(player.character), x, y);
    }

    /// <summary>The person, the first of the hunted, or the way to their map; nowhere once the hunt is on.</summary>
    static (int x, int y) goal(Player player)
    {
        Errand errand = all[player.character.errand];
        MapKind map = player.zone.map;
        if (errand.person < 0 && !errand.isHunt)
            return (0, 0);
        Spawn? place = errand.isHunt ? null : Array.Find(map.people, person => person.kind == errand.person); // the wheel keeper stands in two places
        if (place == null && errand.map != map.id)
            return Maps.wayTo(map, errand.map) is { } exit ? ((exit.minX + exit.maxX) / 2, exit.maxY - Terrain.TileSize) : (0, 0);
        if (errand.isHunt && reached(player.character) > 0)
            return (0, 0);
        if (errand.isHunt)
            place = map.monsters.Where(monster => monster.kind == errand.monster).MinBy(monster => Math.Abs(monster.x - player.x));
        return place != null ? (place.x, place.y) : (0, 0);
    }

    // ---- counting

    /// <summary>Trophies count while they are in the bag, however they came there.</summary>
    static int reached(Character c)
    {
        Errand errand = all[c.errand];
        return errand.trophy < 0 ? c.errandCount : Math.Min(errand.amount, c.bag.Sum(stack => stack?.item == errand.trophy ? stack.quantity : 0));
    }

    static bool isReached(Character c) => all[c.errand].amount > 0 && reached(c) >= all[c.errand].amount;

    /// <summary>How many of a stack can go without harm to the errand.</summary>
    public static int spare(Character c, Stack stack) => all[c.errand].trophy == stack.item ? Math.Max(0, stack.quantity - all[c.errand].amount) : stack.quantity;

    /// <summary>As in "Burrs: 2/5".</summary>
    static Text count(Character c)
    {
        Errand errand = all[c.errand];
        string numbers = $": {reached(c)}/{errand.amount}";
        return errand.counted is { } name ? new Text(name.vietnamese + numbers, name.english + numbers, name.indonesian + numbers) : "";
    }

    /// <summary>Something more is done; when it is enough, the next errand begins.</summary>
    static void advance(Player player)
    {
        player.send(progress(player));
        player.session.notify(count(player.character));
        if (all[player.character.errand].isHunt && isReached(player.character))
            next(player);
    }

    static void next(Player player)
    {
        Character c = player.character;
        do
            (c.errand, c.errandCount) = (c.errand + 1, 0);
        while (all[c.errand].isHunt && isReached(c) || c.errand == Clan && player.session.server.clans.of(player.id) != null); // on the way here
        announce(player);
    }

    // ---- what the player does

    /// <summary>Who brings home enough may find more of it all evening: that is worth no word.</summary>
    public static void found(Player player, ItemKind item)
    {
        Errand errand = all[player.character.errand];
        if (item.id == errand.trophy && (errand.isHunt || !isReached(player.character)))
            advance(player);
    }

    public static void beaten(Player player, MonsterKind monster)
    {
        Character c = player.character;
        if (all[c.errand] is not { isHunt: true, trophy: < 0 } errand || monster != Creatures.monsters[errand.monster])
            return;
        c.errandCount++;
        advance(player);
    }

    /// <summary>The player has done what an errand may ask for.</summary>
    public static void did(Player player, int errand)
    {
        if (player.character.errand == errand)
            next(player);
    }

    /// <summary>True when the person has been waiting for the player, and has said so.</summary>
    public static bool meet(Player player, int person) => (player.character.errand, person) switch
    {
        (Greeting, Creatures.Elder) => finish(player, person, welcome),
        (SmithsGift, Creatures.Smith) => giveGloves(player),
        _ => all[player.character.errand] is { reward: { } reward } errand && errand.person == person && trade(player, errand, reward),
    };

    static bool finish(Player player, int person, Text answer)
    {
        Talk.say(player, person, answer);
        next(player);
        return true;
    }

    /// <summary>All that the first work on the anvil takes; it can't fail.</summary>
    static bool giveGloves(Player player)
    {
        Character c = player.character;
        if (c.bag.Count(stack => stack == null) < 2)
        {
            player.session.refuse(ItemRequests.bagFull);
            return true;
        }
        c.take(Items.find(Items.PracticeGloves));
        c.take(Items.find(Items.EmberWindStone));
        c.earn(Money.Gold, Smithy.FeeForLevel);
        ItemLists.sendBag(player);
        ItemLists.sendMoney(player);
        return finish(player, Creatures.Smith, smithsGift);
    }

    /// <summary>Trophies for something better.</summary>
    static bool trade(Player player, Errand errand, Reward reward)
    {
        Character c = player.character;
        if (!isReached(c))
            return false;
        c.remove(c.slotOf(errand.trophy), errand.amount);
        if (!Character.put(c.bag, new Stack(reward.items[player.race % reward.items.Length], reward.quantity) { level = reward.level }))
        {
            c.take(Items.find(errand.trophy), errand.amount);
            player.session.refuse(ItemRequests.bagFull);
            return true;
        }
        c.gems += reward.gems;
        ItemLists.sendBag(player);
        player.correct();
        return finish(player, errand.person, reward.thanks);
    }

    /// <summary>The elder knows every errand, and swaps burrs for gems meanwhile.</summary>
    public static void explain(Player player)
    {
        Character c = player.character;
        Errand errand = all[c.errand];
        bool isLast = c.errand == last, isSwapped = swapBurrs(player);
        Text done = count(c), task = errand.trophy >= 0 && !errand.isHunt && !isReached(c) ? stillMissing : errand.announcement;
        if (isLast)
            task = isSwapped ? "" : burrsWanted;
        Talk.say(player, Creatures.Elder, new(words(Text.Vietnamese), words(Text.English), words(Text.Indonesian)));

        string words(int language) => $"{(isSwapped ? burrsSwapped[language] + "\n" : "")}{task[language]} {done[language]}".Trim();
    }

    /// <summary>All fives at once, but for those that an errand waits for.</summary>
    static bool swapBurrs(Player player)
    {
        const int wanted = 5, gems = 2;
        Character c = player.character;
        int slot = c.slotOf(Items.Burr), fives = slot < 0 ? 0 : spare(c, c.bag[slot]!) / wanted;
        if (fives == 0)
            return false;
        c.remove(slot, fives * wanted);
        c.gems += fives * gems;
        ItemLists.sendBag(player);
        player.correct();
        return true;
    }
}
