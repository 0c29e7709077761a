namespace Quorvane.Screens;

/// <summary>Asks the player for personal data on behalf of the server.</summary>
public class IdentityFormScreen : Screen;
