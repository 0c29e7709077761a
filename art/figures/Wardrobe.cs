namespace Quorvane.Art;

/// <summary>Every suit there is. An item that is worn names the part of its body or legs.</summary>
static class Wardrobe
{
    const uint Linen = 0xEBD9B4;

    public static readonly (int body, int legs, Suit suit)[] suits =
    [
        // what a new character wears
        (2, 1, new(Cut.Wrap, SkinA, Indigo, Paper, Saffron, Linen, 0xB07A56, 0x96563C)),
        (13, 12, new(Cut.Leafy, SkinB, Plum, 0xF6C95A, 0x57A85A, 0xC9DDA6, 0x57A85A, 0x3F8A62)),
        (8, 7, new(Cut.Fleece, SkinA, Rust, 0xE9DCC4, 0x3F9AA0, 0x5F5570, 0xB3A79C, 0x7D5A58)),
        // two better suits for each people
        (65, 66, new(Cut.Wrap, SkinA, Vermilion, Paper, Indigo, Linen, 0x5A5F8C, 0x5E3642, Finery.Shoulders)),
        (67, 68, new(Cut.Wrap, SkinA, 0x2E5C6E, Sun, Vermilion, 0x4A4468, Sun, 0x5E3642, Finery.Scarf)),
        (69, 70, new(Cut.Leafy, SkinB, Teal, 0xF6C95A, Plum, 0xF0E3C0, Plum, 0x3F8A62, Finery.Shoulders)),
        (71, 72, new(Cut.Leafy, SkinB, 0xC9487A, Sun, 0x2F8F7C, 0x5B4A7E, Sun, 0x3A2350, Finery.Scarf)),
        (73, 74, new(Cut.Fleece, SkinA, 0x3F8F98, 0xE9DCC4, Rust, 0x5F5570, 0xB3A79C, 0x7D5A58, Finery.Shoulders)),
        (75, 76, new(Cut.Fleece, SkinA, 0x6A4A86, 0xFFF1D2, Sun, 0x3D4466, Sun, 0x6B4038, Finery.Scarf)),
        // what is below: the client's own choice for a character without clothes
        (57, 58, new(Cut.Wrap, SkinA, 0xE4D3AE, 0xCDB58C, 0xB07A56, 0xD8C49C, SkinA, 0x96563C)),
        (59, 60, new(Cut.Leafy, SkinB, 0x8DBB7A, 0xD9DDA0, 0x6FA368, 0xC9DDA6, SkinB, 0x3F8A62)),
    ];
}
