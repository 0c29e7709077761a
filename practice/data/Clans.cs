namespace Quorvane.Practice;

/// <summary>The clans that were there before any player came, and what their people say.</summary>
public static class Clans
{
    /// <summary>Those who belong to a clan or look for one, and are always on their way somewhere else.</summary>
    public static readonly Wanderer[] wanderers =
    [
        new("thu lam", 0, 31, 67, 68, 34_200), new("sương mai", 1, 32, 71, 72, 18_900), new("đá cuội", 2, 27, 75, 76, 161_000),
        new("tí nị", 0, 64, 1, 0, 2100), new("hạt sen", 1, 9, 69, 70, 7400), new("mun", 2, 28, 73, 74, 12_600),
    ];

    public const int FirstWanderer = 300;

    internal static IEnumerable<Clan> first() =>
    [
        new()
        {
            id = 1, name = "Cánh Diều Đỏ", emblem = Emblems.First + 1, founded = new(2025, 3, 8, 6, 0, 0, DateTimeKind.Utc),
            slogan = new("Dây đứt thì chạy theo diều!", "If the string snaps, run after the kite!", "Kalau talinya putus, kejar layangannya!"),
            members = [member(Inhabitants.FirstId, ClanMember.Leader, 9), member(Inhabitants.FirstId + 1, ClanMember.Deputy, 6), member(FirstWanderer, ClanMember.Member, 3)],
            board = [new(BoardEntry.Line, Inhabitants.FirstId, Inhabitants.all[0].name, new("Ai rảnh chiều nay đi thả diều không?", "Who's coming to fly kites this afternoon?", "Siapa mau main layang-layang sore ini?")) { id = 1 }],
            lastEntry = 1,
        },
        new()
        {
            id = 2, name = "Sừng Đồng", emblem = Emblems.First + 6, founded = new(2025, 6, 21, 4, 0, 0, DateTimeKind.Utc),
            slogan = new("Húc trước, hỏi sau.", "Horns first, questions later.", "Seruduk dulu, tanya nanti."),
            members = [member(Inhabitants.FirstId + 2, ClanMember.Leader, 12), member(FirstWanderer + 2, ClanMember.Deputy, 8)],
        },
        new()
        {
            id = 3, name = "Lá Trà", emblem = Emblems.First + 2, founded = new(2025, 9, 2, 9, 0, 0, DateTimeKind.Utc),
            slogan = new("Uống xong chén này đã.", "Not before we've finished this cup.", "Habiskan dulu cangkir ini."),
            members = [member(FirstWanderer + 1, ClanMember.Leader, 4)],
        },
    ];

    static ClanMember member(int id, int role, int capsules) =>
        new() { id = id, role = role, capsules = capsules, beansGiven = capsules, beansReceived = capsules / 2, joined = new(2025, 9, 14, 8, 0, 0, DateTimeKind.Utc) };

    public static readonly Text[]
        answers =
        [
            new("Nghe được đó!", "Sounds good to me!", "Boleh juga!"),
            new("Mình đang ở ruộng diều, lát về nhé.", "I'm out on the terraces, back soon.", "Aku di sawah, sebentar lagi pulang."),
            new("Haha, chuẩn!", "Haha, exactly!", "Haha, betul!"),
            new("Để mình hỏi mọi người xem.", "Let me ask the others.", "Kutanya yang lain dulu, ya."),
            new("Ai còn đậu không, bụng mình kêu rồi.", "Any beans left? My belly is grumbling.", "Masih ada kacang? Perutku sudah bunyi."),
        ],
        welcomes =
        [
            new("Chào mừng! Tối nay mình đãi trà gừng.", "Welcome! The ginger tea is on me tonight.", "Selamat datang! Malam ini teh jahe kutraktir."),
            new("Có người mới kìa! Chào bạn!", "A new face! Hello there!", "Ada orang baru! Halo!"),
        ],
        greetings =
        [
            new("Cảm ơn đã nhận mình! Mình đem theo bánh nè.", "Thanks for having me! I've brought dumplings.", "Terima kasih sudah menerimaku! Aku bawa pangsit."),
            new("Chào cả nhà! Có trà chưa?", "Hello everybody! Is there tea?", "Halo semua! Sudah ada teh?"),
        ],
        thanks =
        [
            new("Cảm ơn nhiều nhé, mình nợ bạn một hạt!", "Thank you, I owe you one!", "Terima kasih, aku berutang sebutir!"),
            new("Ngon quá, cảm ơn bạn!", "Delicious, thank you!", "Enak sekali, terima kasih!"),
        ];
}

/// <summary>Known by name, and on no map.</summary>
public sealed record Wanderer(string name, int race, int head, int body, int legs, long power);

/// <summary>What a clan can choose to carry on its backs. The first ones cost gold, the others gems.</summary>
public static class Emblems
{
    /// <summary>Behind the numbers of all other things on backs.</summary>
    public const int First = 20;
    const int FirstShield = 460, FirstBadge = 330;

    public static readonly (Text name, int gold, int gems)[] all =
    [
        (new("Vòng gió", "Wind curl", "Pusaran angin"), 200, 0),
        (new("Sao đồi", "Hill star", "Bintang bukit"), 200, 0),
        (new("Lá trà", "Tea leaf", "Daun teh"), 300, 0),
        (new("Giọt lửa", "Flame", "Lidah api"), 300, 0),
        (new("Trăng non", "Crescent moon", "Bulan sabit"), 0, 2),
        (new("Cánh diều", "Kite", "Layang-layang"), 0, 2),
        (new("Sừng đôi", "Two horns", "Dua tanduk"), 0, 3),
        (new("Gậy chéo", "Crossed staffs", "Tongkat silang"), 0, 3),
    ];

    public static bool isOne(int id) => id >= First && id < First + all.Length;

    /// <summary>Two pictures that take turns as their owner walks.</summary>
    public static int[] shield(int id) => [FirstShield + (id - First) * 2, FirstShield + (id - First) * 2 + 1];

    /// <summary>Stands beside a name.</summary>
    public static int badge(int id) => FirstBadge + id - First;
}
