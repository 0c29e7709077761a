namespace Quorvane.Practice;

/// <summary>One text in the three languages of the server list: 0 Vietnamese, 1 English, 2 Indonesian.</summary>
public sealed record Text(string vietnamese, string english, string indonesian)
{
    public const int Vietnamese = 0, English = 1, Indonesian = 2;

    public string this[int language] => language switch { Vietnamese => vietnamese, Indonesian => indonesian, _ => english };

    /// <summary>The same in every language: names.</summary>
    public static implicit operator Text(string name) => new(name, name, name);
}
