namespace Quorvane.Automation;

/// <summary>Trains on monsters by itself, as <see cref="AutoKillConfig"/> says.</summary>
public static class AutoTraining
{
    public static void update() { }
}
