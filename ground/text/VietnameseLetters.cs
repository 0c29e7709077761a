namespace Quorvane.Text;

/// <summary>Many Vietnamese keyboards type a letter and then its tone as a sign of its own. Fonts, limits and servers count on one character.</summary>
public static class VietnameseLetters
{
    const string toneless = "aăâeêioôơuưyAĂÂEÊIOÔƠUƯY";

    /// <summary>By the combining sign of the tone, in the order of the toneless letters.</summary>
    static readonly Dictionary<int, string> toned = new()
    {
        [0x300] = "àằầèềìòồờùừỳÀẰẦÈỀÌÒỒỜÙỪỲ",
        [0x301] = "áắấéếíóốớúứýÁẮẤÉẾÍÓỐỚÚỨÝ",
        [0x303] = "ãẵẫẽễĩõỗỡũữỹÃẴẪẼỄĨÕỖỠŨỮỸ",
        [0x309] = "ảẳẩẻểỉỏổởủửỷẢẲẨẺỂỈỎỔỞỦỬỶ",
        [0x323] = "ạặậẹệịọộợụựỵẠẶẬẸỆỊỌỘỢỤỰỴ",
    };

    /// <summary>The letter with its tone; null when the sign is no tone or the letter takes none.</summary>
    public static char? compose(char letter, int sign) =>
        toned.TryGetValue(sign, out string? letters) && toneless.IndexOf(letter) is var i and >= 0 ? letters[i] : null;
}
