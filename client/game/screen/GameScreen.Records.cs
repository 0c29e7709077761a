namespace Quorvane.Game;

/// <summary>The tables that the server sent once and the record store keeps. What a damaged record holds before the damage is used.</summary>
public sealed partial class GameScreen
{
    /// <summary>Stands for the last entry of the skill table.</summary>
    const int LastSkillId = 1111;
    const int DefaultHitEffect = 80;
    const int DartSpeedUnit = 256;

    /// <summary>Reads all; false when one of them must come anew.</summary>
    public static bool readTables() => readDart() & readArrow() & readEffect() & readPart() & readSkill() & IconImageStore.readAtlasTable();

    public static bool readArrow() => readRecord("QV_arrow", null, input =>
    {
        arrows = new ProjectileKind[input.readShort()];
        for (int i = 0; i < arrows.Length; i++)
        {
            ProjectileKind arrow = arrows[i] = new ProjectileKind();
            arrow.id = input.readShort();
            for (int j = 0; j < 3; j++)
                arrow.imageIds[j] = input.readShort();
        }
    });

    public static bool readDart() => readRecord("QV_dart", "Loi ham ReadDart: ", input =>
    {
        darts = new ShortTableRecord[input.readShort()];
        for (int i = 0; i < darts.Length; i++)
        {
            ShortTableRecord dart = darts[i] = new ShortTableRecord();
            dart.id = input.readShort();
            dart.stepsPerUpdate = input.readShort();
            dart.speed = input.readShort() * DartSpeedUnit;
            dart.sparkChance = input.readShort();
            dart.trailImages = readShorts(input);
            dart.trailUnderImages = readShorts(input);
            dart.sparkImagesEven = readShorts(input);
            dart.sparkImagesOdd = readShorts(input);
            dart.headImages = readShortRows(input);
            dart.headUnderImages = readShortRows(input);
        }
    });

    public static bool readEffect() => readRecord("QV_effect", null, input =>
    {
        effects = new EffectTemplate[input.readShort()];
        for (int i = 0; i < effects.Length; i++)
        {
            EffectTemplate effect = effects[i] = new EffectTemplate();
            effect.id = input.readShort();
            var frames = new EffectTemplateFrame[input.readByte()];
            for (int j = 0; j < frames.Length; j++)
                frames[j] = new EffectTemplateFrame { imageId = input.readShort(), dx = input.readByte(), dy = input.readByte() };
            effect.frames = frames;
        }
    });

    public static bool readPart() => readRecord("QV_part", "LOI TAI readPart ", input =>
    {
        parts = new PartTemplate[input.readShort()];
        for (int i = 0; i < parts.Length; i++)
        {
            PartTemplate part = parts[i] = new PartTemplate(input.readByte());
            PartPiece[] pieces = part.pieces ?? throw new InvalidDataException("no part is of type " + part.partType);
            for (int j = 0; j < pieces.Length; j++)
                pieces[j] = new PartPiece { id = input.readShort(), dx = input.readByte(), dy = input.readByte() };
        }
    });

    /// <summary>The table has a place for every known skill, so the skills must have been read before.</summary>
    public static bool readSkill() => readRecord("QV_skill", "Loi ham readSkill: ", input =>
    {
        int count = input.readShort();
        bool fits = true;
        skillAnimations = new SkillAnimation?[SkillRegistry.size()];
        for (int i = 0; i < count; i++)
        {
            int id = input.readShort();
            DebugLog.log("skill id= " + id);
            if (id == LastSkillId)
                id = count - 1;

            SkillAnimation animation = new() { id = id };
            // what follows an unknown skill is read, too, but only to see that it is whole
            fits = fits && (uint)id < skillAnimations.Length;
            if (fits)
                skillAnimations[id] = animation;
            int hitEffect = input.readShort();
            animation.baseValue = hitEffect > 0 ? hitEffect : DefaultHitEffect;
            animation.kindByte = input.readByte();
            animation.frames = readCharFrames(input);
            animation.altFrames = readCharFrames(input);
        }
    });

    /// <summary>False when the record is missing or damaged.</summary>
    static bool readRecord(string name, string? failure, Action<DataInput> read)
    {
        try
        {
            read(new DataInput(CheckedRecord.load(name) ?? throw new FileNotFoundException("no record " + name)));
            return true;
        }
        catch (Exception e)
        {
            if (failure != null)
                DebugLog.logError(failure + e.Message);
            return false;
        }
    }

    static short[] readShorts(DataInput input)
    {
        var values = new short[input.readShort()];
        for (int i = 0; i < values.Length; i++)
            values[i] = input.readShort();
        return values;
    }

    static short[][] readShortRows(DataInput input)
    {
        var rows = new short[input.readShort()][];
        for (int i = 0; i < rows.Length; i++)
            rows[i] = readShorts(input);
        return rows;
    }

    static CharFrame[] readCharFrames(DataInput input)
    {
        var frames = new CharFrame[input.readByte()];
        for (int i = 0; i < frames.Length; i++)
        {
            frames[i] = new CharFrame
            {
                bodyFrame = input.readByte(),
                effectA = input.readShort(), effectADx = input.readShort(), effectADy = input.readShort(),
                effectB = input.readShort(), effectBDx = input.readShort(), effectBDy = input.readShort(),
                effectC = input.readShort(), effectCDx = input.readShort(), effectCDy = input.readShort(),
                projectile = input.readShort(), projectileDx = input.readShort(), projectileDy = input.readShort(),
            };
        }
        return frames;
    }
}
