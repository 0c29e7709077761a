namespace Quorvane.Art;

/// <summary>What covers the ground of a tile set.</summary>
public enum Cover { Grass, Snow, Slabs }

/// <summary>One kind of ground. All sets hold the same tiles under the same ids, so any map can wear any of them.</summary>
/// <param name="soil">base and the darker dots and stones in it</param>
/// <param name="deep">the same, two rows further down</param>
/// <param name="pole">upper and lower poles of the walks, and the cord that ties them</param>
public sealed record TileSet(int id, (uint main, uint dark) soil, (uint main, uint dark) deep, uint top, Cover cover, (uint upper, uint lower, uint cord) pole)
{
    public static readonly TileSet[] all =
    [
        new(1, (Clay, 0xA9633F), (Umber, 0x774238), Leaf, Cover.Grass, (Bamboo, 0xB9803F, 0xD8573F)),
        // lotus wetland: dark silt, cool grass
        new(2, (0x8F7A68, 0x766356), (0x5E5A62, 0x4E4A55), 0x4FB08A, Cover.Grass, (0xC9B184, 0x9A7F5E, 0xD9568A)),
        // copper heights: red earth, dry grass
        new(3, (0xB9694C, 0x9D533F), (0x7F4244, 0x6D373C), 0xE0A84A, Cover.Grass, (0xCF9A6A, 0x9C6447, 0x3F8F98)),
        // glow cave: violet stone under shining moss
        new(4, (0x6A5A86, 0x574A72), (0x473C60, 0x3B3152), 0x4DB5A4, Cover.Grass, (0xB3A2C4, 0x7C6B98, Saffron)),
        // the wetland's sandy shore
        new(5, (0xD9B27C, 0xC09562), (0xA87A56, 0x92674A), 0x6CB98E, Cover.Grass, (0xDCC090, 0xA88A5E, 0x2F8FB0)),
        // forest: moss over black earth
        new(6, (0x87644E, 0x6F5040), (0x55424A, 0x47363F), Moss, Cover.Grass, (0xB58A5A, 0x7F5C40, 0x7DBE4B)),
        new(7, (0xC98A5C, 0xB0704A), (0x9A5648, 0x86483F), 0xE9B77E, Cover.Slabs, (0xD8A066, 0xA26A46, 0x4FA08E)),
        new(8, (0x8FA9BC, 0x7892A8), (0x5F7792, 0x506680), 0xEAF6FA, Cover.Snow, (0xB98F6C, 0x84624C, 0xE4573D)),
        new(9, (0xA8604E, 0x8E4D42), (0x6E3F48, 0x5E343E), 0xC9824A, Cover.Grass, (0xC08A62, 0x8C5A44, 0xFFD25A)),
        // paved lanes of the town
        new(10, (0x8C86A0, 0x756F8A), (0x5D5776, 0x4E4966), 0xC9BFCB, Cover.Slabs, (0xA8764E, 0x774E3C, 0xE4573D)),
        // ember cave
        new(11, (0x5F3B52, 0x4C2E44), (0x3E2640, 0x331E35), 0xD9704E, Cover.Slabs, (0x8A5A5A, 0x5E3C48, 0xFFB04E)),
    ];
}
