using System.Globalization;

namespace Quorvane.Game;

/// <summary>
/// One line of a notice or a dialogue, read once. "--" is a rule; "|colour|text" and "|colour|alignment|text" are marked;
/// "&lt;seconds&gt;caption" counts down, but only in a dialogue. Players' chat comes this way too: what doesn't read well is plain text.
/// </summary>
public readonly struct MarkedLine
{
    const int PlainColour = -1;

    /// <summary>The line as it was written.</summary>
    public readonly string source;
    public readonly string text;
    public readonly int colour;
    public readonly int align;
    /// <summary>Start of a countdown; 0 for other lines.</summary>
    public readonly int seconds;
    public readonly bool isRule;

    MarkedLine(string source, int previousColour, bool mayCountDown)
    {
        this.source = text = source;
        colour = previousColour;
        align = TextFont.alignCenter;
        if (source.StartsWith("--", StringComparison.Ordinal))
        {
            isRule = true;
            return;
        }
        if (source.StartsWith('|'))
            readMark(source, ref text, ref colour, ref align);
        if (mayCountDown && text.StartsWith('<') && text.IndexOf('>') is > 0 and var end && readNumber(text[1..end], out int start) && start > 0)
        {
            seconds = start;
            text = text[(end + 1)..];
        }
    }

    /// <summary>The colour of a marked line holds for the unmarked lines after it.</summary>
    public static MarkedLine[] read(string[] lines, bool mayCountDown = true)
    {
        var result = new MarkedLine[lines.Length];
        int colour = PlainColour;
        for (int i = 0; i < lines.Length; i++)
        {
            result[i] = new MarkedLine(lines[i] ?? "", colour, mayCountDown);
            colour = result[i].colour;
        }
        return result;
    }

    static void readMark(string line, ref string text, ref int colour, ref int align)
    {
        string[] parts = line.Split('|');
        if (parts.Length < 3 || !readNumber(parts[1], out int newColour))
            return;
        if (parts.Length == 4)
        {
            if (!readNumber(parts[2], out int newAlign))
                return;
            align = newAlign;
            text = parts[3];
        }
        else if (parts.Length == 3)
        {
            text = parts[2];
        }
        colour = newColour;
    }

    static bool readNumber(string digits, out int number) =>
        int.TryParse(digits, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    /// <summary>The font of a colour code on a light ground.</summary>
    public TextFont font => fontOf(colour);

    public static TextFont fontOf(int colour) => colour switch
    {
        0 => TextFont.boldBrown,
        1 => TextFont.boldGreen,
        2 => TextFont.boldBlue,
        3 => TextFont.regularRed,
        4 => TextFont.regularGreen,
        5 => TextFont.regularBlue,
        7 => TextFont.boldRed,
        8 => TextFont.boldYellow,
        _ => TextFont.regularBlack,
    };

    /// <summary>The font of a colour code on a dark ground.</summary>
    public TextFont lightFont => colour switch
    {
        0 => TextFont.boldWhite,
        1 => TextFont.outlineGreen,
        2 => TextFont.outlineRed,
        _ => TextFont.regularWhite,
    };
}
