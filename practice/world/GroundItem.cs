namespace Quorvane.Practice;

/// <summary>Something that lies on a map until somebody takes it.</summary>
/// <param name="owner">only this character may take it; -1 for everybody</param>
sealed record GroundItem(int id, Stack stack, int x, int y, int owner, long until)
{
    public ItemKind kind => stack.kind;
}
