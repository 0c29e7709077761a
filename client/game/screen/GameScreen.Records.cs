namespace Quorvane.Game;

public partial class GameScreen
{
    public static void readArrow() { }
    public static void readDart() { }
    public static void readEffect() { }
    public static void readPart() { }
    public static void readSkill() { }
}
