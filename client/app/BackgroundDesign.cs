using static Quorvane.App.GameCanvas;

namespace Quorvane.App;

/// <summary>One of the numbered backgrounds: its layers, where they lie, and in what order they are painted.</summary>
/// <param name="placeLayers">horizon, heights of the layers, and the places for their upper edges</param>
sealed record BackgroundDesign(int layerCount, Action<int, int[], int[]> placeLayers, Action<DrawContext> paint)
{
    static readonly int[] still = [0, 0, 0, 0, 0];
    static readonly int[] farShifts = [1, 3, 5, 7, 0];

    public int[] shifts = [1, 2, 3, 7, 8];

    /// <summary>1 for the layers that drift by themselves.</summary>
    public int[] scroll = still;
    public int[] scrollSpeed = still;

    /// <summary>Weather that belongs to it; -1 for none.</summary>
    public int effect = -1;

    public static BackgroundDesign of(int id) => id >= 0 && id < designs.Length ? designs[id] : plain;

    /// <summary>The design of all numbers without a row of their own.</summary>
    static readonly BackgroundDesign plain = new(4, rising, g =>
    {
        fillBand(g, bottom(3), 0, bgLayerY[3] + bgLayerHeight[3], GameScreen.screenW, bgLayerY[2] + bgLayerHeight[2], 6);
        paintBgLayer(g, 4, 6, top(3), bottom(3));
        paintSun(g);
        paintNearLayers(g);
    })
    { shifts = farShifts };

