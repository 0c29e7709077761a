namespace Quorvane.World;

// the HP bar: the fill jumps to the new value, a white strip slides after it
public partial class Monster
{
    public int hpPercent = 100;
    /// <summary>Where the white strip ends.</summary>
    public int hpPercentShown = 100;
    /// <summary>Percent for each paint.</summary>
    public int hpFallSpeed;
    public int hpBarLength = 24, hpBarFullLength = 24;
    public Image? hpBarImage;

    public void setHp(int hp)
    {
        this.hp = hp;
        updateHpBar();
    }

    public void updateHpBar()
    {
        hpPercent = maxHp == 0 ? 0 : (int)(hp * 100L / maxHp);
        hpBarLength = hpBarFullLength * hpPercent / 100;
        hpFallSpeed = 0;
        if (hpPercent >= 100)
            hpPercentShown = hpPercent;
        hpBarImage = GameScreen.hpBarOf(hpPercent);
    }

    void paintHpBar(DrawContext g)
    {
        int width = DrawContext.getImageWidth(hpBarImage), height = DrawContext.getImageHeight(hpBarImage);
        int left = x - (width >> 1), top = y - h - 5;
        int filled = width * hpPercent / 100;

        WorldWriting.take(left, top, width, height);
        g.drawImage(GameScreen.hpFrameImage, left, top, AnchorConst.TOP_LEFT);
        // inside the frame's border
        g.setColor(0xFFFFFF);
        g.fillRect(left, top + 1, slideStrip(width, filled), 2);
        g.drawRegion(hpBarImage, 0, 0, filled, height, DrawContext.TRANS_NONE, left, top, AnchorConst.TOP_LEFT);
    }

    /// <summary>Width of the white strip; it slides faster and faster.</summary>
    int slideStrip(int width, int filled)
    {
        if (hpPercentShown < hpPercent)
            return filled;
        int next = hpPercentShown - hpFallSpeed;
        if (GameCanvas.gameTick % 6 >= 4)
            hpFallSpeed = Math.Min(hpFallSpeed + 1, 3);
        hpPercentShown = Math.Max(hpPercent, next);
        return width * Math.Max(next, 0) / 100;
    }
}
