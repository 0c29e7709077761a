namespace Quorvane.Screens;

/// <summary>Name, people and hair of a new character.</summary>
public class CreateCharacterScreen : Screen, IActionListener
{
    public static CreateCharacterScreen? instance;
    public static bool requested;
    public static TextField nameField = null!;
    public static int raceIndex, hairIndex, row;

    public static CreateCharacterScreen gI() => instance ??= new();

    public void perform(int actionId, object? parameter) { }
    public void applyRace() { }
    public static void loadDemoMaps(int[] mapIds) { }
    public void loadDemoDecor(int[] mapIds) { }
    public static new void reset() { }
}
