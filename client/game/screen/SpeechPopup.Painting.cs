namespace Quorvane.Game;

public sealed partial class SpeechPopup
{
    const int FrameOverhang = 3;
    const int FrameWidth = 4;

    static readonly SharedImage filledStar = new("/mainImage/star.png"), emptyStar = new("/mainImage/starE.png"), specialStar = new("/mainImage/star8.png");
    /// <summary>A head alone would lie in the landscape.</summary>
    static readonly SharedImage portraitDisc = new("/mainImage/portrait.png");

    MarkedLine[] markedLines = [];

    /// <summary>The lines as marked text; other screens set and change the lines as they like.</summary>
    MarkedLine[] readLines()
    {
        bool changed = markedLines.Length != lines.Length;
        for (int i = 0; i < lines.Length && !changed; i++)
            changed = !ReferenceEquals(markedLines[i].source, lines[i]);
        if (changed)
            markedLines = MarkedLine.read(lines);
        return markedLines;
    }

    public override void paint(DrawContext g)
    {
        var screen = GameScreen.getInstance();
        if (screen.dragonArriving && screen.isFlickering)
            return;
        GameCanvas.resetTranslate(g);
        if (!isPlaced())
            return;
        if (isFramed)
            PopupPainter.paintPopupBox(g, x - FrameOverhang, y, width + 2 + 2 * FrameOverhang, height, 0, true);
        else
            PopupPainter.paintPopupBox(g, x, y, width + 2, height, 0xFFFFFF, false);
        // a long question leaves a low window no room for half a head
        if (speaker is { avatar: >= 0 } && y > DrawContext.getImageHeight(portraitDisc.get()) / 2)
        {
            g.drawImage(portraitDisc.get(), x + 10, y + 2, AnchorConst.BOTTOM_LEFT);
            IconImageStore.drawIcon(g, speaker.avatar, x + 14, y, 0, DrawContext.ANCHOR_BOTTOM | DrawContext.ANCHOR_LEFT);
        }
        if (iconId != 0)
            IconImageStore.drawIcon(g, iconId, x + (width + 2) / 2, y + height - 15, 0, DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_VCENTER);
        paintLines(g);
        if (dragScroll)
            paintScrollArrows(g);
        paintStars(g);
        paintCommands(g);
    }

    /// <summary>Before its first update a popup has no place on the screen; on the panel it may lie at the edge.</summary>
    bool isPlaced() => x > 0 && y > 0 || GameCanvas.panel.isShown;

    /// <summary>What scrolls ends at the frame, and above the box's foot.</summary>
    public void clipToText(DrawContext g)
    {
        int edge = isFramed ? FrameWidth : 1;
        g.setClip(x, y + edge, width + 2, height - footHeight - edge);
    }

    void paintLines(DrawContext g)
    {
        int tx = g.getTranslateX(), ty = g.getTranslateY();
        if (this == modal && scroll != null)
        {
            g.setClip(x, y, width + 2, height - 16);
            g.translate(0, -scroll.scrollY);
        }
        if (dragScroll)
        {
            clipToText(g);
            g.translate(0, -dragScrollY);
        }

        var marked = readLines();
        for (int i = 0; i < marked.Length; i++)
        {
            ref readonly MarkedLine line = ref marked[i];
            int top = y + LineHeight * (i + 1);
            if (line.isRule)
            {
                g.setColor(0);
                g.fillRect(x + 10, top - textLift + 4, width - 18, 1);
            }
            else if (line.seconds > 0)
            {
                paintCountdown(g, line, top - textLift);
            }
            else
            {
                paintLine(g, line, line.font, top - textLift);
            }
        }

        if (dragScroll || this == modal && scroll != null)
        {
            GameCanvas.resetTranslate(g);
            g.translate(tx, ty);
        }
    }

    /// <summary>Room below text that scrolls, for arrows and stars.</summary>
    int footHeight => Math.Max(17, starRoom + 8);

    /// <summary>What the rows of stars need below the text; there are two at most.</summary>
    public int starRoom => starSlots > 4 ? 2 * StarRow : starSlots > 0 ? StarRow : 0;
    const int StarRow = 11;

