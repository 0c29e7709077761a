namespace Quorvane.App;

/// <summary>Receives what the player chose: an action id and its parameter.</summary>
public interface IActionListener
{
    void perform(int actionId, object? parameter);
}
