namespace Quorvane.Screens;

/// <summary>A form whose fields the server names.</summary>
public class InputFormScreen : Screen
{
    public static InputFormScreen? instance;

    public static InputFormScreen gI() => instance ??= new InputFormScreen();
    public static new void reset() => instance = null;
}
