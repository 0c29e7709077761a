namespace Quorvane.Game;

/// <summary>A flying streak: a line whose ends move together, in thousandths of a pixel.</summary>
public sealed class EffectPart
{
    public int x1, y1, x2, y2, vx, vy, tick;
    /// <summary>Drawn twice, side by side.</summary>
    public bool thick;

    public void set(int x1, int y1, int x2, int y2, int vx, int vy, bool thick) =>
        (this.x1, this.y1, this.x2, this.y2, this.vx, this.vy, this.thick) = (x1, y1, x2, y2, vx, vy, thick);

    public void update()
    {
        x1 += vx;
        x2 += vx;
        y1 += vy;
        y2 += vy;
        tick++;
    }
}
