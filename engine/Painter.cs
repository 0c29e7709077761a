using SDL;
using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>
/// Draws into the window's picture, in its pixels. A stand-in that records the calls can take its place.
/// </summary>
public unsafe class Painter
{
    readonly SDL_Renderer* renderer;

    /// <summary>For stand-ins.</summary>
    protected Painter() { }

    internal Painter(SDL_Renderer* renderer) => this.renderer = renderer;

    public virtual void fill(int x, int y, int w, int h, Rgba color)
    {
        setColor(color);
        var area = new SDL_FRect { x = x, y = y, w = w, h = h };
        SDL_RenderFillRect(renderer, &area);
    }

    /// <summary>One pixel thick.</summary>
    public virtual void line(int x1, int y1, int x2, int y2, Rgba color)
    {
        setColor(color);
        SDL_RenderLine(renderer, x1, y1, x2, y2);
    }

    /// <summary>Nothing is drawn outside until unclip. Fills and pictures are cut by their callers; only lines need this.</summary>
    public virtual void clip(int x, int y, int w, int h)
    {
        var area = new SDL_Rect { x = x, y = y, w = w, h = h };
        SDL_SetRenderClipRect(renderer, &area);
    }

    public virtual void unclip() => SDL_SetRenderClipRect(renderer, null);

    /// <summary>Draws a part of a picture stretched over an area: mirrored first, then turned clockwise by quarters about its centre.</summary>
    public virtual void draw(Texture texture, in Area part, in Area target, Mirror mirror = Mirror.none, int quarters = 0)
    {
        if (texture.handle == null || part.w <= 0 || part.h <= 0)
            return;
        texture.lastFrame = Window.frame;
        var centre = new SDL_FPoint { x = target.x + target.w / 2, y = target.y + target.h / 2 };
        if (part.x < 0 || part.y < 0 || part.x + part.w > texture.width || part.y + part.h > texture.height)
            drawWithEdges(texture, part, target, mirror, quarters, centre);
        else
            drawInside(texture, part, target, mirror, quarters, centre);
    }

    /// <summary>For a part that doesn't reach past the picture; the pivot of a turn lies in the window's picture.</summary>
    private protected virtual void drawInside(Texture texture, in Area part, in Area target, Mirror mirror, int quarters, SDL_FPoint pivot)
    {
        var source = new SDL_FRect { x = part.x, y = part.y, w = part.w, h = part.h };
        var place = new SDL_FRect { x = target.x, y = target.y, w = target.w, h = target.h };
        if (mirror == Mirror.none && quarters == 0)
        {
            SDL_RenderTexture(renderer, texture.handle, &source, &place);
            return;
        }
        (pivot.x, pivot.y) = (pivot.x - target.x, pivot.y - target.y);
        SDL_RenderTextureRotated(renderer, texture.handle, &source, &place, quarters * 90, &pivot, (SDL_FlipMode)mirror);
    }

    /// <summary>A part that reaches past the picture shows the picture's edge pixels stretched there.</summary>
    void drawWithEdges(Texture texture, in Area part, in Area target, Mirror mirror, int quarters, SDL_FPoint pivot)
    {
        Span<Cut> columns = stackalloc Cut[3], rows = stackalloc Cut[3];
        int columnCount = cut(columns, part.x, part.w, texture.width, target.x, target.w, (mirror & Mirror.leftRight) != 0);
        int rowCount = cut(rows, part.y, part.h, texture.height, target.y, target.h, (mirror & Mirror.topBottom) != 0);
        for (int row = 0; row < rowCount; row++)
            for (int column = 0; column < columnCount; column++)
                drawInside(texture, new Area(columns[column].from, rows[row].from, columns[column].length, rows[row].length),
                    new Area(columns[column].target, rows[row].target, columns[column].targetLength, rows[row].targetLength),
                    mirror, quarters, pivot);
    }

    readonly record struct Cut(float from, float length, float target, float targetLength);

    /// <summary>Splits one axis into what lies before, inside and behind the picture.</summary>
    static int cut(Span<Cut> cuts, float from, float length, int size, float target, float targetLength, bool mirrored)
    {
        int count = 0;
        float scale = targetLength / length;
        add(cuts, from, Math.Min(from + length, 0), 0, 1);
        add(cuts, Math.Max(from, 0), Math.Min(from + length, size), -1, 0);
        add(cuts, Math.Max(from, size), from + length, size - 1, 1);
        return count;

        void add(Span<Cut> cuts, float start, float end, float edge, float edgeLength)
        {
            if (end <= start)
                return;
            float offset = mirrored ? from + length - end : start - from;
            cuts[count++] = new Cut(edge < 0 ? start : edge, edge < 0 ? end - start : edgeLength, target + offset * scale, (end - start) * scale);
        }
    }

    void setColor(Rgba color)
    {
        SDL_SetRenderDrawBlendMode(renderer, color.a == 255 ? SDL_BlendMode.SDL_BLENDMODE_NONE : SDL_BlendMode.SDL_BLENDMODE_BLEND);
        SDL_SetRenderDrawColor(renderer, color.r, color.g, color.b, color.a);
    }
}

public readonly record struct Area(float x, float y, float w, float h);

[Flags]
public enum Mirror { none = 0, leftRight = 1, topBottom = 2 }
