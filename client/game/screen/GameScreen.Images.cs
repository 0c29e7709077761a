namespace Quorvane.Game;

/// <summary>Pictures of the HUD and of what other screens share with it.</summary>
public sealed partial class GameScreen
{
    // three-part progress bar: frame and fill
    public static Image? barFrameLeft, barFrameMiddle, barFrameRight, barFillLeft, barFillMiddle, barFillRight;
    /// <summary>Strip of 7 x 7 status cells.</summary>
    public static Image? statusIcons;
    public static Image? commandImage, commandPressedImage, commandImage2, commandPressedImage2;
    /// <summary>Small button, normal and pressed: invitations, challenge cells.</summary>
    public static Image? smallButtonImage, smallButtonPressedImage;
    public static Image? challengeCellImage => smallButtonImage;
    public static Image? challengeCellDoneImage => smallButtonPressedImage;
    public static Image? analogBaseImage, analogKnobImage;
    public static Image? chatButtonImagePC, chatButtonImagePC15, charButtonImage, charButtonImageAlt;
    public static Image? attackButtonImage, attackButtonImage5, focusButtonImage, focusButtonImage13;
    public static Image? menuImage, menuRightImage;
    public static Image? slotFrameImage, slotSelectedImage;
    public static Image? beanCircleImage, beanCircleImage10, beanSquareImage, beanSquareImage10;
    /// <summary>13 x 16, points right.</summary>
    public static Image? npcArrowImage;
    // HP bars over characters and monsters: the frame, below 30, below 60 and from 60 percent
    public static Image? hpFrameImage, hpRedImage, hpYellowImage, hpGreenImage;
    public static Image? panelFrameImage, hpTrailImage, hpImage, mpTrailImage, mpImage, extraBarBackImage, extraBarImage;
    public static Image? compactFrameImage, compactBarsImage, setMarkImage, warFlagImage;
    public static FrameStrip? warBarStrip, warEmblemStrip;
    /// <summary>The challenge picture the server sent.</summary>
    public static Image? captchaImage;

    public static void loadImages() { }
}
