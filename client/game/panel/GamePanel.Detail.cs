namespace Quorvane.Game;

// The menu beside a chosen row, and the box above it that tells more of the row.
public sealed partial class GamePanel
{
    const int DetailWidth = 180, LongLife = 10_000_000, LineHeight = 12, TextLift = 6, HighestTop = 10;

    public SpeechPopup? itemInfoPopup;
    /// <summary>Painted at the box's upper left corner, in logical pixels from there.</summary>
    Action<DrawContext, int, int>? detailPicture;

    /// <summary>The item whose menu is open.</summary>
    public Item? selectedItem;

    /// <summary>Opens the menu of the chosen row just below it.</summary>
    public void openRowMenu(ObjectList<CommandButton> items) =>
        GameCanvas.menu.open(items, x, listY + list.rowHeight * (selected + 1) - scroll.offset);

    /// <summary>Shows marked-up text in a box above the open menu; the box moves the menu down when it needs the room.</summary>
    public SpeechPopup showDetail(string text, Action<DrawContext, int, int>? picture = null, int starSlots = 0, int starsFilled = 0)
    {
        var popup = new SpeechPopup
        {
            width = DetailWidth, textLift = TextLift, isFramed = true, lifeTicks = LongLife, lines = TextFont.regularRed.splitFontArray(text, DetailWidth - 10),
            starSlots = (sbyte)starSlots, starsFilled = (sbyte)starsFilled,
        };
        popup.x = position == 0 ? x + 3 : Math.Min(x + 3, GameCanvas.screenWidth - DetailWidth - 5);
        popup.height = popup.lines.Length * LineHeight + popup.starRoom + 18;
        popup.scrollWhenHigher(GameCanvas.screenHeight - HighestTop - GameCanvas.menu.itemHeight);
        popup.y = Math.Max(HighestTop, GameCanvas.menu.menuY - popup.height);
        GameCanvas.menu.menuY = popup.y + popup.height;
        detailPicture = picture;
        return itemInfoPopup = popup;
    }

    /// <summary>Over both panels.</summary>
    public void paintItemInfo(DrawContext g)
    {
        if (itemInfoPopup is not { } popup || !GameCanvas.menu.showing)
            return;
        popup.paint(g);
        GameCanvas.resetTranslate(g);
        int scrolled = 0;
        if (popup.dragScroll)
        {
            popup.clipToText(g);
            scrolled = SpeechPopup.dragScrollY;
        }
        detailPicture?.Invoke(g, popup.x, popup.y - scrolled);
        resetClip(g);
    }
}
