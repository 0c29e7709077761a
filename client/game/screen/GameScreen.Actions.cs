namespace Quorvane.Game;

/// <summary>Menu and button actions, invitations and chat.</summary>
public sealed partial class GameScreen
{
    public CountdownDialog? inviteDialog;
    public static int selectedZone;
    public int zoneRequestValue = -1;
    public static bool chatInputOpen;

    public void perform(int actionId, object? parameter) { }
    public void onChatFromMe(string text, string to) { }
    public void onCancelChat() { }

    public void selectSkill(Skill? skill, bool fromKey) { }
    public static void sendKeySkills() { }
    public static void sendTouchSkills() { }
    public static void placeKeySkill(Skill skill, int slot) { }
    public void showOptionMenu() { }
    public void openMainPanel() { }
    public void showInviteDialog(string text, CommandButton accept, CommandButton refuse) { }
    public void showTradeInvite(int charId) { }
    public void showInviteByKind(int charId, int extra, string text, sbyte kind) { }
    public void showInviteWithPair(string text, int first, int second) { }
}