    // what the pictures show
    static readonly BackgroundDesign[] designs =
    [
        // 0: hill country
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 70;
            y[1] = y[0] + 20 - h[1];
            y[2] = y[1] - h[2] + 30;
            y[3] = y[1] - h[2] - h[3] + 80;
        }, g =>
        {
            paintBgLayer(g, 4, 6, top(3), bottom(3));
            paintBgLayer(g, 3, 4, -1, bottom(2));
            paintBgLayer(g, 2, 3, -1, bottom(1));
            paintBgLayer(g, 1, 2, -1, bottom(0));
        })
        { shifts = farShifts },

        // 1: bamboo
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 120;
            y[1] = horizon - h[0] - h[1] + 160;
            y[2] = horizon - h[0] - h[1] + 70;
            y[3] = horizon - h[0] - h[1] + 45;
        }, g =>
        {
            int far = bgLayerY[2] + bgLayerHeight[2];
            paintBgLayer(g, 4, 6, -1, -1);
            paintBgLayer(g, 3, 3, -1, -1);
            fillBand(g, top(2), 0, -(cameraY >> 5), GameScreen.screenW, bgLayerY[2], 5);
            fillBand(g, bottom(2), 0, far - (cameraY >> 3), GameScreen.screenW, 70, 3);
            paintBgLayer(g, 2, 2, -1, -1);
            paintBgLayer(g, 1, 1, -1, bottom(0));
        }),

        // 2: cloud peaks
        new(5, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 150;
            y[1] = horizon - h[0] - h[1] + 90;
            y[2] = horizon - h[0] - h[1] - h[2] + 50;
            y[3] = horizon - h[0] - h[1] - h[2] - h[3] + 40;
            y[4] = horizon - h[0] - h[1] - h[2] - h[3] - h[4] + 40;
        }, g =>
        {
            paintBgLayer(g, 5, 10, top(4), bottom(4));
            paintBgLayer(g, 4, 8, -1, top(2));
            paintBgLayer(g, 3, 5, -1, bottom(2));
            paintBgLayer(g, 2, 2, -1, bottom(1));
            paintBgLayer(g, 1, 1, -1, bottom(0));
        })
        { scroll = [0, 0, 1, 0, 0], scrollSpeed = [0, 0, 2, 0, 0] },

        // 3: deep forest
        new(3, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 10;
            y[1] = horizon - h[0] + 90;
            y[2] = horizon - h[0] - h[2] + 80;
        }, g =>
        {
            int camera = cameraY;
            int c = camera + GameScreen.twoThirdScreenH;
            g.translate(0, 325 - c);
            fillBand(g, specialSkyOr(top(2), true), 0, c - (camera >> 3) - 325, GameScreen.screenW, bgLayerY[2] + (camera >> 3) - c + 425, 2);
            paintBgLayer(g, 3, 2, -1, bottom(2));
            paintBgLayer(g, 2, 0, -1, -1);
            paintBgLayer(g, 1, 0, -1, bottom(0));
            toOrigin(g);
        }),

        // 4: wetland
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 130;
            y[1] = y[0] - h[1];
            y[2] = y[1] - h[2] - 20;
            y[3] = y[1] - h[2] - 80;
        }, g =>
        {
            paintBgLayer(g, 4, 7, top(3), bottom(3));
            paintBgLayer(g, 3, 3, -1, isZoomed() ? bottom(2) : top(1));
            paintBgLayer(g, 2, 2, top(1), bottom(1));
            paintBgLayer(g, 1, 1, -1, bottom(0));
        })
        { scroll = [0, 1, 0, 0, 0], scrollSpeed = [0, 1, 0, 0, 0], effect = 3 },

        // 5: seaside
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 40;
            y[1] = y[0] + 10 - h[1];
            y[2] = y[1] - h[2] + 15;
            y[3] = y[1] - h[2] - h[3] + 65;
        }, g =>
        {
            paintBgLayer(g, 4, 15, top(3), -1);
            paintSun(g);
            g.translate(100, 10);
            paintSun(g);
            g.translate(-100, -10);
            paintSun2(g);
            paintBgLayer(g, 3, 10, -1, -1);
            paintBgLayer(g, 2, 6, -1, -1);
            // the breakers come in three rows
            paintBgLayer(g, 1, 4, -1, -1);
            g.translate(0, 27);
            paintBgLayer(g, 1, 2, -1, -1);
            g.translate(0, 20);
            paintBgLayer(g, 1, 2, -1, bottom(0));
            toOrigin(g);
        }),

        // 6: the start screens
        new(5, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 100;
            y[1] = horizon - h[0] - h[1] + 70;
            y[2] = horizon - h[0] - h[1] - h[2] + 80;
            y[3] = horizon - h[0] - h[1] - h[2] - h[3] + 95;
            y[4] = horizon - h[0] - h[1] - h[2] - h[3] - h[4] + 110;
        }, g =>
        {
            paintBgLayer(g, 5, 10, top(4), bottom(4));
            paintSun(g);
            paintSun2(g);
            g.translate(60, 40);
            paintSun2(g);
            g.translate(-60, -40);
            paintBgLayer(g, 4, 7, -1, bottom(3));
            BackgroundEffect.paintSkyAll(g);
            paintBgLayer(g, 3, 4, -1, -1);
            paintBgLayer(g, 2, 3, -1, bottom(1));
            paintBgLayer(g, 1, 2, -1, bottom(0));
        })
        { scroll = [1, 0, 0, 0, 0], scrollSpeed = [2, 0, 0, 0, 0] },

        // 7: red canyon
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 20;
            y[1] = y[0] - h[1] + 15;
            y[2] = y[0] - h[1] - h[2] + 35;
            y[3] = y[0] - h[1] - h[2] + 5;
        }, g =>
        {
            paintBgLayer(g, 4, 6, top(3), bottom(3));
            paintBgLayer(g, 3, 5, -1, -1);
            paintBgLayer(g, 2, 4, -1, -1);
            paintBgLayer(g, 1, 3, -1, bottom(0));
        }),

        // 8: copper heights
        new(4, (horizon, h, y) =>
        {
            y[0] = TileMap.mapId == 103 ? horizon - 53 : horizon + 47;
            y[1] = y[0] - h[1] - 10;
            y[2] = y[1] - h[2] + 40;
            y[3] = y[1] - h[2] - h[3] + 50;
        }, g =>
        {
            paintBgLayer(g, 4, 8, top(3), bottom(3));
            paintSun(g);
            paintSun2(g);
            paintBgLayer(g, 3, 4, -1, bottom(2));
            paintBgLayer(g, 2, 2, -1, bottom(1));
            if (TileMap.mapId is not ((>= 92 and <= 96) or 51 or 52) || currentScreen is LoginScreen)
                paintBgLayer(g, 1, 1, -1, bottom(0));
        }),

        // 9: lantern town
        new(4, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 100;
            y[1] = y[0] + 22 - h[1];
            y[2] = y[1] - h[2] + 50;
            y[3] = y[2] - h[3];
        }, g =>
        {
            paintBgLayer(g, 4, 8, top(3), bottom(3));
            paintSun(g);
            paintSun2(g);
            g.translate(-80, 20);
            paintSun2(g);
            g.translate(80, -20);
            BackgroundEffect.paintSkyAll(g);
            paintBgLayer(g, 3, 5, -1, -1);
            paintBgLayer(g, 2, 3, -1, -1);
            paintBgLayer(g, 1, 2, -1, bottom(0));
        })
        { effect = 9 },

        // 10: pink evening
        new(2, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] - 45;
            y[1] = horizon - h[0] - h[1] - 55;
        }, g =>
        {
            int camera = cameraY;
            int c = camera + GameScreen.twoThirdScreenH;
            g.translate(0, 380 - c);
            fillBand(g, specialSkyOr(top(1), false), 0, c - (camera >> 2) - 380, GameScreen.screenW, bgLayerY[1] + (camera >> 2) - c + 480, 2);
            paintBgLayer(g, 2, 2, -1, bottom(1));
            paintSun(g);
            paintSun2(g);
            paintBgLayer(g, 1, 0, -1, bottom(0));
            toOrigin(g);
        }),

        // 11: glowing cave
        new(3, (horizon, h, y) =>
        {
            y[0] = horizon - h[0] + 60;
            y[1] = horizon - h[0] - h[1] + 65;
            y[2] = horizon - h[0] - h[1] - h[2] + 50;
        }, g =>
        {
            paintBgLayer(g, 3, 6, top(2), bottom(2));
            paintSun(g);
            paintBgLayer(g, 2, 3, -1, bottom(1));
            paintBgLayer(g, 1, 2, -1, bottom(0));
        })
        { shifts = [1, 2, 0, 7, 8] },

        // 12: sea of clouds
        new(3, (horizon, h, y) => (y[0], y[1], y[2]) = (horizon + 40, horizon, horizon - 40), g =>
        {
            fillCanvas(g, 0x8BCAFF);
            paintBgLayer(g, 3, 4, -1, 0xDBFFFF);
            paintBgLayer(g, 2, 3, -1, 0xDBFFFF);
            paintBgLayer(g, 1, 2, -1, 0xDBFFFF);
        })
        { scroll = [1, 1, 0, 0, 0], scrollSpeed = [2, 1, 0, 0, 0] },

        // 13: snowfield
        new(2, (horizon, h, y) => y[0] = y[1] = horizon - 80, g =>
        {
            fillCanvas(g, 0xE8F8F8);
            paintBgLayer(g, 1, 5, -1, 0xE8F8F8);
        }),

        // 14: harvest
        plain,

        // 15: ember cave
        new(2, (horizon, h, y) => (y[0], y[1]) = (horizon - 20, horizon - 100), g =>
        {
            fillCanvas(g, 0x282848);
            paintBgLayer(g, 2, 3, -1, bottom(1));
            paintBgLayer(g, 1, 2, -1, bottom(0));
        }),

        // 16: islands in the sky
        new(4, rising, g =>
        {
            paintBgLayer(g, 4, 6, top(3), bottom(3));
            paintSprites(g);
            paintNearLayers(g);
        })
        { shifts = farShifts },
    ];

    static void rising(int horizon, int[] h, int[] y)
    {
        y[0] = horizon - h[0] + 75;
        y[1] = y[0] + 50 - h[1];
        y[2] = y[1] - h[2] + 50;
        y[3] = y[1] - h[2] - h[3] + 140;
    }

    static void paintNearLayers(DrawContext g)
    {
        paintBgLayer(g, 3, 4, -1, bottom(2));
        paintBgLayer(g, 2, 3, -1, bottom(1));
        paintBgLayer(g, 1, 2, -1, bottom(0));
    }

    static int top(int layer) => bgLayerTopColor[layer];

    static int bottom(int layer) => bgLayerBottomColor[layer];
}
