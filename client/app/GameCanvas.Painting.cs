namespace Quorvane.App;

public partial class GameCanvas
{
    public void paint(DrawContext _) { }
    public static void resetTranslate(DrawContext g) { }
    public static void paintSpinner(int x, int y, DrawContext g) { }
    public static void setWorldTranslate(DrawContext g) { }
    public void paintWaitScreen(DrawContext g) { }
}
