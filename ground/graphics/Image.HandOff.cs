namespace Quorvane.Graphics;

public partial class Image
{
    static readonly HandOff requests = new();

    /// <summary>Any thread: the main thread makes the picture in its next step. Null after half a second without one.</summary>
    public static Image? createOnMain(Func<Image?> create)
    {
        if (HandOff.isMainThread())
            return create();
        requests.ask("image", create, out var image, waitMillis: 500, withdraw: true);
        return image;
    }

    /// <summary>Makes a picture that another thread asked for; called on every step.</summary>
    public static void serviceCreateRequests() => requests.serve();

    public static void reset() => requests.reset();
}
