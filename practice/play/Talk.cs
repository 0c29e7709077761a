namespace Quorvane.Practice;

/// <summary>What the three villagers have to say. Each has a greeting, chosen anew each time, and lines to choose from.</summary>
static class Talk
{
    public sealed record Choice(Text caption, Action<Player> answer);

    public sealed record Villager(int person, Text[] greetings, Choice[] choices);

    /// <summary>By kind of person.</summary>
    public static readonly Dictionary<int, Villager> villagers = new Villager[]
    {
        new(Creatures.Elder,
            [
                new("Gió lên rồi đó cháu! Ra đồng đuổi bầy dẻ gai giúp ta nhé.", "The wind is up, child! Go and chase those chestnuts off the fields for me.", "Anginnya sudah naik, Nak! Tolong usir kawanan kastanye dari sawah, ya."),
                new("Ngồi xuống đây. À mà thôi, tuổi cháu thì chạy thích hơn.", "Sit down here. Or no, at your age running is more fun.", "Duduklah di sini. Ah, seusiamu lebih enak berlari."),
                new("Ta không ngủ gật. Ta đang nghe gió.", "I wasn't dozing. I was listening to the wind.", "Aku tidak mengantuk. Aku sedang mendengar angin."),
            ],
            [
                new(new("Cháu giúp được gì?", "How can I help?", "Apa yang bisa kubantu?"), errand),
                new(new("Làng mình có gì?", "What is this place?", "Tempat apa ini?"), player => say(player, Creatures.Elder, new(
                    "Làng Đón Gió đứng ngay cửa gió của vùng đồi. Ai đến đây cũng thả diều giỏi, và ai cũng thích so nắm đấm hơn là cãi nhau.\nRa hết làng về bên phải là ruộng bậc. Qua cửa đá cuối ruộng là hang. Đi đâu thì đi, nhớ về ăn cơm.",
                    "Windgate stands where the wind enters the hills. Everybody here can fly a kite, and everybody would rather test their fists than argue.\nLeave the village on the right and you reach the terraces. The stone door at their end leads to the cave. Go where you like, but be home for supper.",
                    "Desa ini berdiri di pintu masuk angin ke perbukitan. Semua orang di sini pandai menerbangkan layang-layang, dan lebih suka adu tinju daripada adu mulut.\nKeluar desa ke kanan, ada sawah bertingkat. Pintu batu di ujungnya menuju gua. Pergilah ke mana saja, tapi pulang untuk makan malam."))),
            ]),
        new(Creatures.Trader,
            [
                new("Trà gừng, đậu xanh, áo mới may! Ghé xem chút nào.", "Ginger tea, beans, newly sewn jackets! Come and have a look.", "Teh jahe, kacang, baju baru! Mari lihat-lihat."),
                new("Cái gùi này nặng lắm, mua giúp vài món đi.", "This basket is heavy. Do buy something out of it.", "Keranjang ini berat. Belilah sesuatu, ya."),
            ],
            [
                new(new("Xem hàng", "Show me", "Lihat barang"), ShopRequests.open),
                new(new("Bán chiến lợi phẩm", "Sell trophies", "Jual hasil buruan"), sellTrophies),
            ]),
        new(Creatures.Guide,
            [
                new("Đi đường nào cũng được, miễn là xuôi gió. Bạn muốn tới đâu?", "Any road will do if the wind is behind you. Where to?", "Jalan mana pun boleh, asal searah angin. Mau ke mana?"),
                new("Thấy lá cờ này không? Lạc đâu cứ tìm nó mà về.", "See this banner? If you get lost, look for it.", "Lihat panji ini? Kalau tersesat, carilah."),
            ],
            [
                new(new("Ruộng Diều Bay", "Kite Terraces", "Sawah Layang-Layang"), player => travel(player, Maps.Field)),
                new(new("Hang Đốm Sáng", "Glimmer Cave", "Gua Kerlip"), player => travel(player, Maps.Cave)),
                new(new("Chỉ tôi cách chơi", "How do I play?", "Bagaimana cara bermain?"), player => say(player, Creatures.Guide, new(
                    "Phím mũi tên để chạy, nhảy và bay. Bấm đúp vào quái, người hay đồ vật để đánh, nói chuyện hay nhặt.\nPhím 1 và 2 chọn chiêu, Enter để ra đòn. Bấm nút hạt đậu khi mệt. Nút bong bóng để trò chuyện.",
                    "The arrow keys run, jump and fly. Double-click a monster, a person or a thing to strike it, talk or pick it up.\nKeys 1 and 2 choose a skill, Enter uses it. The bean button is for when you're tired, the bubble for a chat.",
                    "Tombol panah untuk lari, lompat, dan terbang. Klik dua kali monster, orang, atau benda untuk memukul, bicara, atau mengambil.\nTombol 1 dan 2 memilih jurus, Enter memakainya. Tombol kacang kalau lelah, tombol gelembung untuk mengobrol."))),
            ]),
    }.ToDictionary(villager => villager.person);

