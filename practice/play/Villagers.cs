using static Quorvane.Practice.Talk;

namespace Quorvane.Practice;

/// <summary>What the people of the village have to say: a greeting, chosen anew each time, and lines to choose from.</summary>
static class Villagers
{
    static readonly Text
        skillBooks = new("Sách kỹ năng", "Skill books", "Kitab jurus"),
        lessons = new("Đọc sách thì nhanh, nghĩ thì lâu. Cháu chọn đi.", "Books are quick, thinking is slow. Choose.", "Membaca itu cepat, berpikir itu lama. Pilihlah."),
        register = new(
            "Sổ này phải điền đủ mọi dòng. Mà coi chừng: đang viết mà bấm Escape là rời trò chơi đó.",
            "Every line of the register wants to be filled in. And mind: pressing Escape there logs you out.",
            "Setiap baris buku ini harus diisi. Dan awas: Escape di sana berarti keluar dari permainan.");

    /// <summary>By kind of person.</summary>
    public static readonly Dictionary<int, Villager> all = new Villager[]
    {
        new(Creatures.Elder,
            [
                new("Gió lên rồi đó cháu! Nhặt được vỏ dẻ gai thì mang về, ta đổi ngọc cho.", "The wind is up, child! If you come by any chestnut burrs, I'll swap them for gems.", "Anginnya sudah kencang, Nak! Kalau dapat kulit kastanye, kutukar dengan gem."),
                new("Ngồi xuống đây. À mà thôi, tuổi cháu thì chạy thích hơn.", "Sit down here. Or no, at your age running is more fun.", "Duduklah di sini. Ah, seusiamu lebih enak berlari."),
                new("Ta không ngủ gật. Ta đang nghe gió.", "I wasn't dozing. I was listening to the wind.", "Aku tidak tertidur. Aku sedang mendengarkan angin."),
            ],
            [
                new(new("Cháu giúp được gì ạ?", "How can I help?", "Apa yang bisa kubantu?"), Errands.explain),
                new(new("Dạy cháu với", "Teach me", "Ajari aku"), player => Talk.offer(player, Creatures.Elder, lessons,
                [
                    new(skillBooks, ShopRequests.openLessons),
                    new(SpecialSkillRequests.caption(player), SpecialSkillRequests.find),
                ])),
                new(new("Cháu muốn nhận đệ tử", "I'd like to teach", "Aku ingin punya murid"), DiscipleRequests.ask),
                new(new("Ghi tên vào sổ làng", "Sign the register", "Isi buku desa"), player => Talk.offer(player, Creatures.Elder, register,
                [
                    new(new("Cho cháu mượn bút ạ", "Give me the pen", "Mana penanya"), FormRequests.askForIdentity),
                ])),
                new(new("Làng mình có gì ạ?", "What is this place?", "Tempat apa ini?"), player => Talk.say(player, Creatures.Elder, new(
                    "Làng Đón Gió nằm ngay cửa gió vào vùng đồi. Ở đây ai cũng thả diều giỏi, và thà so nắm đấm còn hơn cãi nhau.\nRa hết làng về bên phải là ruộng bậc thang. Qua cửa đá cuối ruộng là hang. Đi đâu thì đi, nhớ về ăn cơm.\nNgay đầu làng bên trái, bà giữ kho có thưởng cho việc cháu đã làm, còn rương quà cạnh bà mỗi ngày mở một lần.",
                    "Windgate stands where the wind enters the hills. Everybody here can fly a kite, and everybody would rather test their fists than argue.\nLeave the village on the right and you reach the terraces. The stone door at their end leads to the cave. Go where you like, but be home for supper.\nAt the left end of the village the storehouse keeper has rewards for what you've done, and the gift chest beside her opens once a day.",
                    "Desa ini berdiri di pintu masuk angin ke perbukitan. Semua orang di sini pandai menerbangkan layang-layang, dan lebih suka adu tinju daripada adu mulut.\nKeluar desa ke kanan, ada sawah bertingkat. Pintu batu di ujungnya menuju gua. Pergilah ke mana saja, tapi pulang untuk makan malam.\nDi ujung kiri desa, penjaga gudang punya hadiah untuk jasamu, dan peti hadiah di sebelahnya terbuka sekali sehari."))),
            ]),
        new(Creatures.Trader,
            [
                new("Trà gừng, đậu thần, áo mới may đây! Ghé xem đi cháu!", "Ginger tea, beans, newly sewn jackets! Come and have a look.", "Teh jahe, kacang, baju baru! Mari lihat-lihat."),
                new("Cái gùi này nặng lắm, mua giúp cô vài món đi cháu.", "This basket is heavy. Do buy something out of it.", "Keranjang ini berat. Belilah sesuatu, ya."),
            ],
            [
                new(new("Xem hàng", "Show me", "Lihat barang"), ShopRequests.open),
                new(new("Mua sỉ", "By the armful", "Beli borongan"), ShopRequests.openArmfuls),
                new(new("Hàng hiếm", "Rare things", "Barang langka"), ShopRequests.openRarities),
                new(skillBooks, ShopRequests.openLessons),
                new(new("Bán chiến lợi phẩm", "Sell trophies", "Jual hasil buruan"), ShopRequests.sellTrophies),
                new(new("Nạp thẻ", "Pay by card", "Bayar dengan kartu"), FormRequests.askForCard),
            ]),
        new(Creatures.Guide,
            [
                new("Đi đường nào cũng được, miễn là xuôi gió. Em muốn tới đâu?", "Any road will do if the wind is behind you. Where to?", "Jalan mana pun boleh, asal searah angin. Mau ke mana?"),
                new("Thấy lá cờ này không em? Lạc đâu cứ tìm nó mà về.", "See this banner? If you get lost, look for it.", "Lihat panji ini? Kalau tersesat, carilah."),
            ],
            [
                new(new("Ruộng Diều Bay", "Kite Terraces", "Sawah Layang-Layang"), player => travel(player, Maps.Field)),
                new(new("Hang Đốm Sáng", "Glimmer Cave", "Gua Kerlip"), player => travel(player, Maps.Cave)),
                new(new("Thuyền gió về Nhà Sườn Đồi", "Airship to Hillside Home", "Kapal angin ke Rumah Lereng Bukit"), player => JourneyRequests.leave(player, Maps.Home, JourneyRequests.Vessel.Airship)),
                new(new("Tàu lặn tới Bến Sen", "Submarine to Lotus Landing", "Kapal selam ke Dermaga Teratai"), player => JourneyRequests.leave(player, Maps.Landing, JourneyRequests.Vessel.Diver)),
                new(new("Chỉ em cách chơi với", "How do I play?", "Bagaimana cara bermain?"), player => Talk.say(player, Creatures.Guide, new(
                    "Phím mũi tên để chạy, nhảy và bay. Bấm đúp vào quái, người hay đồ vật để đánh, nói chuyện hay nhặt.\nPhím số chọn chiêu, Enter để ra đòn, Q nhặt món trong tầm tay. Bấm nút hạt đậu khi mệt. Nút bong bóng để trò chuyện.",
                    "The arrow keys run, jump and fly. Double-click a monster, a person or a thing to strike it, talk or pick it up.\nThe number keys choose a skill, Enter uses it, Q picks up what is within reach. The bean button is for when you're tired, the bubble for a chat.",
                    "Tombol panah untuk lari, lompat, dan terbang. Klik dua kali monster, orang, atau benda untuk memukul, bicara, atau mengambil.\nTombol angka memilih jurus, Enter memakainya, Q mengambil barang dalam jangkauan. Tombol kacang kalau lelah, tombol gelembung untuk mengobrol."))),
            ]),
        new(Creatures.StorageKeeper,
            [
                new("Gửi gì cứ gửi, bà nhớ từng món một.", "Leave whatever you like with me. I remember every single thing.", "Titipkan saja. Nenek ingat setiap barang."),
                new("Chìa khóa ở đây, còn kính thì... à, trên mũi.", "The key is here, and my glasses are... ah, on my nose.", "Kuncinya di sini, kacamata nenek... ah, di hidung."),
            ],
            [
                new(new("Mở rương của cháu", "Open my chest", "Buka petiku"), MoveRequests.openBox),
                new(new("Thưởng của cháu", "My rewards", "Hadiahku"), RewardRequests.send),
                new(new("Ai mạnh nhất ạ?", "Who is the strongest?", "Siapa terkuat?"), PeopleRequests.sendRanking),
            ]),
        new(Creatures.Smith,
            [
                new("Sắt phải nóng, đầu phải lạnh.", "Keep the iron hot and your head cool.", "Besi harus panas, kepala harus dingin."),
                new("Đồ trong túi cháu còn tốt hơn được nữa đấy.", "The gear in your bag could be better still.", "Perlengkapan di tasmu masih bisa lebih baik."),
            ], CombineRequests.choices),
        new(Creatures.StallKeeper,
            [
                new("Hai thúng này toàn đồ người ta gửi. Em gửi đi, bán được là có tiền!", "Nothing in these baskets is mine. I sell it, you get the money!", "Isi keranjang ini titipan orang. Kalau laku, uangnya untukmu!"),
                new("Có gì không dùng nữa thì đưa anh.", "Is there anything you no longer need?", "Ada barang yang sudah tak terpakai?"),
            ],
            [
                new(new("Xem quầy ký gửi", "Look around", "Lihat lapak"), MarketRequests.open),
            ]),
        new(Creatures.GiftChest, [new("Nắp rương kẹt, nhưng bên trong có tiếng lạch cạch.", "The lid is stuck, but something rattles inside.", "Tutupnya macet, tapi ada yang bergemerincing di dalam.")],
            [
                new(new("Mở rương", "Open it", "Buka peti"), FormRequests.askForGift),
                new(new("Quà gửi cho tôi", "My presents", "Kiriman untukku"), GiftRequests.open),
            ]),
        new(Creatures.WheelKeeper,
            [
                new("Quay một vòng không cháu? Muốn chọn mấy món cứ chọn, trúng món nào thì hên xui. Rồi bấm tia sáng ở góc dưới trái hai lần nhé!",
                    "Care for a spin? Click as many as you dare, luck decides which you win. Then press the beam at the lower left twice!",
                    "Mau putar sekali? Klik sebanyak kamu berani, dapat yang mana terserah nasib. Lalu tekan sinar di kiri bawah dua kali!"),
                new("Quay bằng ngọc thì vàng, đồ ăn và thẻ gấp đôi! Muốn chọn mấy món cứ chọn, trúng món nào thì hên xui. Rồi bấm tia sáng ở góc dưới trái hai lần.",
                    "For gems you win twice the gold, food and cards! Click as many as you dare, luck decides which you win. Then press the beam at the lower left twice.",
                    "Dengan gem, gold, makanan, dan kartunya dua kali lipat! Klik sebanyak kamu berani, dapat yang mana terserah nasib. Lalu tekan sinar di kiri bawah dua kali."),
            ],
            [
                new(new("Quay bằng vàng", "Spin for gold", "Putar dengan gold"), player => WheelRequests.play(player, Money.Gold)),
                new(new("Quay bằng ngọc", "Spin for gems", "Putar dengan gem"), player => WheelRequests.play(player, Money.Gems)),
            ]),
    }.ToDictionary(villager => villager.person);

    /// <summary>The wheel carries whoever plays into its hall; on foot the way back leads past the millstone.</summary>
    public static readonly Choice homeFromTheHall = new(new("Về làng", "Back to the village", "Kembali ke desa"), player => travel(player, Maps.Village));

    static void travel(Player player, int map)
    {
        Exit way = Maps.all.SelectMany(kind => kind.exits).First(exit => exit.target == map);
        player.goTo(player.zone.world.findZone(map, player.zone.number), way.x, way.y);
    }
}