    void paintScrollArrows(DrawContext g)
    {
        if (dragScrollY > 0)
            ScrollArrow.paint(g, ScrollArrow.Up, x + 5, y + height - 13);
        if (dragScrollY < maxScroll)
            ScrollArrow.paint(g, ScrollArrow.Down, x + width - 12, y + height - 13);
    }

    void paintLine(DrawContext g, in MarkedLine line, TextFont font, int top)
    {
        if (line.align == TextFont.alignRight)
            font.drawString(g, line.text, x + width - 5, top, TextFont.alignRight);
        else if (line.align == TextFont.alignCenter)
            font.drawString(g, line.text, x + width / 2, top, TextFont.alignCenter);
    }

    string countdownText = "", countdownCaption = "";

    /// <summary>Counts down once a second while it is painted, and starts again after 0.</summary>
    void paintCountdown(DrawContext g, in MarkedLine line, int top)
    {
        int before = countdown;
        if (countdown == 0)
        {
            countdown = line.seconds;
        }
        else if (SystemUtil.currentTimeMillis() - lastTickTime >= 1000)
        {
            lastTickTime = SystemUtil.currentTimeMillis();
            countdown--;
        }
        if (countdown != before || !ReferenceEquals(countdownCaption, line.text))
        {
            countdownCaption = line.text;
            countdownText = countdown + " " + line.text;
        }
        line.font.drawString(g, countdownText, x + width / 2, top, TextFont.alignCenter);
    }

    void paintStars(DrawContext g)
    {
        if (starSlots < 1)
            return;
        int last = y + height - 13, first = last - StarRow;
        if (starSlots <= 4)
        {
            paintStarRow(g, emptyStar.get(), starSlots, starSlots, last, int.MaxValue);
            paintStarRow(g, filledStar.get(), starSlots, starsFilled, last, int.MaxValue);
            return;
        }
        int row1 = (starSlots + 1) / 2, row2 = starSlots - row1;
        paintStarRow(g, emptyStar.get(), row1, row1, first, int.MaxValue);
        paintStarRow(g, emptyStar.get(), row2, row2, last, int.MaxValue);
        paintStarRow(g, filledStar.get(), row1, Math.Min(starsFilled, row1), first, int.MaxValue);
        paintStarRow(g, filledStar.get(), row2, Math.Min(starsFilled - row1, row2), last, starLimit - row1);
    }

    /// <summary>The first stars of a row; those from the index special on in their second look.</summary>
    void paintStarRow(DrawContext g, Image? image, int places, int count, int top, int special)
    {
        int centre = x + (width + 2) / 2, step = Math.Min(20, (width - 10) / places);
        for (int i = 0; i < count; i++)
        {
            var star = i >= special ? specialStar.get() : image;
            g.drawImage(star, centre + step * i + DrawContext.getImageWidth(star) - step * places / 2, top,
                DrawContext.ANCHOR_HCENTER | DrawContext.ANCHOR_VCENTER);
        }
    }

    public void paintCommands(DrawContext g)
    {
        GameCanvas.resetTranslate(g);
        if (centreCommand != null)
            GameCanvas.framePainter.paintCommandBar(g, null, centreCommand, null);
        if (leftCommand != null)
            GameCanvas.framePainter.paintCommandBar(g, leftCommand, null, rightCommand);
    }

    /// <summary>The lines alone, in light colours for a dark ground.</summary>
    public void paintText(DrawContext g, int scrollOffset)
    {
        int tx = g.getTranslateX(), ty = g.getTranslateY();
        g.translate(0, -scrollOffset);
        if (isPlaced())
        {
            var marked = readLines();
            for (int i = 0; i < marked.Length; i++)
            {
                ref readonly MarkedLine line = ref marked[i];
                int top = y + LineHeight * i;
                if (line.isRule)
                {
                    g.setColor(0xFFFFFF);
                    g.fillRect(x + 10, top - 6, width - 20, 1);
                }
                else
                {
                    paintLine(g, line, line.lightFont, top - textLift);
                }
            }
        }
        GameCanvas.resetTranslate(g);
        g.translate(tx, ty);
    }
}
