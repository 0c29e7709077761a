using System.Globalization;

namespace Quorvane.Game;

/// <summary>What messages from the server change on the screen.</summary>
public sealed partial class GameScreen
{
    const int NoticeWidth = 500;

    // one entry for each zone of the map
    public static int[] zoneIds = [], zoneColours = [], zonePlayers = [], zoneMaxPlayers = [], zoneTopRank1 = [], zoneTopRank2 = [];
    public static string?[] zoneTopName1 = [], zoneTopName2 = [];

    static void resetZones()
    {
        zoneIds = zoneColours = zonePlayers = zoneMaxPlayers = zoneTopRank1 = zoneTopRank2 = [];
        zoneTopName1 = zoneTopName2 = [];
    }

    /// <summary>Null fills the bar with the first skills and sends it to the server.</summary>
    public static void setKeySkills(sbyte[]? ids)
    {
        DebugLog.log("GET KEYSKILL!");
        if (ids == null)
            loadDefaultKeySkills();
        else
            keySkills = barOf(ids);
    }

    public static void setTouchSkills(sbyte[]? ids)
    {
        DebugLog.log("GET onScreenSkill!");
        if (ids == null)
            loadDefaultTouchSkills();
        else
            touchSkills = barOf(ids);
    }

    static Skill?[] barOf(sbyte[] ids)
    {
        var bar = new Skill?[10];
        for (int i = 0; i < ids.Length && i < bar.Length; i++)
            bar[i] = ownSkill(ids[i]);
        return bar;
    }

    static Skill? ownSkill(int templateId) => Char.myCharacter().usableSkills.find(skill => skill.template.id == templateId);

    public static void loadDefaultKeySkills()
    {
        DebugLog.log("LOAD DEFAULT KEY SKILL");
        keySkills = defaultBar();
        sendKeySkills();
    }

    public static void loadDefaultTouchSkills()
    {
        DebugLog.log("LOAD DEFAULT ONmScreen SKILL");
        touchSkills = defaultBar();
        sendTouchSkills();
    }

    static Skill?[] defaultBar()
    {
        var bar = new Skill?[10];
        var own = Char.myCharacter().usableSkills;
        for (int i = 0; i < bar.Length && i < own.size(); i++)
            bar[i] = own.elementAt(i);
        return bar;
    }

    /// <summary>The skill with the first id, else the first of all.</summary>
    public static void setCurrentSkill(sbyte[]? ids)
    {
        DebugLog.log("GET CURRENTSKILL!");
        var me = Char.myCharacter();
        if (ids is { Length: > 0 })
            me.mySkill = ownSkill(ids[0]) ?? me.mySkill;
        else if (me.usableSkills.size() > 0)
            me.mySkill = me.usableSkills.firstElement();
        if (me.mySkill is { } skill)
            RequestSender.gI().selectSkill(skill.template.id);
    }

    /// <summary>By template id.</summary>
    public static void sortOwnSkills()
    {
        var own = Char.myCharacter().usableSkills;
        for (int i = 1; i < own.size(); i++)
        {
            var skill = own.elementAt(i)!;
            int place = i;
            for (; place > 0 && own.elementAt(place - 1)!.template.id > skill.template.id; place--)
                own.setElementAt(own.elementAt(place - 1)!, place);
            own.setElementAt(skill, place);
        }
    }

    public static void showKeySkillMenu(SkillTemplate template)
    {
        DebugLog.log("DO SET KEY SKILL");
        string[] keys = TextField.fullKeyboard ? TextTable.addKeyLabels : TextTable.addKey7to11Labels;
        openSlotMenu(template, ScreenCommand.PlaceOnKeyBar, slot => keys[slot]);
    }

    public static void showTouchSkillMenu(SkillTemplate template) =>
        openSlotMenu(template, ScreenCommand.PlaceOnTouchBar, static slot => TextTable.intoPlace + (slot + 1).ToString(CultureInfo.InvariantCulture));

    static void openSlotMenu(SkillTemplate template, int actionId, Func<int, string> label)
    {
        if (Char.myCharacter().getSkill(template) is not { } skill)
            return;
        var choices = new ObjectList<CommandButton>();
        for (int slot = 0; slot < 10; slot++)
            choices.addElement(new CommandButton(label(slot), actionId, new object[] { skill, slot.ToString(CultureInfo.InvariantCulture) }));
        GameCanvas.menu.open(choices, 3);
    }

