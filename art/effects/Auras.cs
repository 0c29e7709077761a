using static Quorvane.Art.Sparks;

namespace Quorvane.Art;

/// <summary>Light and wind round somebody who stands still: behind the figure (0) and in front of it (1), with the feet on the lower edge.</summary>
static class Auras
{
    const int Frames = 6, Width = 60, Height = 64;

    static readonly Glow[] auras = [Glow.Wind, Glow.Leaf, Glow.Ember, Glow.Sun];

    public static void draw(Output o)
    {
        for (int i = 0; i < auras.Length; i++)
        {
            var k = auras[i];
            NamedPictures.add(o.world, $"aura_{i}_0", Width, Height, Frames, (g, frame) => behind(g, frame, k));
            NamedPictures.add(o.world, $"aura_{i}_1", Width, 24, Frames, (g, frame) => ring(g, (30, 13), frame, k, isFar: false));
        }
        // a full suit of one kind: petals, or sparks of the forge
        suit(0, Glow.Plum, true);
        suit(1, Glow.Fire, false);
        void suit(int id, Glow k, bool petals)
        {
            NamedPictures.add(o.world, $"set_eff_{id}_0", Width, Height, Frames, (g, frame) => swarm(g, frame, k, petals, false));
            NamedPictures.add(o.world, $"set_eff_{id}_1", Width, Height, Frames, (g, frame) => swarm(g, frame, k, petals, true));
        }
    }

    static void behind(Canvas g, int frame, Glow k)
    {
        halo(g, (30, 40), 25, 27, k.middle, 46);
        for (int n = 0; n < 5; n++)
        {
            // strands rise and begin anew below
            float t = (frame / (float)Frames + n * .2f) % 1, x = 30 + (n - 2) * 10.6f, y = 60 - t * 46, w = 2.4f * MathF.Sin(t * MathF.PI);
            if (w < .3f)
                continue;
            g.fill(leaf((x, y + 9), (x + (n - 2) * 1.4f, y - 9), w + .8f, n - 2), k.edge, 200);
            g.fill(leaf((x, y + 6), (x + (n - 2) * 1.2f, y - 6), w * .6f, (n - 2) * .6f), k.core, 230);
        }
        ring(g, (30, 55), frame, k, isFar: true);
    }

    /// <summary>Half of a ring of wind on the ground: the far half lies behind the feet.</summary>
    static void ring(Canvas g, Point c, int frame, Glow k, bool isFar) => g.clip(0, isFar ? 0 : c.y, Width, isFar ? c.y : Height, () =>
    {
        for (int n = 0; n < 3; n++)
        {
            float a = frame * 20 + n * 120;
            g.fill(swoosh(c, 26, a, a + 104, 6, .7f, .26f), k.edge, 220);
            g.fill(swoosh(c, 25, a + 18, a + 96, 3, .7f, .26f), k.core);
        }
    });

    static void swarm(Canvas g, int frame, Glow k, bool petals, bool front)
    {
        for (int n = 0; n < 8; n++)
        {
            float a = (n * 45 + frame * 7.5f) * MathF.PI / 180;
            if (MathF.Sin(a) > 0 != front)
                continue;
            Point p = (30 + MathF.Cos(a) * 24, 42 + MathF.Sin(a) * 7 - (n * 17 + frame * 2) % 26 + 6);
            if (petals)
                blade(g, p, 3, n * 60 + frame * 12, k);
            else
                twinkle(g, p, 2.4f + (n + frame) % 3 * .7f, k.core);
        }
    }
}
