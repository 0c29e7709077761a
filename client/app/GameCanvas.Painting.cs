namespace Quorvane.App;

// One painted frame, from the screen at the bottom to the wait screen on top.
public partial class GameCanvas
{
    const int SpinnerSize = 16;

    static readonly (string name, Action<DrawContext> paint)[] layers =
    [
        ("paint screen", static g => currentScreen?.paint(g)),
        ("paint panels", paintPanels),
        ("paint wait box", WaitBox.paint),
        ("paint menu", paintMenu),
        ("paint bubbles", paintBubbles),
        ("paint dialog", paintDialog),
        ("paint speech", paintSpeech),
        ("paint wait screen", paintWaitScreenWhenWaiting),
        ("paint top effects", static g => AnimEffectLayers.paintLayer(g, 4)),
    ];

    public void paint(DrawContext g)
    {
        WorldWriting.startFrame();
        BubbleRoom.startFrame();
        foreach (var (name, paintLayer) in layers)
        {
            try
            {
                paintLayer(g);
            }
            catch (Exception e)
            {
                ErrorLog.once(name, e);
            }
            resetTranslate(g);
        }
    }

    static void paintPanels(DrawContext g)
    {
        if (!panel.isShown)
            return;
        panel.paint(g);
        if (panel2 is { isShown: true })
            panel2.paint(g);
        panel.paintItemInfo(g);
        panel2?.paintItemInfo(g);
        panel.chatInput?.paint(g);
        panel2?.chatInput?.paint(g);
        if (isWritingLine)
            ChatInputPopup.instance!.paint(g);
    }

    static void paintMenu(DrawContext g)
    {
        if (currentDialog == null && menu.showing)
            menu.paint(g);
    }

    static void paintBubbles(DrawContext g)
    {
        GameScreen.infoBubbleA.paint(g);
        GameScreen.infoBubbleB.paint(g);
        if (currentScreen is GameScreen game)
            game.inviteDialog?.paint(g);
    }

    /// <summary>It waits behind whoever speaks, as for its keys.</summary>
    static void paintDialog(DrawContext g)
    {
        if (!isSpeaking)
            currentDialog?.paint(g);
    }

    static void paintSpeech(DrawContext g)
    {
        SpeechPopup.current?.paint(g);
        QuestGuidePointer.paint(g);
        SpeechPopup.modal?.paint(g);
        // a question hides the menu, and what was said to it
        if (currentDialog != null)
            return;
        for (int i = 0; i < OverlayEffect.mainEffects.size(); i++)
        {
            if (OverlayEffect.mainEffects.elementAt(i) is SpeechPopup popup && popup != SpeechPopup.current && popup != SpeechPopup.modal)
                popup.paint(g);
        }
    }

    static void paintWaitScreenWhenWaiting(DrawContext g)
    {
        if (Char.awaitingMap || LoginScreen.isWaiting)
            paintWaitScreen(g);
    }

    /// <summary>Covers everything while the client waits for the server.</summary>
    static void paintWaitScreen(DrawContext g)
    {
        resetTranslate(g);
        fillCanvas(g, 0);
        g.drawImage(LoginScreen.logoImage, halfWidth, halfHeight - 24, AnchorConst.BOTTOM_HCENTER);
        paintSpinner(halfWidth, halfHeight + 24, g);

        string text = TextTable.pleaseWait;
        if (LoginScreen.retrySeconds >= 1)
            text += " " + LoginScreen.retrySeconds + "s";
        TextFont.boldWhite.drawString(g, text, halfWidth, halfHeight, TextFont.alignCenter);
    }

    /// <summary>Back to the canvas's corner and the whole canvas.</summary>
    public static void resetTranslate(DrawContext g)
    {
        toOrigin(g);
        g.setClip(0, 0, screenWidth, screenHeight);
    }

    /// <summary>From here on in map pixels.</summary>
    public static void setWorldTranslate(DrawContext g)
    {
        resetTranslate(g);
        g.translate(-GameScreen.camX, -GameScreen.camY);
    }

    public static void paintSpinner(int x, int y, DrawContext g) =>
        g.drawRegion(spinnerImage, 0, SpinnerSize * Main.f, SpinnerSize, SpinnerSize, DrawContext.TRANS_NONE, x, y, AnchorConst.VCENTER_HCENTER);
}
