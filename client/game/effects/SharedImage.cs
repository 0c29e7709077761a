namespace Quorvane.Game;

/// <summary>A picture that a whole class shares: loaded when it is first drawn, and anew after a reset.</summary>
public sealed class SharedImage(string path)
{
    Image? image;
    bool loaded;

    public Image? get()
    {
        if (!loaded)
        {
            loaded = true;
            image = GameCanvas.loadImage(path);
        }
        return image;
    }

    public void forget()
    {
        loaded = false;
        image = null;
    }
}
