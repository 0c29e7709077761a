namespace Quorvane.App;

/// <summary>A modal dialog with up to three commands.</summary>
public abstract class DialogBase
{
    public CommandButton? left, center, right;

    public virtual void paint(DrawContext g) { }
    public virtual void keyHook(int keyCode) { }
    public virtual void textHook(string text) { }
    public virtual void update() { }
    public virtual void show() { }
}
