namespace Quorvane.Art;

/// <summary>Strips that a server sends by name: a byte with the number of frames, and the picture.</summary>
static class NamedPictures
{
    public static void add(OutputFolder world, string name, int width, int height, int frames, Action<Canvas, int> draw)
    {
        world.file("named/" + name, () => [(byte)frames]);
        world.strip("named/" + name, width, height, frames, draw);
    }
}
