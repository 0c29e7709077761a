namespace Quorvane.World;

// What the own character looks at: at most one monster, NPC, character or item.
public partial class Char
{
    public const int FocusMob = 0, FocusNpc = 1, FocusChar = 2, FocusItem = 3;
    const int ItemReach = 48;

    public Monster? mobFocus;
    public Npc? npcFocus;
    public Char? charFocus;
    public ItemMap? itemFocus;
    /// <summary>The one of them that there is.</summary>
    public IMapObject? focus => mobFocus ?? charFocus ?? npcFocus ?? (IMapObject?)itemFocus;
    public readonly ObjectList<IMapObject> focusList = new();
    /// <summary>The player has gone away from what is in focus, and hasn't chosen it again.</summary>
    public bool hasLeftFocus;

    public void focusObject(object? target)
    {
        hasLeftFocus = false;
        switch (target)
        {
            case Monster mob:
                keepOnlyFocus(FocusMob);
                mobFocus = mob;
                break;
            case Npc npc:
                keepOnlyFocus(FocusNpc);
                clearNpcFocus();
                npcFocus = npc;
                break;
            case Char other:
                keepOnlyFocus(FocusChar);
                charFocus = other;
                break;
            case ItemMap item:
                keepOnlyFocus(FocusItem);
                itemFocus = item;
                break;
        }
    }

    public void clearNpcFocus()
    {
        if (!isMe || npcFocus == null)
            return;
        if (!GameCanvas.menu.showing)
            currentSpeech = null;
        npcFocus = null;
    }

    public void keepOnlyFocus(int kind)
    {
        if (kind is < FocusMob or > FocusItem)
            return;
        if (kind != FocusMob)
            mobFocus = null;
        if (kind != FocusNpc)
            clearNpcFocus();
        if (kind != FocusChar)
            charFocus = null;
        if (kind != FocusItem)
            itemFocus = null;
    }

    public void clearFocus()
    {
        mobFocus = null;
        clearNpcFocus();
        charFocus = null;
        itemFocus = null;
    }

    /// <summary>A monster that falls stays in focus until it is gone, but nobody strikes it any more.</summary>
    public bool hasAttackTarget() => mobFocus?.isGone() == false || canAttackChar(charFocus);

    /// <summary>Whether a character can be seen by the player.</summary>
    public static bool isInView(Char c) =>
        c.isShown()
        && c.cx >= GameScreen.camX && c.cx <= GameScreen.camX + GameCanvas.screenWidth
        && c.cy >= GameScreen.camY + 10 && c.cy <= GameScreen.camY + GameScreen.screenH;

    /// <summary>What can't be seen can't be aimed at either.</summary>
    public virtual bool isShown() => statusMe != StateHidden && !isInvisible;

    static bool isInFocusWindow(int x, int y) =>
        x >= GameScreen.camX + 10 && x <= GameScreen.camX + GameCanvas.screenWidth - 10
        && y >= GameScreen.camY + 10 && y <= GameScreen.camY + GameScreen.screenH;

    /// <summary>Goes on to the next thing on screen, and from the last to the first.</summary>
    public void findFocus()
    {
        if (SystemUtil.isDebug)
            GameUtil.log("focus size= " + focusList.size());
        bool busy = skillPaint != null || projectile != null || homingProjectile != null;
        if (busy && focusList.size() == 0)
            return;
        focusList.removeAllElements();
        int next = 0;
        addCharsToFocus(ref next);
        if (isMe && isPkFlag())
        {
            addEnemiesToFocus(ref next);
            clearNpcFocus();
            itemFocus = null;
        }
        else
        {
            addThingsToFocus(ref next);
        }
        if (focusList.size() == 0)
            clearFocus();
        else
            focusObject(focusList.elementAt(next < focusList.size() ? next : 0));
    }

    /// <summary>Other players must be chosen, and so must what belongs to them or has no room in the bag.</summary>
    bool needsNoChoice(IMapObject thing, bool withPeople) => thing switch
    {
        Npc => withPeople,
        Char => false,
        ItemMap item => hasRoomFor(item.template) && item.isFreeFor(this),
        _ => true,
    };

