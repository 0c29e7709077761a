namespace Quorvane.Game;

/// <summary>Skill bar, buttons and the lines at the bottom.</summary>
public sealed partial class GameScreen
{
    /// <summary>The own character lives: the skill bar is shown and can be touched.</summary>
    public static bool ownCharAlive;
    public int selectedSkillSlot = -1, pressedSkillSlot = -1, touchSkillHover = -1;

    public bool anyOverlayOpen() => false;
    public bool anyHintOpen() => false;
    public bool anyPanelOverlayOpen() => false;
    public bool touchButtonsHidden() => false;
    /// <summary>Left, repeated middle and right picture, 15 wide each, cut to clipW.</summary>
    public static void paintThreePartBar(Image? left, Image? middle, Image? right, float x, float y, int width, float clipW, DrawContext g) { }
}
