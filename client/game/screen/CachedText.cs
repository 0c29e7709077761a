namespace Quorvane.Game;

/// <summary>A text that is painted in every frame and made anew only when what it tells has changed.</summary>
class CachedText<T>(Func<T, string> format) where T : IEquatable<T>
{
    T? value;
    string? text;

    public string of(T newValue)
    {
        if (text == null || !newValue.Equals(value))
        {
            value = newValue;
            text = format(newValue);
        }
        return text;
    }
}

/// <summary>The same for a number.</summary>
sealed class CachedText(Func<long, string> format) : CachedText<long>(format)
{
    static readonly Func<long, string> plain = static n => n.ToString(System.Globalization.CultureInfo.InvariantCulture);

    public CachedText() : this(plain) { }
}
