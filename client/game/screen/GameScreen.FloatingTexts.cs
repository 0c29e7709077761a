namespace Quorvane.Game;

// Damage, gains and other short texts that rise over the map.
public partial class GameScreen
{
    static void paintFloatingTexts(DrawContext g)
    {
        for (int i = 0; i < flyText.Length; i++)
        {
            if (flyDist[i] == -1 || flyText[i] is not { } text
                || !GameCanvas.isInGameView(flyX[i], flyY[i]))
                continue;
            var (font, outline) = floatingFonts(flyColor[i]);
            if (outline == null)
                font?.drawStringOutline(g, text, flyX[i], flyY[i], TextFont.alignCenter);
            else
                font?.drawStringOutline(g, text, flyX[i], flyY[i], TextFont.alignCenter, outline);
        }
    }

    /// <summary>No font for a kind that isn't known.</summary>
    static (TextFont? font, TextFont? outline) floatingFonts(int kind) => kind switch
    {
        TextFont.kindRed => (TextFont.outlineRed, null),
        TextFont.kindYellow => (TextFont.outlineYellow, null),
        TextFont.kindGreen => (TextFont.outlineGreen, null),
        TextFont.kindYellowOutline or TextFont.kindYellowOutline2 => (TextFont.outlineYellow, TextFont.outlineBlack),
        TextFont.kindWhiteOnGrey => (TextFont.outlineWhite, TextFont.regularGrey),
        TextFont.kindOrange => (TextFont.outlineRed2, null),
        TextFont.kindWhiteOutline => (TextFont.outlineWhite, TextFont.outlineBlack),
        TextFont.kindGreenOutline => (TextFont.outlineGreen, TextFont.outlineBlack),
        TextFont.kindRedOutline => (TextFont.outlineRed, TextFont.outlineBlack),
        TextFont.kindBlueOutline => (TextFont.outlineBlue, TextFont.outlineBlack),
        _ => (null, null),
    };
}
