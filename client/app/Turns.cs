namespace Quorvane.App;

/// <summary>What there isn't room for at once is shown in turn.</summary>
public static class Turns
{
    const int Ticks = 90;

    /// <summary>Which of so many things are shown now: from the first up to the end.</summary>
    public static (int first, int end) of(int count, int room)
    {
        room = Math.Max(1, room);
        int turns = Math.Max(1, (count + room - 1) / room), first = GameCanvas.gameTick / Ticks % turns * room;
        return (first, Math.Min(first + room, count));
    }
}
