namespace Quorvane.Tests;

/// <summary>A map drawn as text, and who is on it; after ClientHost.start, on the client's thread.</summary>
public static class SmallWorld
{
    /// <summary>
    /// One text for each row of cells, its last sign repeated up to the width: '.' air, '=' ground, '#' ground with walls,
    /// '^' ceiling, 's' slow ground. The own character stands at the left, two cells up.
    /// </summary>
    public static Char map(int width, params string[] rows)
    {
        GameScreen.clearMapObjects();
        TileMap.setGrid(new TileGrid(width, rows.Length, new int[width * rows.Length]));
        for (int i = 0; i < TileMap.tileFlags.Length; i++)
        {
            string row = rows[i / width];
            TileMap.tileFlags[i] = flagsOf(row[Math.Min(i % width, row.Length - 1)]);
            TileMap.tileIds[i] = TileMap.tileFlags[i] == 0 ? 0 : 1;
        }
        (GameScreen.camX, GameScreen.camY) = (0, 0);
        (GameScreen.screenW, GameScreen.screenH) = (GameCanvas.screenWidth, GameCanvas.screenHeight);

        var me = Char.myCharacter();
        (me.charId, me.cx, me.cy, me.hp, me.hpMax, me.mp, me.mpMax) = (1, 48, 48, 1000, 1000, 100, 100);
        (me.mobFocus, me.charFocus, me.npcFocus, me.itemFocus) = (null, null, null, null);
        return me;
    }

    static int flagsOf(char sign) => sign switch
    {
        '=' => TileMap.GROUND,
        '#' => TileMap.GROUND | TileMap.WALL_LEFTWARD | TileMap.WALL_RIGHTWARD,
        '^' => TileMap.CEILING,
        's' => TileMap.GROUND | TileMap.WATER_SURFACE,
        _ => 0,
    };

    public static Char character(int id, int x, int y)
    {
        var c = new Char { charId = id, cx = x, cy = y, hp = 1000, hpMax = 1000, statusMe = Char.StateStand };
        GameScreen.charsOnMap.addElement(c);
        return c;
    }

    public static void run(Char c, int steps = 1)
    {
        for (int i = 0; i < steps; i++)
        {
            GameCanvas.gameTick++;
            c.update();
        }
    }

    /// <summary>A plain monster that stands at its home point; its kind strolls 60 pixels to each side.</summary>
    public static Monster monster(int x, int y, int moveKind = Monster.MOVE_WALK1, int speed = 2, int template = 1, int size = 30)
    {
        kind(template, moveKind, speed, size);
        int index = GameScreen.monstersOnMap.size();
        var mob = new Monster(index, false, false, false, false, false, template, 0, 100, 1, 100, (short)x, (short)y, Monster.STATUS_WALK, 0)
        {
            w = size, h = size,
        };
        GameScreen.monstersOnMap.addElement(mob);
        return mob;
    }

    public static MobTemplate kind(int id, int moveKind, int speed, int size)
    {
        var templates = Monster.templates;
        if (templates.Length <= id)
            Array.Resize(ref templates, id + 1);
        for (int i = 0; i <= id; i++)
            templates[i] ??= new MobTemplate { id = (sbyte)i };
        Monster.templates = templates;
        var kind = templates[id];
        (kind.name, kind.moveKind, kind.speed, kind.range, kind.hp) = ("mob " + id, (sbyte)moveKind, (sbyte)speed, 60, 100);
        kind.sprite ??= new EffectData { width = size, height = size };
        return kind;
    }
}
