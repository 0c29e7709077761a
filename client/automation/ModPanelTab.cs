namespace Quorvane.Automation;

/// <summary>The automation's page of the panel.</summary>
public static class ModPanelTab
{
    public static void open() { }
}
