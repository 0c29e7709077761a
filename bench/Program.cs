using Quorvane.Bench;

// dotnet run --project bench -c Release
var table = new Table();
StartFigures.measure(table);
FrameFigures.measure(table);
table.print();
return table.missed == 0 ? 0 : 1;