    /// <summary>For a blow without a target: the nearest thing on screen.</summary>
    public void focusNearest(bool withPeople)
    {
        if (focus is { } chosen && !chosen.isGone())
            return;
        findFocus();
        clearFocus();
        int best = int.MaxValue;
        for (int i = 0; i < focusList.size(); i++)
        {
            if (focusList.elementAt(i) is not { } thing || !needsNoChoice(thing, withPeople))
                continue;
            int distance = Math.Abs(cx - thing.getX()) + Math.Abs(cy - thing.getY());
            if (distance >= best)
                continue;
            best = distance;
            focusObject(thing);
        }
    }

    /// <summary>The player steers (-1 left, 1 right): who is left behind isn't meant by the next key, but a monster is followed.</summary>
    public void leavePeopleBehind(int direction)
    {
        if (npcFocus is { } person && (cx - person.cx) * direction > GameScreen.TalkDistance)
            clearNpcFocus();
        if (charFocus is { } other && !isInFocusWindow(other.cx, other.cy) && !canAttackChar(other))
            charFocus = null;
    }

    void addToFocus(IMapObject candidate, IMapObject? current, ref int next)
    {
        focusList.addElement(candidate);
        if (candidate == current)
            next = focusList.size();
    }

    void addCharsToFocus(ref int next)
    {
        if (TileMap.mapId == 129 && cy <= 264)
            return;
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
        {
            if (GameScreen.charsOnMap.elementAt(i) is { } other && other.isShown()
                && other.charId != -114 && isInFocusWindow(other.cx, other.cy))
                addToFocus(other, charFocus, ref next);
        }
    }

    void addEnemiesToFocus(ref int next)
    {
        GameUtil.log("co the tan cong nguoi");
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
        {
            var mob = GameScreen.monstersOnMap.elementAt(i);
            if (mob == null)
                continue;
            if (!GameScreen.canAttackMonster(mob))
            {
                GameUtil.log("khong the tan cong quai");
                mobFocus = null;
                continue;
            }
            GameUtil.log("co the tan ong quai");
            focusList.addElement(mob);
            if (mobFocus != null)
                next = focusList.size();
        }
    }

    void addThingsToFocus(ref int next)
    {
        for (int i = 0; i < GameScreen.itemsOnMap.size(); i++)
        {
            if (GameScreen.itemsOnMap.elementAt(i) is { } item && isInFocusWindow(item.x, item.y))
                addToFocus(item, itemFocus, ref next);
        }
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
        {
            if (GameScreen.monstersOnMap.elementAt(i) is { } mob && !mob.isGone() && isInFocusWindow(mob.x, mob.y))
                addToFocus(mob, mobFocus, ref next);
        }
        for (int i = 0; i < GameScreen.npcsOnMap.size(); i++)
        {
            if (GameScreen.npcsOnMap.elementAt(i) is { } npc && npc.isShown() && isInFocusWindow(npc.cx, npc.cy))
                addToFocus(npc, npcFocus, ref next);
        }
    }

    /// <summary>The nearest item in reach, the first of two equally near ones; not one that is already on its way, and what belongs to others last.</summary>
    public void focusNearestItem()
    {
        if (itemFocus is { isAskedFor: false })
            return;
        bool onlyGold = GameScreen.getInstance().repeatAttackTicks != 0 && GameScreen.isBagFull();
        int best = int.MaxValue;
        for (int i = 0; i < GameScreen.itemsOnMap.size(); i++)
        {
            if (GameScreen.itemsOnMap.elementAt(i) is not { isAskedFor: false } item)
                continue;
            int dx = Math.Abs(cx - item.x), dy = Math.Abs(cy - item.y);
            int distance = Math.Max(dx, dy), rank = distance + (item.isFreeFor(this) ? 0 : ItemReach + 1);
            if (distance > ItemReach || rank >= best || (onlyGold && item.template.type != ItemTemplate.Gold))
                continue;
            itemFocus = item;
            best = rank;
        }
    }
}
