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
        if (c.lockCode == null)
        {
            c.lockCode = Secret.of(digits);
            player.deal?.leave(player, tellSelf: true);
        }
        else if (player.zone.now >= player.nextCode && c.lockCode.fits(digits))
        {
            c.lockCode = null;
        }
        else
        {
            player.nextCode = player.zone.now + PauseAfterError;
            session.refuse(wrong);
            return;
        }
        session.server.accounts.save();
        session.refuse(c.lockCode != null ? locked : unlocked);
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
