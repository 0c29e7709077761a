namespace Quorvane.Practice;

/// <summary>A friendly fight of two. Whoever is down to the last drop has lost, and nobody falls.</summary>
sealed class Bout
{
    const int Longest = 90_000;
    /// <summary>The client has shown the last blow by then.</summary>
    const int LandsAfter = 900;
    const int AimsAt = 62, LetsGo = 64;

    static readonly Text
        begins = new("Vào đi! Ai còn một giọt máu là thua.", "Go! Whoever is down to the last drop loses.", "Mulai! Yang darahnya tinggal setetes kalah."),
        won = new("Bạn thắng rồi!", "You've won!", "Kamu menang!"),
        lost = new("Lần này bạn thua. Nghỉ chút rồi thử lại nhé!", "You've lost this time. Take a breath and try again!", "Kali ini kamu kalah. Tarik napas dan coba lagi!"),
        undecided = new("Trận đấu dừng ở đây.", "The bout is over, and nobody has won.", "Duel selesai tanpa pemenang."),
        praise = new("Đánh hay lắm!", "Well fought!", "Pertarungan bagus!");

    readonly Figure[] sides;
    /// <summary>The clients let two of the same kind strike each other.</summary>
    public readonly int kind;
    bool isDecided;

    /// <param name="isUnderWay">the first one strikes already</param>
    public Bout(Figure first, Figure second, int kind, bool isUnderWay)
    {
        (sides, this.kind) = ([first, second], kind);
        foreach (Figure side in sides)
        {
            side.bout = this;
            side.showStance();
            if (side is not Player player)
                continue;
            if (!isUnderWay || side != first)
                player.send(new Packet(AimsAt).i(rivalOf(side).id)); // the next blow goes there without a choice
            player.session.notify(begins);
        }
        first.zone.world.after(Longest, () => end(null));
    }

    public Figure rivalOf(Figure one) => sides[0] == one ? sides[1] : sides[0];

    /// <summary>Gives what the blow takes.</summary>
    public int strike(Figure target, int damage)
    {
        if (isDecided || target.isDead)
            return 0;
        damage = Math.Min(damage, target.hp - 1);
        target.hp -= damage;
        if (target.hp == 1)
        {
            isDecided = true;
            target.zone.world.after(LandsAfter, () => end(target));
        }
        return damage;
    }

    /// <summary>Ends when one of them has gone, or has fallen to a monster.</summary>
    public void watch()
    {
        if (sides[0].zone != sides[1].zone || sides.Any(side => side.isDead || !side.zone.figures.Contains(side)))
            end(null);
    }

    public void end(Figure? loser)
    {
        if (sides[0].bout != this)
            return;
        foreach (Figure side in sides)
        {
            side.bout = null;
            side.showStance();
            if (!side.isDead)
                side.recover();
            if (side is Player player)
            {
                player.send(new Packet(LetsGo).i(rivalOf(side).id));
                player.session.notify(loser == null ? undecided : side == loser ? lost : won);
            }
            else if (loser != null)
                side.say(praise);
        }
    }
}
