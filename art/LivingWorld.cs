namespace Quorvane.Art;

// What a server sends of it lies ready in world/ (Z: 2, 3, 4, the zoom level a client names when it connects):
//   tables/QV_dart, QV_arrow, QV_effect, QV_image, QV_part, QV_skill   the six blocks of command -87, in this order
//   xZ/icon/ID.png                  command -67; -77 lists length mod 127 of each from 0 to the highest id, 0 where there is none
//   monster/ID + xZ/monster/ID.png  command 11: sprite data and picture, mode 0, kind 0
//   monster/ID.frames               only for large monsters: kind 1 and what follows it in that command
//   effect/ID + xZ/effect/ID.png    command -66: the same for animated effects, kind 0
//   named/NAME + xZ/named/NAME.png  command 66: one byte with the number of frames, and the strip

/// <summary>Whoever moves, what they wear, carry and throw, and how it flashes.</summary>
static class LivingWorld
{
    static readonly Action<Output>[] families =
    [
        Characters.draw,
        Mounts.draw,
        Hats.draw,
        Packs.draw,
        Monsters.draw,
        Bosses.draw,
        EffectTemplates.draw,
        Darts.draw,
        SkillPictures.draw,
        AnimatedEffects.draw,
        Auras.draw,
        MapLife.draw,
        SkillAnimations.draw,
        ItemIcons.draw,
        SkillIcons.draw,
        NamedIcons.draw,
        CardIcons.draw,
        MapThings.draw,
        Emblems.draw,
        Seals.draw,
        BeanTree.draw,
    ];

    public static void draw(Output o)
    {
        foreach (var draw in families)
            draw(o);
    }
}
