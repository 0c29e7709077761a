namespace Quorvane.Graphics;

// Fonts at zoom level 1: glyphs cut from a sheet.
public partial class TextFont
{
    const string Digits = " 0123456789+-";
    const string AllLetters = " 0123456789+-*='_?.,<>/[]{}!@#$%^&*():"
        + "aáàảãạâấầẩẫậăắằẳẵặbcdđeéèẻẽẹêếềểễệfghiíìỉĩịjklmnoóòỏõọôốồổỗộơớờởỡợpqrstuúùủũụưứừửữựvxyýỳỷỹỵzw"
        + "AÁÀẢÃẠĂẰẮẲẴẶÂẤẦẨẪẬBCDĐEÉÈẺẼẸÊẾỀỂỄỆFGHIÍÌỈĨỊJKLMNOÓÒỎÕỌÔỐỒỔỖỘƠỚỜỞỠỢPQRSTUÚÙỦŨỤƯỨỪỬỮỰVXYÝỲỶỸỴZW";

    /// <summary>Letters have no shadow: less to draw on a slow machine.</summary>
    public static bool isPlain;

    readonly string charset = "";
    readonly string imagePath = "";
    readonly int spacing;
    readonly List<(int x, int y, int w, int h)> glyphPlaces = [];
    Image? image;
    int height;

    /// <summary>A sheet with the places of its glyphs, in the order of the character set.</summary>
    public TextFont(string charset, string imagePath, string metricsPath, int spacing)
    {
        (this.charset, this.imagePath, this.spacing) = (charset, imagePath, spacing);
        loadImage();
        readPlaces(metricsPath);
    }

    public void loadImage()
    {
        if (usesSheets)
            image = PackedImage.load(imagePath);
    }

    /// <summary>What was read before a failure stays in use.</summary>
    void readPlaces(string metricsPath)
    {
        try
        {
            var stream = ResourceLoader.openStream(metricsPath);
            if (stream == null)
                return;
            int count = stream.readShort();
            for (int i = 0; i < count; i++)
            {
                glyphPlaces.Add((stream.readShort(), stream.readShort(), stream.readShort(), stream.readShort()));
                height = glyphPlaces[i].h;
            }
            stream.close();
        }
        catch (Exception e)
        {
            ErrorLog.once("font " + metricsPath, e);
        }
    }

    /// <summary>Characters outside the set count as the first one, a space.</summary>
    (int x, int y, int w, int h) placeOf(char character)
    {
        int index = Math.Max(charset.IndexOf(character), 0);
        return index < glyphPlaces.Count ? glyphPlaces[index] : default;
    }

    int sheetAdvance(char character) => glyphPlaces.Count == 0 ? 0 : placeOf(character).w + spacing;

    int sheetWidth(string text)
    {
        int width = 0;
        foreach (char character in text)
            width += sheetAdvance(character);
        return width;
    }

    void drawSheetString(DrawContext g, string text, int x, int y, int align, TextFont? shadow)
    {
        if (image == null || glyphPlaces.Count == 0)
            return;
        if (align != alignLeft)
            x -= align == alignRight ? sheetWidth(text) : sheetWidth(text) >> 1;

        foreach (char character in text)
        {
            var place = placeOf(character);
            // a tall sheet may be folded: its lower half stands to the right
            if (place.y + place.h > image.height)
                (place.x, place.y) = (image.width / 2, place.y - image.height);
            if (shadow != null && !isPlain)
            {
                drawGlyph(g, shadow.image, place, x + 1, y);
                drawGlyph(g, shadow.image, place, x, y + 1);
            }
            drawGlyph(g, image, place, x, y);
            x += place.w + spacing;
        }
    }

    static void drawGlyph(DrawContext g, Image? sheet, (int x, int y, int w, int h) place, int x, int y) =>
        g.drawRegion(sheet, place.x, place.y, place.w, place.h, DrawContext.TRANS_NONE, x, y, AnchorConst.TOP_LEFT);
}
