/*
 * Moves a monster about its home point, one step for each update in the walk state. updateWalk
 * first deals with what stops it, such as death or being rooted, then roam picks the movement by
 * moveKind. Walkers turn at the ends of the strip and may stop for the player; fliers and hoppers
 * also go up and down by vdir. A change to standing or resting hands over to updateStand or
 * updateRest, which later set STATUS_WALK again.
 */
namespace Quorvane.World;

// walking, flying and hopping about the home point
public partial class Monster
{
    void updateWalk()
    {
        hurtTimer = 0;
        if (isDead)
        {
            beThrown(-5, 8 * (lastAttacker?.dir ?? 0));
            return;
        }
        if (frozen)
            return;
        if (rooted || stayInPlace)
        {
            advanceFrame(standFrames);
            return;
        }

        var template = getTemplate()!;
        // An exception in one step is logged and goes no further, so the rest of update still
        // runs.
        try
        {
            roam(template);
        }
        catch (Exception e)
        {
            int branch = template.moveKind switch { MOVE_STILL => 2, MOVE_FLY => 4, MOVE_HOP => 5, _ => 3 };
            GameUtil.log("lineee: " + branch);
            ErrorLog.once("monster walk", e);
        }
    }

    void roam(MobTemplate template)
    {
        switch (template.moveKind)
        {
            case MOVE_STILL:
                frame = templateId == plantTemplate ? frameNow(standFrames) : 0;
                break;
            case MOVE_WALK1 or MOVE_WALK2 or MOVE_WALK3:
                walkAbout(template);
                break;
            case MOVE_FLY:
                flyAbout(template);
                break;
            case MOVE_HOP:
                hopAbout(template);
                break;
        }
    }

    void walkAbout(MobTemplate template)
    {
        bool evenTick = GameCanvas.gameTick % 2 == 0;
        // Speed 1 makes 1 pixel in two ticks and speed 2 makes 3; at any other speed odd ids go
        // one pixel faster, so 3 gives 3 or 4.
        int step = template.speed switch
        {
            1 => evenTick ? 1 : 0,
            2 => evenTick ? 2 : 1,
            var speed => speed + mobId % 2,
        };
        x += dir * step;
        if (x > xFirst + template.range)
            dir = -1;
        else if (x < xFirst - template.range)
            dir = 1;

        noticePlayer(template);
        advanceFrame(w < wideFrom ? walkFramesNarrow : walkFrames);
    }

    /// <summary>Stops and looks at a player who comes close, and steps back from one who comes too close.</summary>
    void noticePlayer(MobTemplate template)
    {
        int playerX = Char.myCharacter().cx;
        int distance = Math.Abs(x - playerX);
        // Outside its strip it doesn't stop for the player, and so keeps walking home.
        if (distance > 39 || Math.Abs(x - xFirst) >= template.range)
            return;
        dir = playerX < x ? -1 : 1;
        // A monster at 100 with the player at 110 faces right and steps back to 90.
        if (distance <= 19)
            x -= dir * 10;
        status = STATUS_STAND;
        standTimer = 20;
    }

    void flyAbout(MobTemplate template)
    {
        int step = (sbyte)(template.speed + mobId % 2);
        x += dir * step;
        if (GameCanvas.gameTick % 10 >= 3)
            y += vdir * step;
        turnAtEdge(template);
        advanceFrame(walkFrames);
    }

    void hopAbout(MobTemplate template)
    {
        int tick = GameCanvas.gameTick;
        int step = (sbyte)(template.speed + mobId % 2);
        x += dir * step;
        if (tick % 10 >= 3)
            y += vdir * (step + (tick + mobId) % 2);
        turnAtEdge(template);

        if (!TileMap.hasFlagsAt(x, y, TileMap.GROUND))
            return;
        // Ground turns it upward at once, but it settles only in the last four of every ten ticks.
        // vy goes to 0 because updateRest counts with it.
        vdir = -1;
        if (tick % 10 < 6)
            return;
        y = TileMap.snapToTile(y);
        vy = 0;
        status = STATUS_REST;
    }

    void turnAtEdge(MobTemplate template)
    {
        if (x > xFirst + template.range)
            turnTo(-1);
        else if (x < xFirst - template.range)
            turnTo(1);

        // The band reaches 24 below home and, changing with the tick, 20 to 29 above it.
        if (y > yFirst + 24)
            vdir = -1;
        else if (y < yFirst - GameCanvas.gameTick % 10 - 20)
            vdir = 1;
    }

    /// <summary>One that was pushed out of its strip flies home without resting at every step.</summary>
    void turnTo(int newDir)
    {
        if (dir == newDir)
            return;
        dir = newDir;
        status = STATUS_STAND;
        vy = 0;
        // 20 to 39 updates, during which updateStand won't let it leave.
        standTimer = GameCanvas.gameTick % 20 + 20;
    }
}
