namespace Quorvane.Automation;

/// <summary>Looks after the disciple while it gains levels: asks how it is and eats a bean when it needs one.</summary>
public static class DiscipleCare
{
    public static readonly Switch autoDisciple = new();

    public static void update() { }

    public static void onDiscipleCall()
    {
        if (autoDisciple)
            GameScreen.getInstance().useBean();
    }
}
