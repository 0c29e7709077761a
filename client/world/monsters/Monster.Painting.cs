/*
 * Draws a monster from the status, frame, position and shadow point that update has left. paint
 * shows nothing when it is hidden and only the body when a skill effect holds it; otherwise it
 * draws shadow, body and HP bar in that order, so that later parts cover earlier ones.
 */
namespace Quorvane.World;

// how a plain monster is drawn
public partial class Monster
{
    public bool shadowOn = true;
    /// <summary>The ground below the monster.</summary>
    public int shadowX, shadowY;

    public virtual void paint(DrawContext g)
    {
        if (isHidden)
            return;
        var sprite = getTemplate()?.sprite;
        if (isHeld)
        {
            paintHeld(g, sprite);
            return;
        }

        // Comes before the view test because paintShadow has its own: the ground can be in view
        // while the body above it isn't.
        if (shadowOn && status != STATUS_GONE)
            paintShadow(g);
        if (!isInView())
            return;
        // rangedAttack is the countdown that bounceOrFall starts, so a body still in its first
        // fall doesn't blink.
        bool blinks = status == STATUS_DYING && rangedAttack >= 1 && GameCanvas.gameTick % 3 == 0;
        if (blinks)
            return;
        paintBody(g, sprite);
        if (Char.myCharacter().mobFocus == this && status != STATUS_DYING && hp > 0 && hpBarImage != null)
            paintHpBar(g);
    }

    public virtual void paintShadow(DrawContext g)
    {
        if (MapView.isNear(shadowX, shadowY))
            GroundShadow.paint(g, TileMap.shadowImage, shadowX, shadowY);
    }

    /// <summary>
    /// False while the sprite has no picture, even for a monster shown as an icon.
    /// </summary>
    public bool isInView() => status != STATUS_GONE && getTemplate()?.sprite?.image != null && MapView.contains(x, y);

    /// <summary>Only the body, where the skill effect holds it.</summary>
    protected void paintHeld(DrawContext g, EffectData? sprite)
    {
        if (sprite == null)
            return;
        if (isIcon)
            paintIcon(g, heldX, heldY);
        else
            sprite.paintFrame(g, frame, heldX, heldY, dir == 1 ? 0 : 1, 2);
    }

    protected void paintBody(DrawContext g, EffectData? sprite)
    {
        int lift = GameCanvas.groundOffset;
        // Shifts the body alone, and must be undone before the HP bar is drawn.
        g.translate(0, lift);
        if (isIcon)
            paintIcon(g, x, y - 9);
        else
            sprite?.paintFrame(g, frame, x, y, dir == 1 ? 0 : 1, 2);
        g.translate(0, -lift);
    }

    void paintIcon(DrawContext g, int iconX, int iconY) =>
        IconImageStore.drawIcon(g, iconId, iconX, iconY, dir == 1 ? DrawContext.TRANS_NONE : DrawContext.TRANS_MIRROR, AnchorConst.BOTTOM_HCENTER);

    /// <summary>The nearest ground below the feet; over a gap the shadow is out of sight.</summary>
    protected void findGround()
    {
        const int tile = TileMap.tileSize;
        (shadowX, shadowY) = (x, y);
        if (TileMap.hasFlagsAt(x, y, TileMap.GROUND))
            return;
        // The feet were tested above, so it steps first. If tiles were 24 high, feet at 100 would
        // try 124, then 148; ground there gives 144, the top of that tile.
        do
            shadowY += tile;
        while (shadowY < TileMap.pixelHeight && !TileMap.hasFlagsAt(x, shadowY, TileMap.GROUND));
        shadowY -= shadowY % tile;
    }
}
