namespace Quorvane.World;

// What the own character looks at: at most one monster, NPC, character or item.
public partial class Char
{
    public const int FocusMob = 0, FocusNpc = 1, FocusChar = 2, FocusItem = 3;

    public Monster? mobFocus;
    public Npc? npcFocus;
    public Char? charFocus;
    public ItemMap? itemFocus;
    public readonly ObjectList<IMapObject> focusList = new();

    public void focusObject(object? target) { }
    public void clearNpcFocus() { }
    public void keepOnlyFocus(int kind) { }
    public void clearFocus() { }
    public void findFocus() { }
    public void focusNearestItem() { }
    public bool hasAttackTarget() => default;
    /// <summary>Whether a character can be seen by the player.</summary>
    public static bool isInView(Char c) => default;
}
