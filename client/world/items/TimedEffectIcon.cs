namespace Quorvane.World;

/// <summary>A countdown on the game screen: the icon of an item effect, or a line of text.</summary>
public sealed class TimedEffectIcon
{
    const int progressBarId = 14;
    const int permanent = -1;

    /// <summary>Icon id of an item effect, or the number of a text entry.</summary>
    public short id;
    /// <summary>What is left: whole minutes and the seconds of the last one. Minutes below 0 are over.</summary>
    public int seconds, minutes;
    public long now, lastTick;
    public bool isText, isPermanent;
    public string? text;
    public bool isProgressBar;
    public int totalSeconds, remainingSeconds;
    public int percent = 100;

    /// <summary>What is drawn; made anew only when the time changes.</summary>
    string? label;

    public TimedEffectIcon() { }

    public TimedEffectIcon(short id, int seconds)
    {
        this.id = id;
        isProgressBar = id == progressBarId;
        totalSeconds = seconds;
        setTime(seconds);
    }

    public void setText(sbyte id, string text, int seconds)
    {
        (this.id, this.text, isText) = (id, text, true);
        isPermanent = seconds == permanent;
        isProgressBar = id == progressBarId;
        totalSeconds = seconds;
        setTime(seconds);
    }

    public void setTime(int seconds)
    {
        remainingSeconds = seconds;
        (minutes, this.seconds) = (seconds / 60, seconds % 60);
        now = lastTick = SystemUtil.currentTimeMillis();
        label = null;
    }

    public void update()
    {
        now = SystemUtil.currentTimeMillis();
        if (now - lastTick >= 1000)
            countSecond();
        if (minutes >= 0)
            return;
        if (!isText)
            Char.timedIcons.removeElement(this);
        else if (!isPermanent)
            GameScreen.ownTimedIcons.removeElement(this);
    }

    void countSecond()
    {
        lastTick = now;
        label = null;
        remainingSeconds--;
        if (--seconds <= 0)
        {
            seconds = 60;
            minutes--;
        }
        if (totalSeconds >= 1)
            percent = (int)(remainingSeconds * 100L / totalSeconds);
    }

    public void paint(DrawContext g, int x, int y)
    {
        label ??= timeText();
        IconImageStore.drawIcon(g, id, x, y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
        TextFont.boldWhite.drawString(g, label, x, y + 15, TextFont.alignCenter, TextFont.boldBrown);
    }

    public void paintText(DrawContext g, int x, int y)
    {
        if (isProgressBar)
        {
            paintProgressBar(g);
            return;
        }
        label ??= text + " " + (isPermanent || minutes < 0 ? "" : timeText());
        TextFont.boldWhite.drawString(g, label, x, y, TextFont.alignLeft, TextFont.boldBrown);
        BubbleRoom.take(x, y, TextFont.boldWhite.getWidth(label), TextFont.boldWhite.getHeight());
    }

    string timeText() => minutes == 0 ? seconds + "s" : minutes + "'";

    void paintProgressBar(DrawContext g)
    {
        int left = GameCanvas.screenWidth / 2 - 40, top = GameCanvas.screenHeight - 80;
        g.setColor(0x808080);
        g.fillRect(left, top, 80, 2);
        if (percent <= 0)
            return;
        g.setColor(0xFFFFFF);
        g.fillRect(left, top, percent * 80 / 100, 2);
    }

    public static TimedEffectIcon? findIcon(int id) => find(Char.timedIcons, id);
    public static bool hasIcon(int id) => findIcon(id) != null;
    public static TimedEffectIcon? findText(int id) => find(GameScreen.ownTimedIcons, id);
    public static bool hasText(int id) => findText(id) != null;

    static TimedEffectIcon? find(ObjectList<TimedEffectIcon> entries, int id)
    {
        for (int i = 0; i < entries.size(); i++)
            if (entries.elementAt(i) is { } entry && entry.id == id)
                return entry;
        return null;
    }
}
