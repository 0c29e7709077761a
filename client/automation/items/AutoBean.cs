namespace Quorvane.Automation;

/// <summary>Eats, harvests, asks for and gives away healing beans.</summary>
public static class AutoBean
{
    const int StepMillis = 1000, AskMillis = 5 * 60_000;
    const int FewBeans = 9;
    const string HpRecord = "AutoPeanPercentHP", MpRecord = "AutoPeanPercentMP";

    public static readonly Switch eating = new(), asking = new(), giving = new(), harvesting = new();

    /// <summary>As they are kept, and offered in the menu.</summary>
    static readonly (string name, Switch it, string record)[] switches =
    [
        ("Ăn Đậu", eating, "AutoPeanIsEat"), ("Thu Đậu", harvesting, "AutoPeanIsHarvest"),
        ("Xin Đậu", asking, "AutoPeanIsAsk"), ("Cho Đậu", giving, "AutoPeanIsGive"),
    ];

    /// <summary>A bean is eaten at or below these.</summary>
    public static int hpPercent = 20, mpPercent = 20;
    static long lastStep, lastAsked, treeMenuEnd;
    /// <summary>Wishes of the clan, with what they had received when this player gave.</summary>
    static readonly HashSet<(int wish, int received)> given = [];

    static readonly NumberPrompt hpPrompt = new("Nhập % HP:", "% HP", percent => setPercent(ref hpPercent, HpRecord, "HP", percent), () => TextTable.wrongQuantity);
    static readonly NumberPrompt mpPrompt = new("Nhập % MP:", "% MP", percent => setPercent(ref mpPercent, MpRecord, "MP", percent), () => TextTable.wrongQuantity);

    static readonly ActionMenu menu = new(
    [
        .. switches.Select(entry),
        (() => $"HP Dưới\n[{hpPercent}%]", hpPrompt.open),
        (() => $"MP Dưới\n[{mpPercent}%]", mpPrompt.open),
    ]);

    static (Func<string?>, Action) entry((string name, Switch it, string record) row)
    {
        return (() => ActionMenu.withStatus(row.name, row.it), turn);

        void turn()
        {
            ActionMenu.turn(row.name, row.it);
            RecordStore.saveInt(row.record, row.it ? 1 : 0);
        }
    }

    public static void openMenu() => menu.open();

    public static void loadSettings()
    {
        (hpPercent, mpPercent) = (load(HpRecord), load(MpRecord));
        foreach (var (_, it, record) in switches)
            it.isOn = RecordStore.loadInt(record) == 1;

        static int load(string record) => RecordStore.loadInt(record) is > 0 and <= 100 and var percent ? percent : 20;
    }

    static void setPercent(ref int value, string record, string name, int percent)
    {
        if (percent is < 1 or > 100)
        {
            ModHub.report("Chỉ được nhập 1-100");
            return;
        }
        value = percent;
        RecordStore.saveInt(record, percent);
        ModHub.report($"Ăn đậu khi {name} dưới {percent}%");
    }

    public static void update()
    {
        long now = SystemUtil.currentTimeMillis();
        if (now < treeMenuEnd)
            dropTreeMenu();
        if (now - lastStep < StepMillis || Char.myCharacter().isDying())
            return;
        lastStep = now;
        if (eating && GameScreen.beanCount > 0 && isLow())
            GameScreen.getInstance().useBean();
        if (harvesting && isHarvestDue())
            harvest();
        if (asking && Char.myCharacter().clan != null && GameScreen.beanCount <= FewBeans && now - lastAsked >= AskMillis)
        {
            lastAsked = now;
            RequestSender.gI().clanMessage(1, null, -1);
        }
        if (giving && GameScreen.beanCount > 0)
            give();
    }

    /// <summary>One bean to the first who still waits. A wish that hasn't come nearer by it is left to others.</summary>
    static void give()
    {
        var wishes = GameCanvas.panel.view<ClanTab>().messages.entries;
        for (int i = 0; i < wishes.size(); i++)
        {
            if (wishes.elementAt(i) is not { type: InboxEntry.BeanRequest, actions: not null, isComplete: false } wish
                || !given.Add((wish.id, wish.received)))
                continue;
            RequestSender.gI().clanEntryRequest(wish.id);
            return;
        }
    }

    static bool isLow()
    {
        var me = Char.myCharacter();
        return me.hp <= me.hpMax * (long)hpPercent / 100 || me.mp <= me.mpMax * (long)mpPercent / 100;
    }

    /// <summary>Where a ripe tree stands, and as long as there is use and room for more beans.</summary>
    public static bool isHarvestDue() => GameScreen.beanTree is { beans: > 0 } && GameScreen.beanCount <= FewBeans
        && (GameScreen.beanCount > 0 || !GameScreen.isBagFull());

    /// <summary>Chooses from the tree's menu before it can open.</summary>
    public static void harvest()
    {
        const int Tree = 4, MenuMillis = 2000;
        RequestSender.gI().openNpcMenu(Tree);
        RequestSender.gI().menuAction(Tree, 0, 0);
        treeMenuEnd = SystemUtil.currentTimeMillis() + MenuMillis;
    }

    /// <summary>The server opens the menu all the same.</summary>
    static void dropTreeMenu()
    {
        if (GameCanvas.menu is { showing: true } menu && menu.items.elementAt(0)?.actionId == GameCanvas.UseBeanTreeAction)
            menu.drop();
    }

    public static void reset()
    {
        (hpPercent, mpPercent) = (20, 20);
        lastStep = lastAsked = treeMenuEnd = 0;
        given.Clear();
    }
}
