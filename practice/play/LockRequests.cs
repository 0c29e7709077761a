namespace Quorvane.Practice;

/// <summary>A code of the player's choice. Once it is set, nothing is sold, thrown away, traded or put on the market until it is given again.</summary>
static class LockRequests
{
    const int Codes = 1_000_000;
    /// <summary>Nobody tries them all.</summary>
    const int PauseAfterError = 3000;

    public static readonly RequestTable table = new()
    {
        [-104] = turnKey,
    };

    static readonly Text
        locked = new("Đã khóa đồ. Nhập lại mã này để mở.", "Your things are locked. The same password unlocks them.", "Barangmu terkunci. Password yang sama membukanya."),
        unlocked = new("Đã mở khóa đồ.", "Your things are unlocked.", "Barangmu tidak terkunci lagi."),
        wrong = new("Sai mã bảo vệ. Đợi chút rồi thử lại nhé.", "Wrong password. Wait a moment, then try again.", "Password salah. Tunggu sebentar, lalu coba lagi."),
        staysHere = new("Đồ đang khóa. Nhập mã bảo vệ trước đã.", "Your things are locked. Enter your security password first.", "Barangmu terkunci. Masukkan password keamanan dulu.");

    static void turnKey(Session session, ByteReader r)
    {
        int code = r.readInt();
        if (session.player is not { character: { } c } player || code is < 0 or >= Codes)
            return;
        string digits = code.ToString("D6", System.Globalization.CultureInfo.InvariantCulture);
        if (player.zone.now < c.nextCode)
            refuse(player);
        else
            session.later(() =>
            {
                Secret? next = c.lockCode == null ? Secret.of(digits) : c.lockCode.fits(digits) ? null : c.lockCode;
                session.server.guard("a lock code", () => turn(player, next));
            });
    }

    /// <param name="next">the same as before after a wrong code, null after the right one</param>
    static void turn(Player player, Secret? next)
    {
        if (next == player.character.lockCode)
        {
            refuse(player);
            return;
        }
        player.character.lockCode = next;
        if (next != null)
            player.deal?.leave(player, tellSelf: true);
        player.session.server.accounts.save();
        player.session.refuse(next != null ? locked : unlocked);
    }

    static void refuse(Player player)
    {
        player.character.nextCode = player.zone.now + PauseAfterError;
        player.session.refuse(wrong);
    }

    /// <summary>True when the player's things are locked; the player is told so.</summary>
    public static bool keeps(Player player)
    {
        if (player.character.lockCode == null)
            return false;
        player.session.refuse(staysHere);
        return true;
    }
}
