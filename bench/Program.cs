/*
 * Runs the chosen figures in the order of the list and prints them in one table. The first two
 * cases are for processes that the figures start themselves; they return before any table is made.
 */
using System.Globalization;
using Quorvane.Bench;

// dotnet run --project bench -c Release [-- NAME...]: all figures, or those named
Thread.CurrentThread.Name = "Main";
switch (args)
{
    case ["play", var folder, var port]:
        LongPlayFigures.play(folder, int.Parse(port, CultureInfo.InvariantCulture));
        return 0;
    case ["travel", var size]:
        MapChangeFigures.travel(size);
        return 0;
}

(string name, Action<Table> measure)[] all =
[
    ("start", StartFigures.measure), ("frame", FrameFigures.measure), ("message", MessageFigures.measure),
    ("map", MapChangeFigures.measure), ("busy", BusyMapFigures.measure), ("panel", PanelFigures.measure), ("play", LongPlayFigures.measure),
];
var table = new Table();
foreach (var (name, measure) in all)
    if (args.Length == 0 || args.Contains(name))
        measure(table);
// Null if only figures that run their clients in other processes were chosen.
Main.window?.Dispose();
table.print();
// A missed limit shows in the exit code.
return table.missed == 0 ? 0 : 1;
