namespace Quorvane.Game;

/// <summary>What messages from the server change on the screen.</summary>
public sealed partial class GameScreen
{
    // one entry for each zone of the map
    public static int[] zoneIds = [], zoneColours = [], zonePlayers = [], zoneMaxPlayers = [], zoneTopRank1 = [], zoneTopRank2 = [];
    public static string?[] zoneTopName1 = [], zoneTopName2 = [];

    /// <summary>Null fills the bar with the first skills and sends it to the server.</summary>
    public static void setKeySkills(sbyte[]? ids) { }
    public static void setTouchSkills(sbyte[]? ids) { }
    public static void loadDefaultKeySkills() { }
    public static void loadDefaultTouchSkills() { }
    public static void setCurrentSkill(sbyte[]? ids) { }
    public static void sortOwnSkills() { }
    public static void showKeySkillMenu(SkillTemplate template) { }
    public static void showTouchSkillMenu(SkillTemplate template) { }
    public static void setCharFlag(int charId, sbyte flag) { }
    public static void openZoneList(Message msg) { }
    public void setNoticeText(string text) { }

    /// <summary>Adds the effect to the skill-effect layer it names.</summary>
    public static void addSkillEffect(EffectEnd effect) { }
    public static void createSkillEffect(int type, int subType, int imageLevel, int x, int y, int layer, int dir, short duration, EffectSprite[]? targets) { }
    public static void createSkillEffectOnChar(int type, int subType, int imageLevel, Char owner, EffectSprite? targetPoint, int layer, short duration, short spread) { }

    public void startDragonArrival(bool withEffect) { }
    public void startDragonDeparture() { }

    public static void reloadPartsAndIcons() { }
    public static void clearMapObjects() { }
    public static void loadWaterImages() { }
    public void initHudData() { }
    public void emptyHook() { }
}
