namespace Quorvane.Game;

/// <summary>A frame sequence made of icons; template n is entry n - 1 of the table.</summary>
public sealed class EffectTemplate
{
    public int id;
    public EffectTemplateFrame[] frames = [];

    /// <summary>Asks for all pictures at once: one that is missed when its frame comes is never seen.</summary>
    public void fetchPictures()
    {
        foreach (var frame in frames)
            IconImageStore.fetch(frame.imageId);
    }
}

/// <summary>One icon and where its centre lies from the effect's point.</summary>
public sealed class EffectTemplateFrame
{
    public int dx, dy, imageId;
}
