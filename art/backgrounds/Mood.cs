namespace Quorvane.Art;

/// <summary>One time and place in a few paper colours: contrast falls with distance, warm in front, pale and cool behind.</summary>
/// <param name="sky">five bands, top to horizon</param>
/// <param name="rock">far rocks, near rocks, their upper edge</param>
/// <param name="hill">hills and the line along their terraces</param>
/// <param name="near">the dark hem in front, marks in it, its edge</param>
/// <param name="cloud">clouds and the curl in them</param>
public sealed record Mood(uint[] sky, (uint far, uint near, uint edge) rock, uint mist, (uint main, uint line) hill, (uint main, uint edge) field,
    (uint main, uint mark, uint edge) near, (uint main, uint mark) cloud, uint roof, bool night = false)
{
    public static readonly Mood
        HillCountry = new([0x74CFE4, 0x93DBE5, 0xB6E6E2, 0xD8F0DA, 0xF5F4D4], (0xA9D9D9, 0x8CCBD0, 0xE3F4E5), 0xBFE4CF,
            (0x7FC391, 0xD2EBAE), (0x68B184, 0xC5E5A4), (0x4FA07C, 0x3F8D72, 0xA3D793), (0xFFFDF2, 0xBFE6E6), 0xD98C66),
        Wetland = new([0x8CD3CF, 0xA6DFD0, 0xC4EAD4, 0xE3F2DA, 0xFBEFE0], (0xB4DCCB, 0x94CDBF, 0xEDF6DF), 0xCDEACD,
            (0x83C8AC, 0xF6D0D6), (0x6AB3A2, 0xF3BCC8), (0x4A9A92, 0x3B8584, 0xEFA3B8), (0xFFFBF0, 0xC6E6DA), 0xB97FA8),
        CopperHeights = new([0xE99C83, 0xF0B08A, 0xF6C698, 0xFADCB0, 0xFDEFCC], (0xE0B0A0, 0xCC958D, 0xFCE6C6), 0xF0CBA6,
            (0xCB8868, 0xF7CB98), (0xB57360, 0xEDB584), (0x8C5759, 0x79484F, 0xDE9E72), (0xFFF6E2, 0xF4C9A4), 0x7F5A78),
        LanternDusk = new([0x3B4178, 0x57528D, 0x7F669C, 0xB481A0, 0xEBAC9C], (0x7A6B9C, 0x635C90, 0xC3A3C2), 0x927CA8,
            (0x4F5A88, 0x9FA0CA), (0x434D7A, 0x8A92C0), (0x303B64, 0x273156, 0x6E86B2), (0x9C88B4, 0x7F6FA2), 0xF2B266, true),
        GlowCave = new([0x2B2542, 0x332C4D, 0x3D3559, 0x484066, 0x554C73], (0x4D446C, 0x40385C, 0x8373A6), 0x5A5180,
            (0x3B5570, 0x66B8AE), (0x344A62, 0x5CA6A2), (0x2A2339, 0x211B2E, 0x4C8C8E), (0x5D5480, 0x4A426A), 0x55C0B0, true);
}
