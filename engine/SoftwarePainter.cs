using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>
/// Without a GPU every pixel costs. Opaque rows are copied, not blended, and mirrored pictures come from a mirrored copy:
/// the renderer would mirror each anew for each frame.
/// </summary>
sealed unsafe class SoftwarePainter(SDL_Renderer* renderer) : Painter(renderer)
{
    private protected override void drawInside(Texture texture, in Area part, in Area target, Mirror mirror, int quarters, SDL_FPoint pivot)
    {
        if (mirror == Mirror.leftRight && quarters == 0)
            drawUpright(texture.mirrored(), part with { x = texture.width - part.x - part.w }, target);
        else if (mirror == Mirror.none && quarters == 0)
            drawUpright(texture, part, target);
        else
            base.drawInside(texture, part, target, mirror, quarters, pivot);
    }

    void drawUpright(Texture texture, in Area part, in Area target)
    {
        bool stretched = part.h != target.h;
        int solid = stretched ? 0 : Math.Min(texture.solidRowsAbove((int)(part.y + part.h)), (int)part.h);
        if (solid == 0)
        {
            base.drawInside(texture, part, target, Mirror.none, 0, default);
            return;
        }

        float rest = part.h - solid;
        if (rest > 0)
            base.drawInside(texture, part with { h = rest }, target with { h = rest }, Mirror.none, 0, default);
        SDL_SetTextureBlendMode(texture.handle, SDL_BlendMode.SDL_BLENDMODE_NONE);
        base.drawInside(texture, part with { y = part.y + rest, h = solid }, target with { y = target.y + rest, h = solid }, Mirror.none, 0, default);
        SDL_SetTextureBlendMode(texture.handle, SDL_BlendMode.SDL_BLENDMODE_BLEND);
    }
}
