namespace Quorvane.Practice;

/// <summary>What players fill in: the gift chest's questions, the village register, a prepaid card. Nothing of it is kept or written down.</summary>
static class FormRequests
{
    // kinds of fields
    const int Number = 0, Words = 1;

    public static readonly RequestTable table = new()
    {
        [-125] = answered,
        [-28, 16] = card,
        [42] = registered,
    };

    static readonly Text
        title = new("Rương muốn biết ba điều", "The chest wants to know three things", "Peti ingin tahu tiga hal"),
        who = new("Tên bạn", "Your name", "Namamu"),
        food = new("Món bạn thích ăn", "What you like to eat", "Makanan kesukaanmu"),
        number = new("Một số từ 1 đến 9", "A number from 1 to 9", "Angka dari 1 sampai 9"),
        noNumber = new("Rương lắc nắp: từ 1 đến 9 thôi!", "The chest shakes its lid: from 1 to 9!", "Peti menggeleng: dari 1 sampai 9!"),
        opened = new("Nắp rương bật mở! Quà của bạn:", "The lid springs open! For you:", "Tutup peti terbuka! Untukmu:"),
        empty = new("Hôm nay rương tặng bạn rồi. Mai nhé!", "You've had today's gift. Come again tomorrow!", "Hadiah hari ini sudah kamu ambil. Besok lagi!"),
        welcome = new("Đã ghi vào sổ làng!", "You're in the village register!", "Namamu tercatat di buku desa!"),
        noCards = new("Làng mình không nhận thẻ. Ngọc ở đây phải tự đi tìm!", "Windgate takes no cards. Here you find your own gems!", "Desa ini tidak menerima kartu. Gem harus dicari sendiri!");

    /// <summary>By the number that the player names.</summary>
    static readonly (int item, int quantity)[] gifts =
    [
        (Items.Bean, 5), (Items.LuckyTicket, 2), (Items.Tea, 3), (Items.GoldenBean, 2), (Items.LuckyTicket, 3),
        (Items.FirstCard, 1), (Items.Capsule, 2), (Items.LuckyTicket, 1), (Items.FirstCard + 1, 1),
    ];

    // ---- the gift chest

    public static void askForGift(Player player)
    {
        int language = player.session.language;
        if (player.character.giftDay == today)
            Talk.say(player, Creatures.GiftChest, empty);
        else
            player.send(new Packet(-125).u(title[language]).b(3).u(who[language]).b(Words).u(food[language]).b(Words).u(number[language]).b(Number));
    }

    static DateOnly today => DateOnly.FromDateTime(DateTime.UtcNow);

    static void answered(Session session, ByteReader r)
    {
        var answers = new string[r.readByte()];
        for (int i = 0; i < answers.Length; i++)
            answers[i] = r.readUTF();
        if (session.player is not { } player || answers.Length != 3 || player.character.giftDay == today)
            return;
        if (!int.TryParse(answers[2], out int chosen) || chosen < 1 || chosen > gifts.Length)
        {
            Talk.say(player, Creatures.GiftChest, noNumber);
            return;
        }
        var (item, quantity) = gifts[chosen - 1];
        if (!player.character.take(Items.find(item), quantity))
        {
            session.notify(ItemRequests.bagFull);
            return;
        }
        player.character.giftDay = today;
        ItemLists.sendBag(player);
        int language = player.session.language;
        Talk.say(player, Creatures.GiftChest, $"{opened[language]} {quantity} x {Items.find(item).name[language]}");
    }

    // ---- the register, and the card

    public static void askForIdentity(Player player) => player.send(new Packet(42).b(0));

    /// <summary>The client waits for a map.</summary>
    static void registered(Session session, ByteReader r)
    {
        const int fields = 9;
        for (int i = 0; i < fields; i++)
            r.readUTF();
        if (session.player is not { } player)
            return;
        player.goTo(player.zone, player.x, player.y);
        session.notify(welcome);
    }

    public static void askForCard(Player player) => player.send(new Packet(-28).b(16));

    static void card(Session session, ByteReader r)
    {
        r.readUTF();
        r.readUTF();
        session.refuse(noCards);
    }
}
