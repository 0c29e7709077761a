namespace Quorvane.Game;

/// <summary>Where something stands in a painted frame, in the pixels of the map or of the screen.</summary>
readonly record struct Box(int left, int top, int width, int height)
{
    public Box onMap => this with { left = left + GameScreen.camX, top = top + GameScreen.camY };

    public Box onScreen => this with { left = left - GameScreen.camX, top = top - GameScreen.camY };

    public bool meets(in Box other) =>
        left < other.left + other.width && other.left < left + width && top < other.top + other.height && other.top < top + height;
}
