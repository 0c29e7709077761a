namespace Quorvane.Game;

/// <summary>A flying streak: a line whose ends move together, in thousandths of a pixel.</summary>
public sealed class EffectPart
{
    public int x1, y1, x2, y2, vx, vy, tick;
    public bool thick;

    public void set(int x1, int y1, int x2, int y2, int vx, int vy, bool thick) { }
    public void update() { }
}
