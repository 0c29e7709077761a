namespace Quorvane.Game;

/// <summary>A message on the clan's board: a line of chat, a member who asks for beans, or somebody who wants to join.</summary>
public sealed class InboxEntry
{
    public const int Chat = 0, BeanRequest = 1, JoinRequest = 2;

    public int id, type, playerId;
    public string playerName = "";
    /// <summary>Of the sender in the clan.</summary>
    public sbyte role;
    /// <summary>Seconds since 1970, UTC.</summary>
    public long time;
    public string[] lines = [];
    public bool isHighlighted;
    public int received, wanted;
    /// <summary>What can be answered; null for nothing.</summary>
    public string[]? actions;

    public bool isComplete => wanted != 0 && received == wanted;

    long age = -1;
    string ageText = "", title = "", text = "";

    /// <summary>The texts are made anew only when a second has passed.</summary>
    public void update()
    {
        long now = time == 0 ? 0 : SystemUtil.timeOfDay() / 1000 - time;
        if (now == age)
            return;
        age = now;
        // the unit of minutes is Vietnamese, the mark is read everywhere
        ageText = FormatUtil.formatMinutes(Math.Max(0, now)).Replace("ph", "'") + " " + TextTable.ago;
        title = type == BeanRequest ? $"{playerName} ({received}/{wanted})" : playerName;
        text = type switch
        {
            Chat => lines.Length > 1 ? lines[0] + "..." : lines.ElementAtOrDefault(0) ?? "",
            BeanRequest => TextTable.requestBean + " " + ageText,
            _ => TextTable.requestJoin,
        };
    }

    public void paint(DrawContext g, int x, int y, int width)
    {
        update();
        int titleWidth = width;
        if (type == Chat)
        {
            TextFont.regularGrey.drawString(g, ageText, x + width, y + 1, TextFont.alignRight);
            titleWidth -= TextFont.regularGrey.getWidth(ageText) + 4;
        }
        var titleFont = RaceText.nameFont(role);
        titleFont.drawString(g, titleFont.shorten(title, titleWidth), x, y + 1, TextFont.alignLeft);
        var font = type != Chat ? TextFont.regularBlue : isHighlighted ? TextFont.regularRed : TextFont.regularGrey;
        font.drawString(g, font.shorten(text, width), x, y + 11, TextFont.alignLeft);
    }
}
