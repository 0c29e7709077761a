namespace Quorvane.World;

// the kinds of monsters and their sprites, which are loaded when needed and released with their map
public partial class Monster
{
    const int effectBossTemplate = 70;
    const int spriteLimit = 10;

    public static MobTemplate[] templates = [];
    public static ObjectList<string> loadedTemplateIds = new();
    /// <summary>Kinds that live on the current map; emptied before its monsters are read.</summary>
    public static ObjectList<string> mapTemplateIds = new();

    /// <summary>Ten level marks, 9 x 6 each, stacked down; also the marks of focused things.</summary>
    public static Image? hpImage => hpPicture.get();
    static readonly SharedImage hpPicture = new("/mainImage/myTexture2dmobHP.png");

    public static void reset()
    {
        templates = [];
        loadedTemplateIds = new();
        mapTemplateIds = new();
    }

    public MobTemplate? getTemplate() => templateAt(templateId);

    public static MobTemplate? templateAt(int id) => (uint)id < (uint)templates.Length ? templates[id] : null;

    public static bool isTemplateOnMap(string id) => mapTemplateIds.contains(id);

    /// <summary>The sprite's own frame table takes the place of the built-in sequences.</summary>
    public bool usesStoredFrames() => getTemplate()?.sprite?.dataKind == 2;

    public void loadImage()
    {
        if (getTemplate() is not { } template)
            return;
        var sprite = spriteOf(template);
        (w, h) = (sprite.width, sprite.height);
    }

    /// <summary>The sprite of a kind; empty until the server has sent one that isn't packed.</summary>
    public static EffectData spriteOf(MobTemplate template)
    {
        if (template.sprite is { } loaded)
            return loaded;
        var sprite = template.sprite = new EffectData { id = template.id };
        string path = "/Mob/" + template.key;
        if (sprite.readData(path + "/data"))
            sprite.image = GameCanvas.loadImage(path + "/img.png");
        else
            RequestSender.gI().requestMobTemplate(template.id);
        loadedTemplateIds.addElement(template.key);
        return sprite;
    }

    /// <summary>Drops the empty sprites whose pictures never came.</summary>
    public static void forgetMissingSprites()
    {
        foreach (var template in templates)
        {
            if (template.sprite is not { image: null })
                continue;
            template.sprite = null;
            loadedTemplateIds.removeElement(template.key);
        }
    }

    /// <summary>Ten sprites are enough: the next monster releases those that nothing on the map needs.</summary>
    public void dropTemplateDataIfMany()
    {
        int loaded = 0;
        foreach (var template in templates)
            if (template.sprite != null)
                loaded++;
        if (loaded < spriteLimit)
            return;

        foreach (var template in templates)
            if (template.id != templateId && !isTemplateOnMap(template.key) && !livesOnMap(template.id))
                template.sprite = null;
    }

    /// <summary>Also true for the kind of a pet, which comes along without a map record.</summary>
    static bool livesOnMap(int templateId)
    {
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            if (GameScreen.monstersOnMap.elementAt(i)!.templateId == templateId)
                return true;
        return false;
    }

    /// <summary>After a map has been read: releases the sprites of kinds that do not live on it.</summary>
    public static void releaseUnusedSprites()
    {
        for (int i = loadedTemplateIds.size() - 1; i >= 0; i--)
        {
            string id = loadedTemplateIds.elementAt(i)!;
            int number = int.Parse(id);
            if (isTemplateOnMap(id) || livesOnMap(number))
                continue;
            if (templateAt(number) is { } template)
                template.sprite = null;
            loadedTemplateIds.removeElementAt(i);
        }
    }
}
