namespace Quorvane.World;

// Name, HP bar and flag above a character.
public partial class Char
{
    /// <summary>Upper edge of the halo of the dead, above the figure's height.</summary>
    const int HaloTop = 21;

    public int hpBarFill = 24, hpBarWidth = 24;
    public Image? hpBarImage;
    /// <summary>The name began with "$" or "#", which mark special characters.</summary>
    public bool nameDollar, nameHash;

    bool isNameShown() => isInvisible ? isMe : isMe || TileMap.mapId != 113 || cy <= 359;

    public void paintNameAndBars(DrawContext g)
    {
        if (!isNameShown())
            return;
        takeMarkFromName();
        var me = myCharacter();
        bool sameClan = me.clan != null && clanId == me.clan.id;
        bool focused = me.charFocus == this;
        if (focused)
        {
            paintHpBar(g, cx, cy - headTop() - 7);
            WorldWriting.take(cx - hpBarWidth / 2, cy - headTop() - 8, hpBarWidth, 5);
        }
        int above = nameTop();

        if (!sameClan)
        {
            if (!labelVisible && typePk is not (PkDuel or PkPractice or PkHostile))
                return;
            nameLift = WorldWriting.paintName(g, nameFont(false), name, cx, cy - above, nameLift);
            drawNameIcon(g, nameFont(false), cy - above - nameLift + 2);
        }
        else if (focused)
        {
            nameLift = WorldWriting.paintName(g, nameFont(true), name, cx, cy - above, nameLift);
            drawNameIcon(g, nameFont(true), cy - above - nameLift + 2);
        }
        else if (charFocus == null)
        {
            nameLift = WorldWriting.paintNameBesideBar(g, nameFont(true), name, cx - 10, cy - above + 3, nameLift);
            paintHpBar(g, cx - 16, cy - above - nameLift + 10);
            drawNameIcon(g, nameFont(true), cy - above - nameLift + 2);
        }
    }

    /// <summary>The row of the frame table that tells where the head is.</summary>
    protected virtual int posture => Math.Clamp(frame, 0, frameTable.Length - 1);

    int headTop()
    {
        var row = frameTable[posture][HeadRow];
        return row[2] - (pieceOf(partAt(animatedHeadId(head)), row)?.dy ?? 0);
    }

    /// <summary>How much higher the name stands than usual, above those of others.</summary>
    public int nameLift;

    /// <summary>From the feet to the upper edge of the name.</summary>
    public virtual int nameTop()
    {
        int room = statusMe == StateDead ? height + HaloTop : headTop() + 5;
        return room + (myCharacter().charFocus == this ? 5 : 0) + TextFont.regularWhite.getHeight();
    }

    void takeMarkFromName()
    {
        if (name.StartsWith('$'))
        {
            name = name[1..];
            nameDollar = true;
        }
        if (name.StartsWith('#'))
        {
            name = name[1..];
            nameHash = true;
        }
    }

    TextFont nameFont(bool sameClan)
    {
        if (isMe)
            return TextFont.regularWhite;
        if (nameDollar || nameHash)
            return TextFont.regularCyan;
        return typePk switch
        {
            PkDuel or PkHostile => charId < 9999 ? TextFont.numberRed : TextFont.regularRed,
            PkPractice => TextFont.regularYellow,
            _ => sameClan ? TextFont.regularGreen : TextFont.regularYellow,
        };
    }


    void drawNameIcon(DrawContext g, TextFont font, int y)
    {
        if (nameIcon > 0)
            IconImageStore.drawIcon(g, nameIcon, cx + font.getWidth(name) / 2 + 2, y, 0, TopLeft);
    }

    /// <summary>A mark for the tenths of the HP, and a bar for those who may be fought.</summary>
    public void paintHpBar(DrawContext g, int x, int y)
    {
        int percent = hpMax <= 0 ? 0 : (int)Math.Clamp(hp * 100L / hpMax, 0, 100);
        int level = percent < 10 ? 0 : Math.Min(percent / 10 - 1, 9);
        int w = DrawContext.getImageWidth(GameScreen.hpRedImage), h = DrawContext.getImageHeight(GameScreen.hpRedImage);
        int left = x - w / 2;
        bool withBar = typePk != 0 || areEnemyFlags(flagId, myCharacter().flagId);
        // beside the bar, where it covers neither bar nor name
        g.drawRegion(Monster.hpImage, 0, (9 - level) * 6, 9, 6, 0, withBar ? left - 6 : x, withBar ? y + 1 : y, Centre);
        if (!withBar)
            return;
        hpBarFill = hpBarWidth * percent / 100;
        hpBarImage = GameScreen.hpBarOf(percent);
        g.drawImage(GameScreen.hpFrameImage, left, y - 1, TopLeft);
        if (hpBarFill > 4 || GameCanvas.gameTick % 6 <= 2)
            g.drawRegion(hpBarImage, 0, 0, w * percent / 100, h, 0, left, y - 1, TopLeft);
    }

    public void paintFlag(DrawContext g)
    {
        if (flagId is 0 or -1)
            return;
        int wave = GameCanvas.gameTick % 20 < 11 ? 0 : GameCanvas.gameTick % 4 / 2;
        IconImageStore.drawIcon(g, flagIcon, dir == 1 ? cx - 10 : cx, cy + wave - height - 30, dir == 1 ? DrawContext.TRANS_MIRROR : 0, TopLeft);
    }
}
