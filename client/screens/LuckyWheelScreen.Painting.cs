namespace Quorvane.Screens;

public sealed partial class LuckyWheelScreen
{
    const int ResultBoxWidth = 230, ResultBoxHeight = 40;
    const int StrikeIcon = 540;

    static readonly SharedImage ticketImage = new("/mainImage/ticket12.png");

    readonly int[] buttonX = [16, GameCanvas.screenWidth - 40];
    readonly int buttonY = GameCanvas.screenHeight - 41;
    readonly FrameStrip beamStrip = EffectEnd.builtInStrip(1), beamHeadStrip = EffectEnd.builtInStrip(0);
    readonly Image? againImage = GameCanvas.loadImage("/e/nut2.png"), backImage = GameCanvas.loadImage("/e/nut3.png");

    readonly CachedText ticketText = new(), costText = new(minus), usedText = new(minus);

    static string minus(long amount) => " -" + amount;

    public override void paint(DrawContext g)
    {
        GameScreen.getInstance().paint(g);
        GameCanvas.setWorldTranslate(g);
        paintBalls(g);
        if (beamShown)
            paintBeam(g);
        GameCanvas.resetTranslate(g);
        paintPurse(g);
        if (phase <= Revealing)
            paintCost(g);
        paintButtons(g);
        if (phase >= Collecting)
            paintPrizes(g);
    }

    void paintBalls(DrawContext g)
    {
        foreach (WheelBall ball in balls)
            if (ball.visible && ball.y > ball.targetY - 20)
                g.drawImage(TileMap.shadowImage, ball.x, ball.targetY + 7, AnchorConst.VCENTER_HCENTER);
        foreach (WheelBall ball in balls)
            if (ball.visible)
                IconImageStore.drawIcon(g, ball.icon, ball.x, ball.y, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
    }

    /// <summary>From the player's hands to the left edge; the pieces overlap by a pixel.</summary>
    void paintBeam(DrawContext g)
    {
        Char me = Char.myCharacter();
        int picture = beamStep / StepsPerPicture, width = beamStrip.frameWidth;
        for (int k = 0; width > 1 && k <= GameCanvas.screenWidth / width; k++)
            beamStrip.drawFrame(picture, me.cx - width - 28 - k * (width - 1), me.cy - beamStrip.frameHeight / 2 - 10, DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT, g);
        beamHeadStrip.drawFrame(picture, me.cx - beamHeadStrip.frameWidth - 15, me.cy - beamHeadStrip.frameHeight / 2 - 12,
            DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT, g);
    }

    void paintPurse(DrawContext g)
    {
        int w = GameCanvas.screenWidth;
        Char me = Char.myCharacter();
        g.setColor(0xCE5E0C);
        g.fillRect(w - 240, 0, 240, 15);
        paintAmount(g, MoneySign.gold, w - 229, 8, me.goldText, w - 216);
        paintAmount(g, MoneySign.gem, w - 150, 7, me.gemsText, w - 140);
        paintAmount(g, MoneySign.ruby, w - 90, 8, me.rubyText, w - 80);
        paintAmount(g, ticketImage, w - 40, 8, ticketText.of(ticketCount), w - 30);
    }

    static void paintAmount(DrawContext g, SharedImage image, int x, int y, string text, int textX)
    {
        g.drawImage(image.get(), x, y, AnchorConst.VCENTER_HCENTER);
        TextFont.regularYellow.drawOverWorld(g, text, textX, 2, TextFont.alignLeft);
    }

    void paintCost(DrawContext g)
    {
        int w = GameCanvas.screenWidth;
        g.setColor(0xB49F84);
        g.fillRect(w - 140, 15, 140, 15);
        if (currencyKind == 0)
        {
            g.drawImage(MoneySign.gold.get(), w - 119, 23, AnchorConst.VCENTER_HCENTER);
        }
        else
        {
            g.drawImage(MoneySign.ruby.get(), w - 119, 22, AnchorConst.VCENTER_HCENTER);
            g.drawImage(MoneySign.gem.get(), w - 122, 22, AnchorConst.VCENTER_HCENTER);
        }
        TextFont.regularWhite.drawOverWorld(g, costText.of(totalCost), w - 110, 17, TextFont.alignLeft);
        g.drawImage(ticketImage.get(), w - 60, 22, AnchorConst.VCENTER_HCENTER);
        TextFont.regularWhite.drawOverWorld(g, usedText.of(ticketsUsed()), w - 50, 17, TextFont.alignLeft);
    }

    void paintButtons(DrawContext g)
    {
        for (int i = 0; i < buttonX.Length; i++)
            g.drawImage(i == focusedButton ? GameScreen.slotSelectedImage : GameScreen.slotFrameImage, buttonX[i], buttonY);
        if (phase <= Striking)
            IconImageStore.drawIcon(g, StrikeIcon, buttonX[Strike] + 14, buttonY + 14, DrawContext.TRANS_NONE, AnchorConst.VCENTER_HCENTER);
        else
            g.drawImage(againImage, buttonX[Strike] + 4, buttonY + 4);
        g.drawImage(backImage, buttonX[Back] + 4, buttonY + 4);
    }

    void paintPrizes(DrawContext g)
    {
        PopupPainter.paintPopupBox(g, GameCanvas.halfWidth - ResultBoxWidth / 2, resultBoxY, ResultBoxWidth, ResultBoxHeight, 0, imageFramed: true);
        int left = GameCanvas.halfWidth - 15 * prizeIcons.Length + 5;
        for (int i = 0; i < prizeIcons.Length; i++)
            IconImageStore.drawIcon(g, prizeIcons[i], left + 30 * i, resultBoxY + 10, DrawContext.TRANS_NONE, AnchorConst.TOP_LEFT);
    }
}
