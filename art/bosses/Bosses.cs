namespace Quorvane.Art;

/// <summary>
/// The great ones: everyday things as well, but larger and with more layers. Each plays fixed frames of its sprite,
/// so every frame number that the client knows stands for one of the drawn poses.
/// </summary>
static class Bosses
{
    public static void draw(Output o)
    {
        whole(o.res, 108, 72, GreatDrum.poses.Length, i => GreatDrum.draw(GreatDrum.poses[i]));
        whole(o.res, 109, 80, IronKettle.poses.Length, i => IronKettle.draw(IronKettle.poses[i]));
        foreach (var (id, low) in new[] { (101, false), (100, true) })
            AnimatedEffects.pack(o.res, id, () => new(90, [.. StormLion.poses.Select<StormLion.Pose, Action<Canvas>>(pose => g => g.draw(StormLion.draw(pose, low)))],
                [.. StormLion.frames.Select(pose => new[] { new Placed(pose) })], [0]));
        KiteMaster.draw(o.res);
        WindDragon.draw(o.res);
    }

    /// <summary>One drawing for each frame.</summary>
    static void whole(OutputFolder res, int id, int reach, int count, Func<int, Drawing> draw) =>
        AnimatedEffects.pack(res, id, () => new(reach, [.. Enumerable.Range(0, count).Select<int, Action<Canvas>>(i => g => g.draw(draw(i)))], [0]));
}
