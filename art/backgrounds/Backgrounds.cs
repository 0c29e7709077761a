using static Quorvane.Art.Mood;
using static Quorvane.Art.Places;
using static Quorvane.Art.Scenery;

namespace Quorvane.Art;

/// <summary>The backgrounds behind maps and start screens: every design is a mood and a stack of layers.</summary>
public static class Backgrounds
{
    /// <param name="layers">nearest first, as the client numbers them; it places each by its own and its neighbours' heights</param>
    sealed record Design(int id, Mood mood, params (int height, Action<Strip> draw)[] layers)
    {
        /// <summary>Band of the sky that meets the clear upper rows: the client fills with the colour of a layer's outermost rows, also where they are clear.</summary>
        public int clearBand = 4;
    }

    static readonly Design[] designs =
    [
        new(0, HillCountry, (90, s => fieldsAndGroves(s, 56)), (80, terraces), (70, rocks), (130, kiteSky)),
        new(1, BambooMorning, (60, bamboo), (160, on(110, m => m.mist, terraces)), (175, s => rocks(s, .9f, 44)), (170, highSky)) { clearBand = 1 },
        new(2, CloudPeaks, (68, s => groves(s, .85f)), (60, terraces), (50, cloudBank), (100, peakSky), (40, s => skyBands(s, 0, 1))),
        new(3, DeepForest, (150, trunks), (70, hazy(.5f, groves)), (70, s => woods(s, s.mood.hill.main, s.mood.mist))),
        new(4, Wetland, (70, reeds), (64, lotusPond), (80, rocks), (130, sky)),
        new(5, Seaside, (40, on(9, m => mix(m.field.main, m.near.main, .5f), breakers)), (56, on(13, m => m.mist, sea)), (60, farHills), (118, kiteSky)),
        new(6, HillCountry, (78, s => fieldsAndGroves(s, 74)), (62, on(8, m => m.mist, terraces)), (64, s => rocks(s, .72f, 14)), (38, farHills), (58, kiteSky)),
        new(7, RedCanyon, (70, on(6, m => m.field.main, scrub)), (64, on(16, m => mix(m.field.main, m.mist, .45f), s => mesas(s, 0))), (60, s => mesas(s, .45f)), (90, birdSky)),
        new(8, CopperHeights, (60, scrub), (90, on(60, m => m.mist, terraces)), (70, hornRocks), (127, birdSky)),
        new(9, LanternDusk, (70, on(18, m => m.field.main, groves)), (80, on(38, m => m.mist, town)), (90, pagodas), (132, sky)),
        new(10, PinkEvening, (90, on(70, m => m.mist, terraces)), (110, s => rocks(s, 1, 30))),
        new(11, GlowCave, (70, boulders), (80, glowGarden), (110, caveWall)),
        new(12, CloudSea, (60, cloudBank), (60, s => cloudBank(s, 13, 60)), (100, islandClouds)),
        new(13, Snowfield, (120, snowHills)),
        new(14, Harvest, (90, s => woods(s, s.mood.accent, s.mood.near.main)), (100, terraces), (110, s => rocks(s, 1.2f, 18)), (165, birdSky)),
        new(15, EmberCave, (100, boulders), (110, emberSpires)),
        new(16, SkyIsles, (80, s => woods(s, s.mood.accent, s.mood.near.main)), (90, cloudBank), (100, peaks), (165, sky)),
    ];

    /// <summary>The same places in another light. They belong to a server's own maps and are downloaded, not packed.</summary>
    static readonly (int id, int variant, Mood mood)[] variants = [(0, 1, Harvest)];

    /// <summary>A layer that is solid from a row down, where the client would leave a gap below its farther neighbour.</summary>
    static Action<Strip> on(int row, Func<Mood, uint> ground, Action<Strip> paint) => s =>
    {
        s.floor(row, ground(s.mood));
        paint(s);
    };

    static Action<Strip> hazy(float part, Action<Strip> paint) => s => paint(s.hazy(part));

    public static void draw(Output o)
    {
        foreach (var d in designs)
            for (int i = 0; i < d.layers.Length; i++)
            {
                var (height, paint) = d.layers[i];
                o.res.picture($"bg/b{d.id}{i}", Strip.PictureWidth, height, g => paint(new Strip(g, d.mood, height)), d.mood.sky[d.clearBand]);
                foreach (var (_, variant, mood) in variants.Where(v => v.id == d.id))
                    o.world.picture($"download/b{d.id}{i}-{variant}", Strip.PictureWidth, height, g => paint(new Strip(g, mood, height)), mood.sky[d.clearBand]);
            }
        drawLake(o.res);
        o.res.picture("bg/low", Strip.PictureWidth, 70, g => terraces(new Strip(g, Plain, 70)), Plain.mist);
        Suns.draw(o.res);
    }

    /// <summary>What a boat under water passes.</summary>
    static void drawLake(OutputFolder res)
    {
        foreach (var (name, height, paint) in new (string, int, Action<Strip>)[] { ("near", 100, reeds), ("far", 110, s => rocks(s, 1.3f, 16)), ("water", 150, skyBands) })
            res.picture("bg/lake-" + name, Strip.PictureWidth, height, g => paint(new Strip(g, Underwater, height)));
    }
}
