/*
 * Decodes the template blocks field by field from a ByteReader and publishes them in static tables
 * such as Npc.templates and GameScreen.classSkills. Each public method takes a version byte first,
 * then passes counted rows to the private row readers, and hands the version back to its caller.
 * The fields carry no tags, so the order of the reads is the format itself. Rows gather in locals
 * or return values before a table is assigned; skills also go into SkillRegistry, and items into
 * ItemTemplates.
 */
namespace Quorvane.Net;

/// <summary>
/// Reads the template blocks, as they come from the server and as they are stored.
/// Each replaces its tables only when it has been read whole, and returns its version.
/// </summary>
static class TemplateReader
{
    /// <summary>Names of the maps, NPCs, monsters.</summary>
    public static sbyte readMapTemplates(ByteReader r)
    {
        sbyte version = r.readByte();
        string[] mapNames = r.readTexts(r.readUnsignedByte());
        // The second argument of readEach equals the fewest bytes a row can take: here three
        // shorts, an empty text's two length bytes and one count byte, 6 + 2 + 1 = 9. Adjust it
        // when a row gains or loses a field.
        CharTemplate[] npcs = r.readEach(r.readByte(), 9, readNpc);
        MobTemplate[] monsters = r.readEach(r.readByte(), 10, readMonster);
        (TileMap.mapNames, Npc.templates, Monster.templates) = (mapNames, npcs, monsters);
        return version;
    }

    /// <summary>
    /// The id isn't in the data; it is the row's index. Initializers run in written order, so
    /// moving a line shifts every later read.
    /// </summary>
    static CharTemplate readNpc(ByteReader r, int id) => new()
    {
        id = id,
        name = r.readUTF(),
        headId = r.readShort(),
        bodyId = r.readShort(),
        legId = r.readShort(),
        texts = r.readEach(r.readByte(), 1, (row, _) => row.readTexts(row.readByte())),
    };

    /// <summary>
    /// The row count is a signed byte, so an index stays below 127 and the cast to sbyte loses
    /// nothing.
    /// </summary>
    static MobTemplate readMonster(ByteReader r, int id) => new()
    {
        id = (sbyte)id,
        moveKind = r.readByte(),
        name = r.readUTF(),
        hp = r.readInt(),
        range = r.readByte(),
        speed = r.readByte(),
        shotKind = r.readByte(),
    };

    /// <summary>Skill options, and each class with its skills.</summary>
    public static sbyte readSkillTemplates(ByteReader r)
    {
        sbyte version = r.readByte();
        IdNameEntry[] options = r.readEach(r.readByte(), 2, (entry, id) => new IdNameEntry(id, entry.readUTF()));
        CharClassSkills[] classes = r.readEach(r.readByte(), 3, readClass);
        (GameScreen.skillOptionTemplates, GameScreen.classSkills) = (options, classes);
        // Runs after the whole block is decoded, so an exception while reading leaves the registry
        // as it was.
        foreach (Skill skill in classes.SelectMany(c => c.skills).SelectMany(template => template.skills))
            SkillRegistry.put(skill);
        return version;
    }

    static CharClassSkills readClass(ByteReader r, int id) => new()
    {
        id = id,
        name = r.readUTF(),
        skills = r.readEach(r.readByte(), 13, (entry, _) => readSkillTemplate(entry, id)),
    };

    static SkillTemplate readSkillTemplate(ByteReader r, int classId)
    {
        // Created before its skills are read, because each Skill keeps a reference back to this
        // template.
        var template = new SkillTemplate
        {
            classId = classId,
            id = r.readByte(),
            name = r.readUTF(),
            maxPoint = r.readByte(),
            manaUseType = r.readByte(),
            type = r.readByte(),
            iconId = r.readShort(),
            infoText = r.readUTF(),
            description = TextFont.mainFont.splitFontArray(r.readUTF(), descriptionWidth()),
        };
        template.skills = r.readEach(r.readByte(), 28, (entry, _) => readSkill(entry, template));
        return template;
    }

    /// <summary>
    /// Descriptions are wrapped once, while loading, for the screen size of that moment. A 320x240
    /// screen gives 130, a 320x208 one gives 100.
    /// </summary>
    static int descriptionWidth() => GameCanvas.screenWidth == 128 || GameCanvas.screenHeight <= 208 ? 100 : 130;

    static Skill readSkill(ByteReader r, SkillTemplate template) => new()
    {
        template = template,
        skillId = r.readShort(),
        level = r.readByte(),
        requiredPotential = r.readLong(),
        energyCost = r.readShort(),
        cooldownMs = r.readInt(),
        param1 = r.readShort(),
        param2 = r.readShort(),
        param3 = r.readByte(),
        effectValue = r.readShort(),
        param4 = r.readShort(),
        info = r.readUTF(),
    };

    /// <summary>One of four kinds: item options, two ranges of item templates, the heads that are animated.</summary>
    public static sbyte readItemData(ByteReader r)
    {
        sbyte version = r.readByte();
        // A kind without a case changes no table, yet the version is still returned.
        switch (r.readByte())
        {
            case 0:
                GameScreen.itemOptionTemplates = r.readEach(r.readUnsignedByte(), 3, readItemOption);
                break;
            case 1:
                // Ids are row indexes from 0. A negative count becomes 0, and the old items are
                // cleared only after the new rows are decoded.
                ItemTemplate[] all = r.readEach(Math.Max(0, (int)r.readShort()), 16, readItem);
                ItemTemplates.clear();
                putItems(all);
                break;
            case 2:
                // The end is exclusive: 500 and 503 give three rows with ids 500, 501 and 502.
                // Nothing is cleared here, so the range joins the items already present.
                short first = r.readShort(), end = r.readShort();
                putItems(r.readEach(Math.Max(0, end - first), 16, (entry, i) => readItem(entry, first + i)));
                break;
            case 100:
                Char.animatedHeads = readAnimatedPartTable(r);
                break;
        }
        return version;
    }

    static ItemOptionTemplate readItemOption(ByteReader r, int id) => new() { id = id, name = r.readUTF(), type = r.readByte() };

    /// <summary>
    /// Named arguments are evaluated in written order, whatever the constructor's parameter order,
    /// so this order must match the data.
    /// </summary>
    static ItemTemplate readItem(ByteReader r, int id) => new((short)id,
        type: r.readByte(), gender: r.readByte(), name: r.readUTF(), description: r.readUTF(), level: r.readByte(),
        powerRequired: r.readInt(), iconId: r.readShort(), part: r.readShort(), stackable: r.readBoolean());

    static void putItems(ItemTemplate[] items)
    {
        foreach (ItemTemplate item in items)
            ItemTemplates.put(item);
    }

    /// <summary>Rows of heads that take turns. A table cut short keeps the rows that came; one without a count is the default.</summary>
    static int[][] readAnimatedPartTable(ByteReader r)
    {
        if (r.available() < 2)
            return [[542, 543]];
        var rows = new List<int[]>();
        try
        {
            // An empty row is dropped but still counts towards the total. A count of 0 gives an
            // empty table, not the default pair.
            for (int left = r.readShort(); left > 0; left--)
                if (r.readShorts(r.readByte()) is { Length: > 0 } row)
                    rows.Add(Array.ConvertAll(row, head => (int)head));
        }
        catch (Exception e)
        {
            // The error stops here, so readItemData still installs the rows gathered so far and
            // returns its version.
            ErrorLog.once("animated heads", e);
        }
        return [.. rows];
    }
}