    const int BurrsWanted = 5;

    static readonly Text
        errandTask = new($"Lũ dẻ gai lăn đầy ruộng bậc. Đem về cho ta {BurrsWanted} cái vỏ, ta đổi cho ngọc.", $"Grumpy chestnuts are rolling all over the terraces. Bring me {BurrsWanted} burrs, and I'll give you gems for them.", $"Kastanye gusar menggelinding di seluruh sawah. Bawakan {BurrsWanted} kulitnya, kutukar dengan permata."),
        errandDone = new("Giỏi lắm! Đây, hai viên ngọc, ta nhặt được hồi còn trẻ như cháu.", "Well done! Here, two gems. I found them when I was your age.", "Bagus! Ini, dua permata. Kutemukan saat aku seusiamu."),
        noTrophies = new("Gùi bạn trống trơn mà!", "But you have no trophies!", "Tapi kamu tidak punya apa-apa!"),
        thanks = new("Vỏ dẻ để nhóm bếp, đuôi diều để buộc quà. Cảm ơn nhé!", "Burrs to light the stove, tails to tie up presents. Thank you!", "Kulit untuk tungku, ekor untuk pita kado. Terima kasih!");

    public static void say(Player player, int person, Text text) =>
        player.send(new Packet(38).s(person).u(text[player.session.language]).s(Creatures.people[person].portrait));

    /// <summary>A few words and a menu; what it held last counts.</summary>
    public static void offer(Player player, int person, Text text, Choice[] choices)
    {
        int language = player.session.language;
        player.choices = choices;
        player.send(new Packet(32).s(person).u(text[language])
            .b(choices.Length).each(choices, (p, choice) => p.u(choice.caption[language])).s(Creatures.people[person].portrait));
    }

    /// <summary>Burrs for gems.</summary>
    static void errand(Player player)
    {
        Character c = player.character;
        int slot = Array.FindIndex(c.bag, stack => stack?.item == Items.Burr && stack.quantity >= BurrsWanted);
        if (slot >= 0)
        {
            c.remove(slot, BurrsWanted);
            c.gems += 2;
            ItemRequests.sendBag(player);
            player.correct();
        }
        say(player, Creatures.Elder, slot >= 0 ? errandDone : errandTask);
    }

    static void sellTrophies(Player player)
    {
        Character c = player.character;
        long earned = 0;
        for (int slot = 0; slot < c.bag.Length; slot++)
            if (c.bag[slot] is { kind.type: ItemType.Trophy } stack)
            {
                earned += (long)stack.quantity * stack.kind.gold;
                c.bag[slot] = null;
            }
        if (earned > 0)
        {
            c.gold += earned;
            ItemRequests.sendBag(player);
            player.send(new Packet(95).i((int)earned));
        }
        say(player, Creatures.Trader, earned > 0 ? thanks : noTrophies);
    }

    static void travel(Player player, int map)
    {
        Exit way = Maps.all.SelectMany(kind => kind.exits).First(exit => exit.target == map);
        player.goTo(player.zone.world.findZone(map, player.zone.number), way.x, way.y);
    }
}
