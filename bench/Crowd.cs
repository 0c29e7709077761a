/*
 * Fills the map in view with a fixed load and keeps it moving while frames are measured. arrive
 * runs once, after the hero stands on the map, because it copies his looks and reads the camera;
 * keepBusy then runs between the frames. Both work in the stretch from left to right, which
 * follows the camera.
 */
namespace Quorvane.Bench;

/// <summary>40 characters who run and strike, 60 monsters, 60 items and 80 running effects, all in sight, in falling leaves.</summary>
static class Crowd
{
    const int Characters = 40, Monsters = 60, Items = 60, Effects = 80;
    const int Top = 100, Bottom = 300, TileSize = 24, Leaves = 1;

    static int left => GameScreen.camX + 20;
    static int right => GameScreen.camX + GameScreen.screenW - 20;

    public static void arrive()
    {
        var me = Char.myCharacter();
        // Monsters come first, since each character below takes the monster of the same index as
        // its focus; Characters must not exceed Monsters.
        for (int i = 0; i < Monsters; i++)
            GameScreen.monstersOnMap.addElement(new Monster(100 + i, false, false, false, false, false, 1 + i % 6, 0, 100, 1, 100, (short)place(i, Monsters), (short)groundAt(place(i, Monsters)), Monster.STATUS_WALK, 0));
        for (int i = 0; i < Characters; i++)
        {
            int x = place(i, Characters);
            GameScreen.charsOnMap.addElement(new Char
            {
                charId = 1000 + i, name = "Guest " + i, labelVisible = true, head = me.head, body = me.body, leg = me.leg, hp = 100, hpMax = 100,
                cx = x, cy = groundAt(x), statusMe = Char.StateStand, mobFocus = GameScreen.monstersOnMap.elementAt(i),
            });
        }
        for (int i = 0; i < Items; i++)
            GameScreen.itemsOnMap.addElement(ItemMap.placed(0, i, (short)(i % 12), place(i, Items), groundAt(place(i, Items)), 0));
        BackgroundEffect.addEffect(Leaves);
    }

    /// <summary>
    /// Spreads count things evenly: over a span of 600 with 60 things, index 59 lands at left +
    /// 590, one gap short of right.
    /// </summary>
    static int place(int index, int count) => left + index * (right - left) / count;

    /// <summary>
    /// Steps down from the top of the map a tile at a time, so x must have ground somewhere below
    /// it.
    /// </summary>
    static int groundAt(int x)
    {
        int y = 0;
        while (!TileMap.hasFlagsAt(x, y, TileMap.GROUND))
            y += TileSize;
        return y;
    }

    /// <summary>Whoever has come to rest runs or strikes again; effects that have ended begin anew.</summary>
    public static void keepBusy()
    {
        // The shortfall is taken once, before the loop, so a call creates that many effects at
        // most.
        for (int missing = Effects - OverlayEffect.mainEffects.size(); missing > 0; missing--)
            EffectInstance.create(GameUtil.randomRange(1, GameScreen.effects.Length), GameUtil.randomRange(left, right), GameUtil.randomRange(Top, Bottom), 3);

        var characters = GameScreen.charsOnMap;
        for (int i = 0; i < characters.size(); i++)
        {
            // who has arrived somewhere rests in the state of followers
            if (characters.elementAt(i) is not { charId: >= 1000, skillPaint: null, statusMe: Char.StateStand or Char.StateFollow } c
                || c.movePoints.size() > 0)
                continue;
            // About half of the idle guests strike with one of the first three skills; the others
            // run to a random spot on the ground.
            if (GameUtil.random(2) == 0)
                c.setSkillPaint(GameScreen.skillAnimations[GameUtil.random(3)]!, 0);
            else
            {
                int x = GameUtil.randomRange(left, right);
                c.moveTo(x, groundAt(x), 0);
            }
        }
    }
}
