namespace Quorvane.Practice;

/// <summary>What is new in the village. Clients remember by the number what was read: a changed text takes a new one.</summary>
static class News
{
    const int FirstNumber = 7100;

    static readonly (Text title, Text text)[] entries =
    [
        (new("Lò rèn đã đỏ lửa", "The forge is hot", "Tungku sudah panas"),
            new("Thợ rèn nâng cấp đồ, gắn sao và đúc sao. Đá gió có ở cô hàng rong và quầy ký gửi.",
                "The smith makes gear better, sets stars and casts new ones. The trader and the stall have wind stones.",
                "Pandai besi meningkatkan barang, memasang dan mencetak bintang. Batu angin ada di pedagang dan di lapak.")),
        (new("Quầy ký gửi mở cửa", "The stall is open", "Lapak titipan buka"),
            new("Đồ không dùng nữa? Đưa anh ký gửi bán giúp. Ai cần sẽ tới mua.",
                "Things you no longer need? Leave them with the stallkeeper. Somebody will want them.",
                "Barang tak terpakai? Titipkan di lapak. Pasti ada yang butuh.")),
        (new("Rương quà ở cổng làng", "The chest at the gate", "Peti di gerbang desa"),
            new("Có quà gửi cho bạn đang nằm trong rương đấy.", "There are presents for you in the gift chest.", "Ada hadiah untukmu di dalam peti.")),
    ];

    public static Packet all(int language) => new Packet(50).b(entries.Length).each(Enumerable.Range(0, entries.Length),
        (p, i) => p.s(FirstNumber + i).u(entries[i].title[language]).u(entries[i].text[language]));
}
