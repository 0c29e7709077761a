using static Quorvane.Art.EffectTemplates;

namespace Quorvane.Art;

/// <summary>
/// How blows are struck, the table QV_skill: one animation for each of the 63 skills (three peoples, a fist, a throw and a whirl each, seven levels).
/// Of seven fist animations the client plays one by chance, more of them the higher the level.
/// </summary>
static class SkillAnimations
{
    const int Levels = 7;

    /// <param name="ground">body frame on the ground</param>
    /// <param name="effect">starts with the pose; its place lies ahead of the foot point and above it</param>
    readonly record struct Pose(int ground, int ticks, int effect = 0, int dx = 0, int dy = 0, int missile = 0, int missileDx = 0, int missileDy = 0);

    // poses of the frame table: the ground frames 13 to 16 and 19 to 21 return in the air from 26 on
    const int Spin = 9, SpinBack = 10, DrawBack = 13, Punch = 14, Elbow = 15, Lunge = 16, Shove = 19, Gather = 20, Rise = 21;

    static int inAir(int frame) => frame < DrawBack ? frame : frame < Shove ? frame + 13 : frame + 11;

    static Pose[][] blows(int swing, int uppercut, int palms) =>
    [
        [new(DrawBack, 3), new(Punch, 5, swing, 16, -14)],
        [new(Elbow, 3), new(Lunge, 5, swing, 20, -13)],
        [new(Gather, 3), new(Rise, 6, uppercut, 12, -22)],
        [new(Gather, 3), new(Shove, 5, palms, 18, -11)],
        [new(DrawBack, 2), new(Punch, 3, swing, 16, -14), new(Elbow, 2), new(Lunge, 5, swing, 20, -12)],
        [new(DrawBack, 2), new(Spin, 2, Whirl, 0, -13), new(SpinBack, 2), new(Spin, 2), new(Lunge, 5, swing, 20, -13)],
        [new(DrawBack, 2), new(Punch, 3, swing, 16, -14), new(Lunge, 3, palms, 20, -11), new(Gather, 2), new(Rise, 6, uppercut, 12, -22)],
    ];

    static Pose[] cast(int dart, int palms) => [new(Gather, 6), new(Shove, 6, palms, 20, -10, 100 + dart, 24, -10)];

    static Pose[] whirl(int storm, int swing) =>
        [new(Gather, 3), new(Spin, 2, storm, 0, -20), new(SpinBack, 2), new(Spin, 2), new(SpinBack, 2), new(Spin, 2), new(SpinBack, 2), new(Lunge, 5, swing, 20, -13)];

    static readonly (int hit, Func<int, Pose[]> level)[] skills =
    [
        (Hit, level => blows(Swing, Uppercut, Palms)[level]),
        (Hit, _ => cast(Darts.WindBall, Palms)),
        (LeafHit, level => blows(LeafSwing, LeafUppercut, LeafPalms)[level]),
        (LeafHit, _ => cast(Darts.LeafBlade, LeafPalms)),
        (HornHit, level => blows(HornSwing, HornUppercut, HornPalms)[level]),
        (HornHit, _ => cast(Darts.Ember, HornPalms)),
        (Hit, _ => whirl(WindWhirl, Swing)),
        (LeafHit, _ => whirl(LeafWhirl, LeafSwing)),
        (HornHit, _ => whirl(HornWhirl, HornSwing)),
    ];

    public static void draw(Output o) => o.world.file("tables/QV_skill", table);

    /// <summary>Count; for each skill its id, the effect on whom it hits, a kind, and the frames on the ground and in the air.</summary>
    static byte[] table()
    {
        var w = new BigEndian().int16(skills.Length * Levels);
        for (int i = 0; i < skills.Length * Levels; i++)
        {
            var (hit, level) = skills[i / Levels];
            var poses = level(i % Levels);
            w.int16(i).int16(hit).int8(0);
            foreach (bool air in new[] { false, true })
            {
                w.int8(poses.Sum(p => p.ticks));
                foreach (var pose in poses)
                    for (int tick = 0; tick < pose.ticks; tick++)
                        frame(w, pose, air, tick == 0);
            }
        }
        return w.bytes;
    }

    /// <summary>Body frame; three effects with their place; a missile with its place. What starts, starts once.</summary>
    static void frame(BigEndian w, Pose p, bool air, bool first)
    {
        w.int8(air ? inAir(p.ground) : p.ground);
        w.int16(first ? p.effect : 0).int16(p.dx).int16(p.dy);
        for (int i = 0; i < 6; i++)
            w.int16(0);
        w.int16(first ? p.missile : 0).int16(p.missileDx).int16(p.missileDy);
    }
}
