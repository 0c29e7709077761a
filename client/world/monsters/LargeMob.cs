namespace Quorvane.World;

/// <summary>The big version of an ordinary monster, led by the server and animated by its template's frame table.</summary>
public sealed class LargeMob : ServerDrivenMob
{
    public sbyte[][]? frameTable;

    public LargeMob(int index, int x, int y, int templateId, int hp, int maxHp, int extraKind) { }

    public void moveTo(int x, int y) { }
    public void attack(Char?[] targets, int[] damages, int kind, int dir) { }
    public void hold(int x, int y) { }
    public void setGone() { }
}
