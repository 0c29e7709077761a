using System.Diagnostics;

namespace Quorvane.Bench;

/// <summary>What a message costs: the most frequent one, a character that moves, through the dispatcher.</summary>
static class MessageFigures
{
    const int Count = 20_000;

    public static void measure(Table table)
    {
        const int Moved = -7;
        var walker = new Char { charId = 7, cx = 100, cy = 100 };
        GameScreen.charsOnMap.addElement(walker);
        sbyte[] payload = [0, 0, 0, 7, 0, 120, 0, 100];

        var times = new List<double>();
        for (int i = 0; i < Count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Controller.gI().onMessage(new Message(Moved, payload));
            times.Add(Stopwatch.GetElapsedTime(start).TotalMicroseconds);
            walker.movePoints.removeAllElements();
        }
        GameScreen.charsOnMap.removeAllElements();
        table.add("message: a character moves", Frames.median(times), "us");
    }
}
