namespace Quorvane.World;

/// <summary>An item lying on the map: it hops out of a monster, and flies to whoever picks it up.</summary>
public sealed partial class ItemMap : IMapObject
{
    const int lying = 1, flying = 2;

    static readonly SharedImage flare = new("/mainImage/myTexture2dflare.png");
    static readonly SharedImage aura1 = new("/mainImage/myTexture2ditemaura1.png");
    static readonly SharedImage aura2 = new("/mainImage/myTexture2ditemaura2.png");
    static readonly SharedImage aura3 = new("/mainImage/myTexture2ditemaura3.png");
    /// <summary>Twinkles behind items, and marks focused buttons.</summary>
    public static Image? flareImage => flare.get();
    public static Image? auraImage1 => aura1.get();
    public static Image? auraImage2 => aura2.get();
    public static Image? auraImage3 => aura3.get();

    /// <summary>Foot point in map pixels.</summary>
    public int x, y;
    public int targetX, targetY, vx, vy;
    /// <summary>Owner as the server names it: below 0 for nobody, 0 where it says nothing of one.</summary>
    public int playerId;
    public int itemMapId;
    public ItemTemplate template;
    /// <summary>Below 1: hopping, and how far up it is drawn; 1: lying or dropping; 2: flying to a picker.</summary>
    public sbyte status;
    public int pickAttempts;

    const int AnswerMillis = 1000;
    long askedTime;
    /// <summary>The player wants it already, and the server has had no time to answer.</summary>
    public bool isAskedFor => SystemUtil.currentTimeMillis() - askedTime < AnswerMillis;

    public void askFor()
    {
        askedTime = SystemUtil.currentTimeMillis();
        RequestSender.gI().pickItem(itemMapId);
    }

    ItemMap(int itemMapId, short templateId)
    {
        this.itemMapId = itemMapId;
        template = ItemTemplates.get(templateId) ?? unknownKind(templateId);
    }

    /// <summary>Lies there without a picture, and can be picked up all the same.</summary>
    static ItemTemplate unknownKind(short id)
    {
        ErrorLog.once("item on the map", new KeyNotFoundException($"no item kind {id}"));
        return new ItemTemplate(id, -1, 0, "", "", 0, 0, -1, -1, false);
    }

    /// <summary>Hops where it was dropped, then falls to its landing point.</summary>
    public static ItemMap dropped(int itemMapId, short templateId, int startX, int startY, int landingX, int landingY)
    {
        var item = new ItemMap(itemMapId, templateId)
        {
            x = landingX, y = startY, targetX = landingX, targetY = landingY, vy = 5,
        };
        item.logOwner();
        return item;
    }

    /// <summary>Already lying there; the radius is that of the circle around an item of type 22.</summary>
    public static ItemMap placed(int playerId, int itemMapId, short templateId, int x, int y, int radius)
    {
        GameUtil.log($"item map item= {itemMapId} template= {templateId} x= {x} y= {y}");
        var item = new ItemMap(itemMapId, templateId)
        {
            playerId = playerId, x = x, y = y, targetX = x, targetY = y, status = lying,
        };
        if (item.hasCircle)
        {
            item.radius = radius;
            item.initCircle();
        }
        item.logOwner();
        return item;
    }

    public bool isFreeFor(Char picker) => playerId <= 0 || playerId == picker.charId;

    void logOwner() => GameUtil.log($"playerid=  {playerId} myid= {Char.myCharacter().charId}");

    public int getX() => x;
    public int getY() => y;
    public int getW() => 20;
    public int getH() => 20;
    public void stopMoving() { }
    public bool isGone() => false;

    /// <summary>A quarter of the way in each step.</summary>
    public void flyTo(int x, int y)
    {
        (targetX, targetY) = (x, y);
        vx = x - this.x >> 2;
        vy = y - this.y >> 2;
        status = flying;
    }

    public void update()
    {
        if (status == flying && x == targetX && y == targetY)
        {
            leave();
            return;
        }

        if (status < lying)
            hop();
        else
            move();
        if (hasCircle)
            stepCircle();
    }

    public void leave()
    {
        GameScreen.itemsOnMap.removeElement(this);
        if (Char.myCharacter().itemFocus == this)
            Char.myCharacter().itemFocus = null;
    }

    void hop()
    {
        status -= 4;
        if (status > -13)
            return;
        status = lying;
        y -= 12;
    }

    void move()
    {
        x = stepAxis(x, targetX, vx);
        y = stepAxis(y, targetY, vy);
    }

    static int stepAxis(int position, int target, int velocity)
    {
        if (velocity == 0 || position == target)
            return target;
        position += velocity;
        return velocity > 0 && position > target || velocity < 0 && position < target ? target : position;
    }

    public void paint(DrawContext g)
    {
        if (!MapView.isNear(x, y))
            return;
        int lift = status < lying ? status : 0;
        if (hasCircle)
        {
            g.drawImage(TileMap.shadowImage, x + 3, y, AnchorConst.VCENTER_HCENTER);
            g.drawImage(auraTick > 9 ? auraImage2 : auraImage1, x, y + lift + 3, AnchorConst.BOTTOM_HCENTER);
            return;
        }

        if (GameCanvas.gameTick % 4 == 0)
            g.drawImage(flareImage, x, y + status + 13, AnchorConst.BOTTOM_HCENTER);
        IconImageStore.drawIcon(g, template.iconId, x, y + lift + 3, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER);
        if (Char.myCharacter().itemFocus == this && status != flying)
            g.drawRegion(Monster.hpImage, 0, 24, 9, 6, DrawContext.TRANS_NONE, x, y - 17, AnchorConst.VCENTER_HCENTER);
    }
}
