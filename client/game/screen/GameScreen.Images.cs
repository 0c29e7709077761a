/*
 * Loads the pictures of the HUD into shared static fields and resets some of the state that goes
 * with them. loadImages is the way in: it runs loadButtonImages and loadBarImages, then clears
 * older state, reads four stored version numbers and makes a new joystick. Both loaders go through
 * load, which turns a bare name into a path, and strip cuts a picture into frames. The fields are
 * nullable and stay null until loading has run, so code that measures a picture has to allow for
 * that.
 */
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
    /// <summary>
    /// A property, not a second field: it reads smallButtonImage at each call, so it follows a
    /// reload, and a change of the small button's picture changes the challenge cells too.
    /// </summary>
    public static Image? challengeCellImage => smallButtonImage;
    public static Image? challengeCellDoneImage => smallButtonPressedImage;
    public static Image? analogBaseImage, analogKnobImage;
    public static Image? chatButtonImagePC, chatButtonImagePC15, charButtonImage, charButtonImageAlt;
    public static Image? attackButtonImage, attackButtonImage5, focusButtonImage, focusButtonImage13;
    /// <summary>
    /// The size of menuRightImage also serves as layout: freeRight keeps lines clear of it at the
    /// automation button, and leaves the full width at that height while it is null.
    /// </summary>
    public static Image? menuImage, menuRightImage;
    public static Image? slotFrameImage, slotSelectedImage;
    public static Image? beanCircleImage, beanCircleImage10, beanSquareImage, beanSquareImage10;
    /// <summary>13 x 16, points right.</summary>
    public static Image? npcArrowImage;
    // HP bars over characters and monsters
    public static Image? hpFrameImage, hpRedImage, hpYellowImage, hpGreenImage;
    /// <summary>
    /// The width and height of panelFrameImage are measured for the clips of the plates and by
    /// besideInfoPanel, so a picture of another size moves more than the plate itself.
    /// </summary>
    public static Image? panelFrameImage, hpTrailImage, hpImage, mpTrailImage, mpImage, extraBarBackImage, extraBarImage;
    /// <summary>
    /// compactBarsImage holds two bars of equal height, MP in the upper half and HP in the lower;
    /// paintCompactPanel relies on that order.
    /// </summary>
    public static Image? compactFrameImage, compactBarsImage, setMarkImage, warFlagImage;
    public static FrameStrip? warBarStrip, warEmblemStrip;
    /// <summary>The challenge picture the server sent.</summary>
    public static Image? captchaImage;

    /// <summary>The fill of an HP bar, coloured by how many percent are left.</summary>
    public static Image? hpBarOf(int percent) => percent < 30 ? hpRedImage : percent < 60 ? hpYellowImage : hpGreenImage;

    /// <summary>Loads the pictures for the current zoom level and reads the versions of the stored tables.</summary>
    public static void loadImages()
    {
        loadButtonImages();
        loadBarImages();

        spImages = null;
        // Fills all slots with -1, because 0, which a new array holds, would not be the same
        // starting value.
        Array.Fill(flyDist, -1);
        // Each version is the first byte of its own record, or NoVersion where nothing is stored.
        dataVersion = storedVersion(TemplateMessages.DataVersion);
        mapVersion = storedVersion(TemplateMessages.MapVersion);
        skillVersion = storedVersion(TemplateMessages.SkillVersion);
        itemVersion = storedVersion(TemplateMessages.ItemVersion);
        touchLayout = Main.isPC ? 0 : 1;
        // A new object at each load, so whatever state the former joystick held is gone.
        joystick = new VirtualJoystick();
        // The pictures can be loaded before there is a screen; then there is no menu command to
        // place and this step is skipped.
        instance?.placeMenuCommand();
    }

    static void loadButtonImages()
    {
        smallButtonImage = load("myTexture2dnut");
        smallButtonPressedImage = load("myTexture2dnutF");
        analogBaseImage = load("myTexture2danalog1");
        analogKnobImage = load("myTexture2danalog2");
        // The two PC pictures lie outside the main image folder, so they are given by full path
        // and do not go through load.
        chatButtonImagePC = GameCanvas.loadImage("/pc/chat.png");
        chatButtonImagePC15 = GameCanvas.loadImage("/pc/chat2.png");
        commandImage = load("myTexture2dbtnl");
        commandPressedImage = load("myTexture2dbtnlf");
        commandImage2 = load("myTexture2dbtnl2");
        commandPressedImage2 = load("myTexture2dbtnlf2");
        attackButtonImage = load("myTexture2dfirebtn0");
        attackButtonImage5 = load("myTexture2dfirebtn1");
        focusButtonImage = load("myTexture2dfocus");
        focusButtonImage13 = load("myTexture2dfocus2");
        charButtonImage = load("myTexture2dchat");
        charButtonImageAlt = load("myTexture2dchat2");
        beanCircleImage = load("myTexture2dPea0");
        beanCircleImage10 = load("myTexture2dPea1");
        beanSquareImage = load("myTexture2dPea2");
        beanSquareImage10 = load("myTexture2dPea3");
        slotFrameImage = load("myTexture2dskill");
        slotSelectedImage = load("myTexture2dskill2");
        menuImage = load("myTexture2dmenu");
        menuRightImage = load("myTexture2dmenuright");
        npcArrowImage = load("myTexture2darrow3");
    }

    static void loadBarImages()
    {
        barFrameLeft = load("myTexture2dlineColor00");
        barFrameMiddle = load("myTexture2dlineColor01");
        barFrameRight = load("myTexture2dlineColor02");
        barFillLeft = load("myTexture2dlineColor20");
        barFillMiddle = load("myTexture2dlineColor21");
        barFillRight = load("myTexture2dlineColor22");
        statusIcons = load("myTexture2dstat");
        hpFrameImage = load("tm-xam");
        hpRedImage = load("tm-do");
        hpYellowImage = load("tm-vang");
        hpGreenImage = load("tm-xanh");
        panelFrameImage = load("myTexture2dpanel");
        hpTrailImage = load("myTexture2dhpLost");
        hpImage = load("myTexture2dHP");
        mpTrailImage = load("myTexture2dmpLost");
        mpImage = load("myTexture2dMP");
        extraBarImage = load("SP");
        extraBarBackImage = load("panel2");
        compactFrameImage = load("i_khung");
        compactBarsImage = load("i_hp");
        setMarkImage = load("i_charlife");
        warFlagImage = load("i_vs");
        // Six frames lie one below the other in this picture, while the emblem below is a single
        // frame as high as its picture.
        warBarStrip = strip(load("i_pve_bar_0"), 6);
        warEmblemStrip = strip(load("i_pve_bar_1"), 1);
    }

    /// <summary>
    /// Takes the name without folder or ending: "tm-do" becomes "/mainImage/tm-do.png".
    /// </summary>
    static Image? load(string name) => GameCanvas.loadImage("/mainImage/" + name + ".png");

    /// <summary>
    /// The height is divided as a whole number, so it should be a multiple of the frame count: 60
    /// rows in 6 frames give 10 each, but 62 also give 10 and leave 2 rows over. Without a picture
    /// there is no strip.
    /// </summary>
    static FrameStrip? strip(Image? image, int frames) =>
        image == null ? null : new FrameStrip(image, image.getWidth(), image.getHeight() / frames);

    /// <summary>
    /// A missing record and an empty one are treated alike, which also keeps data[0] from being
    /// read out of range.
    /// </summary>
    static sbyte storedVersion(string record) => RecordStore.loadData(record) is { Length: > 0 } data ? data[0] : TemplateMessages.NoVersion;
}
