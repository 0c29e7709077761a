namespace Quorvane.Art;

/// <summary>
/// Small pictures that a server sends by id, as "icon/ID.png" of each zoom level. Every family has a range of its own;
/// the client names some ids by itself.
/// </summary>
sealed class Icons
{
    /// <summary>A clear picture.</summary>
    public const int Nothing = 1;
    public const int Items = 100, Skills = 220, Portraits = 240, BeanTree = 270, Packs = 300, Flags = 320, Emblems = 330, PortraitsInHats = 350, Cards = 380, AlbumMonsters = 400, AlbumFaces = 430, Shields = 460, FaceCards = 480, Parts = 2000, Darts = 6000, Effects = 8000;

    readonly List<(int id, Func<Cutout> picture)> cut = [];
    readonly List<(int id, int width, int height, Action<Canvas> draw)> whole = [];

    /// <summary>A picture cut to what it fills; the cut is remembered by whoever needs its place.</summary>
    public void add(int id, Func<Cutout> picture) => cut.Add((id, picture));

    /// <summary>A picture of fixed size.</summary>
    public void add(int id, int width, int height, Action<Canvas> draw) => whole.Add((id, width, height, draw));

    static readonly HashSet<int> taken = [];

    public void write(OutputFolder world)
    {
        foreach (int id in cut.Select(icon => icon.id).Concat(whole.Select(icon => icon.id)))
            if (!taken.Add(id))
                throw new InvalidOperationException("two icons with the id " + id);
        foreach (var (id, width, height, draw) in whole)
            world.picture("icon/" + id, width, height, draw);
        foreach (var (id, draw) in cut)
            world.files(() =>
            {
                var picture = draw();
                return Canvas.zooms.Select((zoom, i) => ($"x{zoom}/icon/{id}.png", picture.png(i)));
            });
    }
}
