namespace Quorvane.Engine;

public enum InputKind { none, pointerDown, pointerMove, pointerUp, wheel, keyDown, keyUp, text, composing, leave, pause, resume, quit }

/// <summary>One thing the player did. Positions are pixels of the picture, whatever size the window has.</summary>
public readonly record struct InputEvent(InputKind kind)
{
    public float x { get; init; }
    public float y { get; init; }
    /// <summary>Steps of the wheel, positive away from the player.</summary>
    public float wheel { get; init; }
    /// <summary>Printable keys are their lower-case character; the others are listed in Keys.</summary>
    public int key { get; init; }
    public bool shift { get; init; }
    /// <summary>The key is held and repeats itself.</summary>
    public bool repeat { get; init; }
    /// <summary>What the keyboard layout or the input method made of the keys. A key has its own only while no text is taken: none will follow it.</summary>
    public string? text { get; init; }
}

/// <summary>Codes of the keys that print nothing.</summary>
public static class Keys
{
    public const int backspace = 8, tab = 9, enter = 13, escape = 27,
        up = 273, down = 274, right = 275, left = 276, f1 = 282, f12 = 293;
}
