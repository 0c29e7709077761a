namespace Quorvane.Automation;

/// <summary>Something of the automation that is on or off. Menu, keys, chat lines and the panel's tab turn the same one.</summary>
public sealed class Switch(bool startsOn = false)
{
    readonly bool startsOn = startsOn;
    public bool isOn = startsOn;

    public void toggle() => isOn = !isOn;
    public void reset() => isOn = startsOn;

    public static implicit operator bool(Switch it) => it.isOn;
}
