using System.Buffers.Binary;

namespace Quorvane.Tests;

/// <summary>What the art program makes of people, monsters and effects fits together, and fits the client.</summary>
[Collection("client")]
public sealed class ServerArtTests(ClientHost host)
{
    static readonly string res = Path.Combine(AppContext.BaseDirectory, "res"), world = Path.Combine(AppContext.BaseDirectory, "world");

    static (int w, int h) logicalSize(string file)
    {
        var head = new byte[24];
        using var stream = File.OpenRead(file);
        stream.ReadExactly(head);
        return (BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(16)) / 2, BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(20)) / 2);
    }

    [Fact]
    public void everyPictureThatTheTablesNameExists()
    {
        host.start();
        host.run(() =>
        {
            foreach (string file in Directory.GetFiles(Path.Combine(world, "tables")))
                RecordStore.saveData(Path.GetFileName(file), File.ReadAllBytes(file).toSbyteArray());
            const int skills = 63;
            for (short id = 0; id < skills; id++)
                SkillRegistry.put(new Skill { skillId = id });
            GameScreen.readDart();
            GameScreen.readEffect();
            GameScreen.readArrow();
            GameScreen.readSkill();
            GameScreen.readPart();

            var named = GameScreen.parts.SelectMany(p => p.pieces!.Select(piece => (int)piece.id))
                .Concat(GameScreen.effects.SelectMany(e => e.frames.Select(f => f.imageId)))
                .Concat(GameScreen.arrows.SelectMany(a => a.imageIds))
                .Concat(GameScreen.darts.SelectMany(d => d.headImages.Concat(d.headUnderImages).SelectMany(row => row).Concat(d.trailImages).Select(id => (int)id)));
            int[] missing = [.. named.Distinct().Where(id => !File.Exists(Path.Combine(world, "x2", "icon", id + ".png")))];
            Assert.Empty(missing);
            Assert.DoesNotContain(null, GameScreen.skillAnimations);
            Assert.All([64, 30, 31, 9, 29, 32, 6, 27, 28], head => Assert.Equal(0, GameScreen.parts[head].partType));
        });
    }

    /// <summary>They meet by number: what the art lacks would be invisible there, and what it has in another order would look like something else.</summary>
    [Fact]
    public void whateverThePracticeWorldHasCanBeSeenAndWhoeverLivesThereHasWords()
    {
        string[] named =
        [
            .. Practice.Items.all.Select(item => $"x2/icon/{item.icon}.png"),
            .. Practice.Cards.all.Select(card => $"x2/icon/{card.icon}.png"),
            .. Practice.Creatures.people.Where(person => person.portrait > 0).Select(person => $"x2/icon/{person.portrait}.png"),
            .. Practice.Creatures.monsters.Select((_, kind) => $"monster/{kind}"),
            .. Practice.Maps.all.Select(map => $"maps/{map.id}"),
        ];
        Assert.DoesNotContain(named, file => !File.Exists(Path.Combine(world, file)));
        Assert.All(Practice.Creatures.monsters.Index(), monster =>
            Assert.Equal((monster.Index, monster.Item.isGreat), (monster.Index, File.Exists(Path.Combine(world, $"monster/{monster.Index}.frames")))));
        Assert.DoesNotContain(Practice.Creatures.people, person => person.id != Practice.Creatures.BeanTree && !Practice.Villagers.all.ContainsKey(person.id));
    }

    /// <summary>Sprites that are packed, with the frames that their owners play.</summary>
    [Theory]
    [InlineData(17, 1)]
    [InlineData(100, 41)]
    [InlineData(101, 41)]
    [InlineData(102, 11)]
    [InlineData(103, 17)]
    [InlineData(106, 10)]
    [InlineData(108, 12)]
    [InlineData(109, 13)]
    public void spritesHaveTheirFramesInsideTheirPicture(int id, int frames)
    {
        string folder = Path.Combine(res, "x2", "effectdata", id.ToString());
        var sprite = new EffectData { id = id };
        sprite.readDataSingle(new ByteReader(File.ReadAllBytes(Path.Combine(folder, "data")).toSbyteArray()));
        var (w, h) = logicalSize(Path.Combine(folder, "img.png"));
        Assert.False(sprite.isDamaged);
        Assert.True(sprite.frames.Length >= frames);
        Assert.All(sprite.pieces, piece => Assert.True(piece.x + piece.w <= w && piece.y + piece.h <= h));
    }

    [Fact]
    public void skillEffectsHaveTheSizesThatTheClientCuts()
    {
        for (int id = 0; id < EffectEnd.imageSizes.Length; id++)
            if (EffectEnd.imageSizes[id] is [> 0, ..] size)
                Assert.Equal((id, (size[0], size[1])), (id, ((short, short))logicalSize(Path.Combine(res, "x2", "e", $"e_{id}.png"))));
    }

    /// <summary>Banks hold whoever is in a pond; level ground stops nobody.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void pondsHaveWallsAndLevelGroundHasNone(int map)
    {
        using var server = new ServerTalk(host);
        server.says(-82, File.ReadAllBytes(Path.Combine(world, "tileflags")));
        host.run(() =>
        {
            TileMap.setGrid(TileGrid.read(new ByteReader(File.ReadAllBytes(Path.Combine(world, "maps", map.ToString())).toSbyteArray())));
            Assert.True(TileMap.loadTileFlags(1));
            bool has(int column, int row, int flags) => (TileMap.flagsAtTile(column, row) & flags) != 0;
            bool isTop(int column, int row) => has(column, row, TileMap.GROUND) && has(column, row + 1, TileMap.GROUND) && TileMap.flagsAtTile(column, row - 1) == 0;

            for (int row = 1; row < TileMap.rows - 1; row++)
                for (int column = 2; column < TileMap.columns - 2; column++)
                {
                    if (has(column, row, TileMap.WATER_SURFACE))
                        Assert.True(has(column + 1, row, TileMap.WATER_SURFACE | TileMap.WALL_RIGHTWARD) && has(column - 1, row, TileMap.WATER_SURFACE | TileMap.WALL_LEFTWARD));
                    else if (isTop(column - 1, row) && isTop(column, row) && isTop(column + 1, row))
                        Assert.False(has(column, row, TileMap.WALL_RIGHTWARD | TileMap.WALL_LEFTWARD));
                }
        });
    }
}
