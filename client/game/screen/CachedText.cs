namespace Quorvane.Game;

/// <summary>The text of a number that is painted in every frame and changes rarely.</summary>
sealed class CachedText(Func<long, string> format)
{
    static readonly Func<long, string> plain = static n => n.ToString(System.Globalization.CultureInfo.InvariantCulture);

    long value;
    string? text;

    public CachedText() : this(plain) { }

    public string of(long number)
    {
        if (text == null || number != value)
        {
            value = number;
            text = format(number);
        }
        return text;
    }
}
