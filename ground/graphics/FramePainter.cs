namespace Quorvane.Graphics;

/// <summary>Paints the frames and boxes of dialogs and screens.</summary>
public class FramePainter
{
    const int Line = 0x8E855B, LightEdge = 0xDFD08F;
    const int CornerLine = 0xCE5E0C, CornerFill = 0xDAC9B4;
    const int SimpleLine = 0x664400;

    public const int frameFill = 0xF0E6C3;
    /// <summary>What the menu and the game screen keep free above the bottom edge.</summary>
    public static int bottomBarHeight = 24;
    /// <summary>Top left, bottom left, top right, bottom right, top centre, bottom centre.</summary>
    public static Image?[] cornerImages = new Image?[6];
    static Image? boxCornerImage;

    public static void loadImages()
    {
        boxCornerImage = PackedImage.load("/mainImage/myTexture2dbd2.png");
        for (int i = 0; i < cornerImages.Length; i++)
            cornerImages[i] = PackedImage.load($"/mainImage/myTexture2dgoc{i + 1}.png");
    }

    /// <summary>The ornamented frame of messages and notices.</summary>
    public void paintFrame(int x, int y, int w, int h, DrawContext g)
    {
        // top and bottom edge are two strips each; the centre ornaments fill the gap between them
        int half = (w - 36) / 2;
        int left = x + 18, right = x + half + 50, bottom = y + h;

        g.setColor(Line);
        g.drawRect(left, y, half - 32, h);
        g.drawRect(right, y, half - 22, h);
        g.drawRect(x, y + 8, w, h - 17);

        g.setColor(frameFill);
        g.fillRect(left, y + 3, half - 32, h - 4);
        g.fillRect(right - 1, y + 3, (w - 38) / 2 - 22, h - 4);
        g.fillRect(x + 1, y + 6, w - 1, h - 11);

        g.setColor(LightEdge);
        g.fillRect(left, y + 1, half - 32, 2);
        g.fillRect(right, y + 1, half - 12, 2);
        g.fillRect(left, bottom - 2, half - 31, 2);
        g.fillRect(right, bottom - 2, half - 31, 2);
        g.fillRect(x + 1, y + 11, 2, h - 18);
        g.fillRect(x + w - 2, y + 11, 2, h - 18);

        g.drawImage(cornerImages[0], x - 3, y - 2, AnchorConst.TOP_LEFT);
        g.drawImage(cornerImages[2], x + w + 3, y - 2, AnchorConst.TOP_RIGHT);
        g.drawImage(cornerImages[1], x - 3, bottom + 3, AnchorConst.BOTTOM_LEFT);
        g.drawImage(cornerImages[3], x + w + 4, bottom + 2, AnchorConst.BOTTOM_RIGHT);
        g.drawImage(cornerImages[4], x + w / 2, y, AnchorConst.TOP_HCENTER);
        g.drawImage(cornerImages[5], x + w / 2, bottom + 1, AnchorConst.BOTTOM_HCENTER);
    }

    /// <summary>A box with curved corners.</summary>
    public void paintCornerBox(int x, int y, int w, int h, DrawContext g)
    {
        g.setColor(CornerLine);
        g.drawRect(x + 6, y, w - 12, h);
        g.drawRect(x, y + 6, w, h - 12);
        g.drawRect(x + 7, y + 1, w - 14, h - 2);
        g.drawRect(x + 1, y + 7, w - 2, h - 14);

        g.setColor(CornerFill);
        g.fillRect(x + 8, y + 2, w - 16, h - 3);
        g.fillRect(x + 2, y + 8, w - 3, h - 14);

        var corner = boxCornerImage;
        g.drawRegion(corner, 0, 0, 16, 16, DrawContext.TRANS_NONE, x, y, AnchorConst.TOP_LEFT);
        g.drawRegion(corner, 0, 0, 16, 16, DrawContext.TRANS_MIRROR, x + w + 1, y, AnchorConst.TOP_RIGHT);
        g.drawRegion(corner, 0, 0, 16, 16, DrawContext.TRANS_MIRROR_ROT180, x, y + h + 1, AnchorConst.BOTTOM_LEFT);
        g.drawRegion(corner, 0, 0, 16, 16, DrawContext.TRANS_ROT180, x + w + 1, y + h + 1, AnchorConst.BOTTOM_RIGHT);
    }

    public void paintTitledBox(DrawContext g, int x, int y, int w, int h, string[] lines)
    {
        paintCornerBox(x, y, w, h, g);
        int lineHeight = TextFont.mainFont.getHeight();
        int lineY = y - lineHeight + 20;
        foreach (string line in lines)
        {
            TextFont.mainFont.drawString(g, line, x + w / 2, lineY, TextFont.alignCenter);
            lineY += lineHeight;
        }
    }

    /// <summary>A box with a line of one pixel round it.</summary>
    public void paintSimpleBox(int x, int y, int w, int h, DrawContext g)
    {
        g.setColor(SimpleLine);
        g.fillRect(x, y, w, h);
        g.setColor(CornerFill);
        g.fillRect(x + 1, y + 1, w - 2, h - 2);
    }

    /// <summary>Draws nothing; called at the start of dialogs.</summary>
    public void paintHook(DrawContext g) { }

    public static void reset()
    {
        bottomBarHeight = 24;
        cornerImages = new Image?[6];
        boxCornerImage = null;
    }
}
