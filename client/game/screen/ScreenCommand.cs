namespace Quorvane.Game;

/// <summary>Numbers of the game screen's own commands: a button without a listener carries one, the screen's table says what it does.</summary>
public static class ScreenCommand
{
    public const int OpenPanel = 11000, FindFocus = 11001, AnswerNpc = 11057, UseSkill = 12004;

    /// <summary>Performed when the player has walked up to the target: the same action again.</summary>
    public const int ActOnArrival = 8002;
    /// <summary>The same for a thing on the ground, whatever else is in focus.</summary>
    public const int PickUpOnArrival = 8003;

    /// <summary>Opens the list about the one in focus; the others are its commands.</summary>
    public const int Inspect = 11111, MakeFriend = 11112, Trade = 11113, ServerChoice = 11115, Duel = 2003, Practice = 2004, InviteToClan = 110391;

    /// <summary>Answers to what others ask.</summary>
    public const int AcceptDuel = 2000, AcceptPractice = 2005, AcceptTrade = 11114, AcceptClan = 12002, RefuseClan = 12003, Refuse = 2009;

    public const int PlaceOnTouchBar = 11120, PlaceOnKeyBar = 11121;

    /// <summary>The menu of the fallen; its lines follow their base, from 1 on: wait, go home, get up.</summary>
    public const int FallenMenu = 11038, FallenChoices = 110380;

    /// <summary>Merges with the disciple for good.</summary>
    public const int FuseForever = 888351;
}
