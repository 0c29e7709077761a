namespace Quorvane.Practice;

/// <summary>Red gems for what a character has done, each to be claimed once.</summary>
static class RewardRequests
{
    sealed record Reward(Text title, Text detail, int rubies, Func<Player, bool> isDone);

    public static readonly RequestTable table = new()
    {
        [-76] = claim,
    };

    // claims are saved by these places: new ones go to the end
    static readonly Reward[] all =
    [
        new(new("Khởi động", "Warm-up", "Pemanasan"), new("Đánh đổ 2 cọc tập võ", "Knock over 2 training posts", "Robohkan 2 tiang latihan"), 1, player => player.character.errand > Errands.Posts),
        new(new("Có bạn", "Not alone", "Tidak sendiri"), new("Kết bạn với một người", "Make a friend", "Dapatkan seorang teman"), 1, player => player.character.friends.Count > 0),
        new(new("Một mái nhà", "Under one roof", "Satu atap"), new("Vào hoặc lập một bang", "Join or found a clan", "Masuk atau buat clan"), 2, player => player.session.server.clans.of(player.id) != null),
        new(new("Sẻ chia hạt đậu", "Bean giver", "Pemberi kacang"), new("Cho bạn cùng bang 3 hạt đậu", "Give your clan 3 beans", "Beri clanmu 3 kacang"), 2, player => player.character.beansGiven >= 3),
        new(new("Tay thả diều", "Kite runner", "Pengejar layang-layang"), new("Đạt 5.000 sức mạnh", "Reach 5000 power", "Capai 5.000 power"), 3, player => player.character.power >= 5000),
        new(new("Cối đá nằm im", "The millstone rests", "Batu giling diam"), new("Đánh đổ cối đá lăn", "Stop the rolling millstone", "Hentikan batu giling"), 5, player => player.character.errand > Errands.Millstone),
    ];

    public static void send(Player player)
    {
        int language = player.session.language, place = 0;
        player.send(new Packet(-76).b(0, all.Length).each(all, (p, reward) => p.u(reward.title[language]).u(reward.detail[language]).s(reward.rubies)
            .z(reward.isDone(player)).z(player.character.claimed.Contains(place++))));
    }

    static void claim(Session session, ByteReader r)
    {
        int place = r.readByte();
        if (session.player is not { character: { } c } player || (uint)place >= (uint)all.Length || c.claimed.Contains(place) || !all[place].isDone(player))
            return;
        c.claimed.Add(place);
        c.earn(Money.Rubies, all[place].rubies);
        session.send(new Packet(-76).b(1, place));
        ItemLists.sendMoney(player);
        session.server.save();
    }
}
