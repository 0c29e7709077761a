namespace Quorvane.Automation;

/// <summary>Something of the automation that is on or off. Menu, keys, chat lines and the panel's tab turn the same one.</summary>
public sealed class Switch(bool startsOn = false)
{
    readonly bool startsOn = startsOn;
    Switch[] rivals = [];
    public bool isOn = startsOn;

    /// <summary>The one that goes on switches the other off, whichever way it is turned.</summary>
    public void keepApartFrom(params Switch[] others)
    {
        rivals = others;
        foreach (Switch other in others)
            other.rivals = [this];
    }

    public void toggle()
    {
        isOn = !isOn;
        foreach (Switch rival in rivals)
            rival.isOn &= !isOn;
    }

    public void reset() => isOn = startsOn;

    public static implicit operator bool(Switch it) => it.isOn;
}
