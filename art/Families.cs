namespace Quorvane.Art;

/// <summary>Every family of pictures and sounds has its own file and one line here.</summary>
public static class Families
{
    public static readonly Action<Output>[] all =
    [
        Audio.Sounds.draw,
        Interface.draw,
        Logo.draw,
        Backgrounds.draw,
        Tiles.draw,
        Decorations.draw,
        Weather.draw,
        Ships.draw,
        Vessels.draw,
        LivingWorld.draw,
    ];
}
