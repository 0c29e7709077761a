using Quorvane.Bench;

// dotnet run --project bench -c Release
Thread.CurrentThread.Name = "Main";
var table = new Table();
StartFigures.measure(table);
FrameFigures.measure(table);
MessageFigures.measure(table);
BusyMapFigures.measure(table);
Main.window.Dispose();
table.print();
return table.missed == 0 ? 0 : 1;
