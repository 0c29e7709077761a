namespace Quorvane.Automation;

/// <summary>One way from a map to another: on foot through an exit, or through a person's menu.</summary>
/// <param name="npcId">template of the person, -1 for a way on foot</param>
/// <param name="option">line of the menu, -1 for a way on foot</param>
/// <param name="secondOption">line of the menu that may follow, -1 for none</param>
public sealed record AutoMapLink(int to, int npcId = -1, int option = -1, int secondOption = -1)
{
    public void go()
    {
        if (npcId == -1)
            AutoMap.leaveTo(to);
        else
            talk(npcId, secondOption == -1 ? [option] : [option, secondOption]);
    }

    /// <summary>Chooses lines of somebody's menus without waiting to see them.</summary>
    public static void talk(int npcId, int[] lines)
    {
        RequestSender.gI().openNpcMenu(npcId);
        foreach (int line in lines)
            RequestSender.gI().confirmMenu(npcId, line);
    }
}
