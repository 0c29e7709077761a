namespace Quorvane.Game;

/// <summary>Life cycle and the step of each frame.</summary>
public sealed partial class GameScreen
{
    public override void switchToMe() { }
    public override void keyHook(int key) { }
    public override void update() { }
    public void pickUpFocusedItem() { }
}