    /// <summary>Gives a character the picture of its flag, or asks the server for it.</summary>
    public static void setCharFlag(int charId, sbyte flag)
    {
        if (flagImages.size() == 0)
        {
            RequestSender.gI().changeFlag(2, flag);
            DebugLog.log("getFlag1");
            return;
        }
        var me = Char.myCharacter();
        bool isMe = charId == me.charId;
        DebugLog.log(isMe ? "my cflag: isme" : "my cflag: not me");
        if ((isMe ? me : findChar(charId)) is not { } target)
            return;
        bool known = false;
        for (int i = 0; i < flagImages.size(); i++)
        {
            if (flagImages.elementAt(i) is not { } entry || entry.flag != flag)
                continue;
            target.flagIcon = entry.imageId;
            known = true;
        }
        DebugLog.log(known ? "my cflag: true" : "my cflag: false");
        if (!known)
            RequestSender.gI().changeFlag(2, flag);
    }

    /// <summary>Reads the zones of the map and shows them; a broken message leaves the old list.</summary>
    public static void openZoneList(Message msg)
    {
        try
        {
            readZones(msg.reader);
        }
        catch (Exception e)
        {
            DebugLog.logError("Loi ham OPEN UIZONE " + e);
            ErrorLog.once("zone list", e);
        }
        GameCanvas.panel.openZoneList();
    }

    static void readZones(ByteReader reader)
    {
        int count = reader.readByte();
        // a zone takes at least five bytes
        if (count < 0 || count * 5 > reader.available())
            throw new InvalidDataException("zone count " + count);
        int[] ids = new int[count], colours = new int[count], players = new int[count], limits = new int[count];
        int[] rank1 = new int[count], rank2 = new int[count];
        string?[] name1 = new string?[count], name2 = new string?[count];
        for (int i = 0; i < count; i++)
        {
            ids[i] = reader.readByte();
            colours[i] = reader.readByte();
            players[i] = reader.readByte();
            limits[i] = reader.readByte();
            if (reader.readByte() != 1)
                continue;
            name1[i] = reader.readUTF();
            rank1[i] = reader.readInt();
            name2[i] = reader.readUTF();
            rank2[i] = reader.readInt();
        }
        (zoneIds, zoneColours, zonePlayers, zoneMaxPlayers) = (ids, colours, players, limits);
        (zoneTopName1, zoneTopRank1, zoneTopName2, zoneTopRank2) = (name1, rank1, name2, rank2);
    }

    /// <summary>Lines in the top left corner.</summary>
    public void setNoticeText(string text)
    {
        noticeText = text;
        noticeLines = TextFont.mainFont.splitFontArray(text, NoticeWidth);
    }

    /// <summary>Adds the effect to the skill-effect layer it names.</summary>
    public static void addSkillEffect(EffectEnd effect)
    {
        switch (effect.layer)
        {
            case 0: SkillEffectList.addScreen(effect); break;
            case 1: SkillEffectList.addTop(effect); break;
            case 2: SkillEffectList.addAbove(effect); break;
            default: SkillEffectList.addBelow(effect); break;
        }
    }

    public static void createSkillEffect(int type, int subType, int imageLevel, int x, int y, int layer, int dir, short duration, EffectSprite?[]? targets) =>
        addSkillEffect(new EffectEnd(type, subType, imageLevel, x, y, layer, dir, duration, targets));

    public static void createSkillEffectOnChar(int type, int subType, int imageLevel, Char owner, EffectSprite? targetPoint, int layer, short duration, short spread) =>
        addSkillEffect(new EffectEnd(type, subType, imageLevel, owner, targetPoint, layer, duration, spread));

    public static void reloadPartsAndIcons()
    {
        readPart();
        IconImageStore.reset();
    }

    /// <summary>The map is left: everything on it goes.</summary>
    public static void clearMapObjects()
    {
        SkillEffectList.clearMapLayers();
        charsOnMap.removeAllElements();
        monstersOnMap.removeAllElements();
        npcsOnMap.removeAllElements();
        itemsOnMap.removeAllElements();
        FlyingShip.ships.removeAllElements();
        OverlayEffect.mainEffects.removeAllElements();
        OverlayEffect.topEffects.removeAllElements();
        OverlayEffect.detailEffects.removeAllElements();
        OverlayEffect.groundEffects.removeAllElements();
        OverlayEffect.panelEffects.removeAllElements();
        Char.myCharacter().focusList.removeAllElements();
    }

    public static void loadWaterImages() => TileMap.loadWaterImages();

    public void initHudData()
    {
        initSpEffects();
        GameUtil.initTables();
        initPanelLayout();
    }
}
