namespace Quorvane.Practice;

/// <summary>Somebody who lives in the world and isn't played by anyone.</summary>
/// <param name="name">in small letters: the client warns of names that begin with a capital one</param>
/// <param name="from">the stretch of the map they keep to, in pixels, with the height of its ground</param>
/// <param name="trains">the kind of monster they practise on; -1 for those who only walk and talk</param>
public sealed record InhabitantKind(string name, int race, int head, int body, int legs, int rank, int map, int from, int to, int groundY, int trains, params Text[] lines);

public static class Inhabitants
{
    /// <summary>Below the players' ids. Clans and friends are saved by these numbers: new inhabitants go to the end of the list.</summary>
    public const int FirstId = 100;

    /// <summary>To whatever a player says.</summary>
    public static readonly Text[] answers =
    [
        new("Chuẩn luôn!", "So true!", "Betul sekali!"),
        new("Hì hì, nghe vui ghê.", "Hehe, I like that.", "Hihi, lucu juga."),
        new("Gió to quá, bạn nói gì cơ?", "The wind's so loud, what was that?", "Anginnya kencang, kamu bilang apa?"),
        new("Chào bạn! Hôm nay khỏe không?", "Hello there! How are you today?", "Halo! Apa kabar hari ini?"),
        new("Lát nữa so vài chiêu nhé?", "Fancy a friendly bout later?", "Nanti adu jurus sebentar, yuk?"),
    ];

    public static readonly InhabitantKind[] all =
    [
        new("minh khê", 0, 30, 65, 66, 1, Maps.Village, 1000, 1330, 312, Creatures.Post,
            new("Cái cọc này cứng đầu ghê!", "This post is one stubborn fellow!", "Tiang ini keras kepala juga!"),
            new("Một hai, một hai... Phù!", "One two, one two... Phew!", "Satu dua, satu dua... Fiuh!"),
            new("Bạn mới tới à? Đánh thử cọc gỗ đi, nó không giận đâu.", "New here? Have a go at the post. It doesn't hold a grudge.", "Baru datang? Coba pukul tiangnya, dia tidak pendendam."),
            new("Chiều nay gió tốt, mình sẽ thả con diều đỏ.", "Good wind today. I'll fly the red kite later.", "Anginnya bagus. Nanti aku mau menerbangkan layang-layang merah.")),
        new("lá non", 1, 29, 69, 70, 0, Maps.Village, 810, 1010, 312, -1,
            new("Có ai ra xem cây đậu chưa?", "Has anybody looked at the beans?", "Sudah ada yang melihat pohon kacang?"),
            new("Ai làm rơi hạt sen trước cửa nhà mình vậy?", "Who dropped a lotus seed at my door?", "Siapa yang menjatuhkan biji teratai di depan rumahku?"),
            new("Già làng lại ngủ gật dưới nón kìa.", "The elder has dozed off under his hat again.", "Tetua tertidur lagi di balik capingnya."),
            new("Trà gừng của cô hàng rong ấm bụng lắm.", "The trader's ginger tea warms you right through.", "Teh jahe si pedagang hangat sekali.")),
        new("bồ rạc", 2, 6, 73, 74, 2, Maps.Field, 1340, 1600, 312, Creatures.Post,
            new("Lăn đi đâu mà vội thế, dẻ gai?", "Rolling off so soon, chestnut?", "Mau menggelinding ke mana, kastanye?"),
            new("Sừng mình hôm nay trơn bóng, thấy không?", "See how my horns shine today?", "Lihat, tandukku mengilap hari ini!"),
            new("Cẩn thận lũ diều trên kia, chúng sà xuống là rát mặt.", "Mind the kites up there. They sting when they swoop.", "Awas layang-layang di atas. Sakit kalau menukik."),
            new("Đói bụng quá. Ai có hạt đậu nào không?", "I'm starving. Has anybody got a bean?", "Lapar sekali. Ada yang punya kacang?")),
    ];
}
