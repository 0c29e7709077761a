namespace Quorvane.World;

/// <summary>Leaves or snow. Every third one falls in front of the scene, the others come to rest on the ground for a while.</summary>
sealed class FallingLeaves : BackgroundEffect
{
    const int Snow = 11;
    const int IconLeaves = 15;
    const int LeafIcon = 11120;
    const int RestTicks = 100;

    /// <summary>How far a ship's wind reaches, and how far it blows.</summary>
    const int WindReach = 80;
    const int WindStep = 10;

    // picture, height of a frame (0 keeps the last one)
    static readonly Dictionary<int, (string picture, int size)> kinds = new()
    {
        [1] = ("lacay", 10), [2] = ("lacay2", 18), [5] = ("lacay3", 14), [6] = ("lacay4", 14), [7] = ("lacay5", 12), [Snow] = ("tuyet", 0), [IconLeaves] = ("", 16),
    };

    // all kinds share one picture: the last one that was loaded
    static Image? image;
    static int leafSize = 16;

    struct Leaf
    {
        public int x, y, vx, vy, frame, tick;
        public bool landed;
    }

    readonly Leaf[] leaves;

    public static bool isKind(int type) => kinds.ContainsKey(type);

    public FallingLeaves(int type) : base(type)
    {
        (string picture, int size) = kinds[type];
        if (size > 0)
            leafSize = size;
        if (picture != "")
            image = GameCanvas.loadImageWithFallback("/bg/" + picture + ".png");

        leaves = new Leaf[type == Snow ? 100 : GameUtil.randomRange(15, 25)];
        for (int i = 0; i < leaves.Length; i++)
        {
            ref Leaf leaf = ref leaves[i];
            leaf.x = GameUtil.randomRange(-10, TileMap.pixelWidth + 10);
            leaf.y = GameUtil.randomRange(0, TileMap.pixelHeight);
            leaf.vx = isStill() ? GameUtil.randomRange(1, 3) : GameUtil.randomRange(-3, 3);
            leaf.vy = isStill() ? GameUtil.randomRange(1, 3) : GameUtil.randomRange(1, 4);
            leaf.frame = isStill() ? GameUtil.randomRange(0, 2) : 0;
        }
    }

    public new static void reset() => (image, leafSize) = (null, 16);

    protected override void update()
    {
        int landingDepth = TileMap.tileSet == 15 ? 10 : 0;
        for (int i = 0; i < leaves.Length; i++)
        {
            ref Leaf leaf = ref leaves[i];
            if (leaf.y > TileMap.pixelHeight || leaf.landed && ++leaf.tick >= RestTicks)
                restart(ref leaf);
            else if (i % 3 != 0 && !leaf.landed)
                leaf.landed = TileMap.hasFlagsAt(leaf.x, leaf.y + landingDepth, TileMap.GROUND);
            if (!leaf.landed)
                fall(ref leaf);
        }
    }

    protected override void paintMiddle(DrawContext g) => paint(g, false);

    protected override void paintFront(DrawContext g) => paint(g, true);

    /// <summary>These keep the frame that they began with.</summary>
    bool isStill() => type is Snow or IconLeaves;

    static void restart(ref Leaf leaf)
    {
        leaf.x = GameUtil.randomRange(-10, TileMap.pixelWidth + 50);
        leaf.y = GameUtil.randomRange(-50, 0);
        leaf.tick = 0;
        leaf.landed = false;
    }

    void fall(ref Leaf leaf)
    {
        for (int i = 0; i < FlyingShip.ships.size(); i++)
        {
            if (FlyingShip.ships.elementAt(i) is { moving: true } ship && Math.Abs(leaf.x - ship.x) < WindReach && Math.Abs(leaf.y - ship.y) < WindReach)
                leaf.x += leaf.x >= ship.x ? WindStep : -WindStep;
        }

        leaf.x += leaf.vx;
        leaf.y += leaf.vy;
        if (++leaf.tick <= (type == 2 ? 4 : 2))
            return;
        leaf.tick = 0;
        if (!isStill())
            leaf.frame = (leaf.frame + 1) % 4;
    }

    void paint(DrawContext g, bool inFront)
    {
        if (type == IconLeaves)
            image = leafIcon() ?? image;
        if (image == null)
            return;

        int height = image.getHeight();
        for (int i = 0; i < leaves.Length; i++)
        {
            ref Leaf leaf = ref leaves[i];
            if (i % 3 == 0 == inFront && isInView(leaf) && (leaf.frame + 1) * leafSize <= height)
                g.drawRegion(image, 0, leaf.frame * leafSize, image.getWidth(), leafSize, DrawContext.TRANS_NONE, leaf.x, leaf.y, 0);
        }
    }

    static bool isInView(in Leaf leaf) => leaf.x >= GameScreen.camX && leaf.x <= GameScreen.camX + GameCanvas.screenWidth
        && leaf.y >= GameScreen.camY && leaf.y <= GameScreen.camY + GameCanvas.screenHeight;

    static Image? leafIcon()
    {
        if (IconImageStore.entries is not { Length: > LeafIcon } icons)
            return null;
        if (icons[LeafIcon] == null)
            IconImageStore.loadIcon(LeafIcon);
        return icons[LeafIcon]?.image;
    }
}
