namespace Quorvane.Automation;

/// <summary>Turns the lucky wheel by itself while there are tickets; it never pays with anything else.</summary>
public sealed class AutoLuckyWheel
{
    const int TurnMillis = 2000, BallsInATurn = 7, Turn = 2;
    /// <summary>So many turns without a ticket less: the server refuses.</summary>
    const int VainTurns = 3;

    static readonly AutoLuckyWheel instance = new();

    public static readonly Switch menuOn = new(), turning = new();
    static readonly ActionMenu menu = new((() => "Bắt đầu auto quay", start));

    /// <summary>-1 until the wheel has been opened, and again on the next map.</summary>
    static int ticketTemplateId = -1;
    static int wheelMap, ticketsLeft, vainTurns;
    static long lastTurn;

    public static AutoLuckyWheel gI() => instance;

    /// <summary>The lucky-wheel screen tells this first in every opening.</summary>
    public void setWheelInfo(int currencyKind, int price, int ticketTemplateId) =>
        (AutoLuckyWheel.ticketTemplateId, wheelMap) = (ticketTemplateId, TileMap.mapId);

    public static void switchOnAndOpenMenu()
    {
        menuOn.isOn = true;
        openMenu();
    }

    public static void openMenu()
    {
        if (menuOn)
            menu.open();
    }

    static void start()
    {
        if (ticketTemplateId < 0)
        {
            ModHub.report("Hãy mở vòng quay trước!");
            return;
        }
        turning.isOn = true;
        (ticketsLeft, vainTurns) = (0, 0);
    }

    public static void update()
    {
        if (TileMap.mapId != wheelMap)
            forgetWheel();
        if (!turning || SystemUtil.currentTimeMillis() - lastTurn < TurnMillis)
            return;
        lastTurn = SystemUtil.currentTimeMillis();
        int tickets = countTickets();
        vainTurns = tickets == ticketsLeft ? vainTurns + 1 : 0;
        ticketsLeft = tickets;
        if (tickets == 0 || vainTurns == VainTurns)
        {
            stop("Xong..");
            return;
        }
        // what was said about the last prizes would keep the input
        SpeechPopup.current = null;
        RequestSender.gI().luckyWheelAction(Turn, Math.Min(tickets, BallsInATurn));
    }

    static int countTickets()
    {
        int count = 0;
        foreach (var item in Char.myCharacter().bagItems)
            if (item?.template.id == ticketTemplateId)
                count += item.quantity;
        return count;
    }

    /// <summary>Hears every notice, its own too.</summary>
    public void onNotice(string text)
    {
        if (!turning)
            return;
        if (text.Contains("rương", StringComparison.OrdinalIgnoreCase) && text.Contains("đầy", StringComparison.OrdinalIgnoreCase))
            stop("Rương bạn đã đầy, kết thúc.");
        else if (text.Contains(TextTable.notEnough))
            stop("Xong..");
    }

    static void stop(string report)
    {
        turning.isOn = false;
        ModHub.report(report);
    }

    public static void forgetWheel() => (turning.isOn, ticketTemplateId, wheelMap) = (false, -1, 0);

    public static void reset()
    {
        menuOn.reset();
        (ticketTemplateId, wheelMap, ticketsLeft, vainTurns, lastTurn) = (-1, 0, 0, 0, 0);
    }
}
