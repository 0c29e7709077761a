using System.Diagnostics;
using Quorvane.Art;

// Quorvane.Art FOLDER [pictures|audio]: makes everything, or one of both, in FOLDER/res, FOLDER/world and FOLDER/sounds
// Quorvane.Art FOLDER sheet FILE ZOOM PATTERN...: lays finished pictures side by side, to look at them
// Quorvane.Art FOLDER figure FILE ZOOM HEAD BODY: all 33 frames of somebody, by part ids
// Quorvane.Art FOLDER sounds: level, brightness and likeness of every sound, to judge without ears
string folder = args.Length > 0 ? args[0] : "artifacts";
if (args.Length > 4 && args[1] == "sheet")
    return Sheet.make(folder, args[2], int.Parse(args[3]), args[4..]);
if (args.Length > 5 && args[1] == "figure")
    return FigureSheet.make(args[2], int.Parse(args[3]), int.Parse(args[4]), int.Parse(args[5]));
if (args.Length > 1 && args[1] == "sounds")
    return Quorvane.Art.Audio.Sounds.check();

var clock = Stopwatch.StartNew();
var output = new Output(folder);
string part = args.Length > 1 ? args[1] : "art";
try
{
    foreach (var draw in Families.all)
        draw(output);
    Output.write(part switch
    {
        "pictures" => [output.res, output.world],
        "audio" => [output.sounds],
        _ => [output.sounds, output.res, output.world], // one track takes longer than any picture
    });
}
catch (Exception e)
{
    Console.Error.WriteLine("art : error : " + e); // so the build says why it fails, even when quiet
    return 1;
}
Console.WriteLine($"{part} made in {clock.Elapsed.TotalSeconds:0.0} s");
return 0;
