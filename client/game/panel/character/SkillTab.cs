/*
 * Shows the rows on which potential is spent and turns a chosen row into a question, a menu or a
 * request. choose sends the row to offerRaises, to the special skill's request or to offerSkill;
 * the commands offered there come back through perform, which finds their action in commands by
 * number. Raises go to the server, while learning and upgrading only tell the player where to go.
 * Character values are read afresh from Char.myCharacter() at each paint and choice, so nothing
 * here has to be refreshed when they change.
 */
namespace Quorvane.Game;

/// <summary>Where potential is spent: the own values, the special skill, and the skills of the character's class.</summary>
public sealed class SkillTab : PanelView
{
    const int RaiseOnce = 9000, Upgrade = 9002, AssignKey = 9003, Learn = 9004, RaiseTen = 9006, RaiseHundred = 9007;
    /// <summary>
    /// SpecialRow must equal the length of RaisedValue.all, since the rows before it index that
    /// table directly. Skills follow: row 8 is templates[2].
    /// </summary>
    const int SpecialRow = 5, FirstSkill = 6, TextLeft = 35, NarrowLine = 120;
    const int SpecialSelected = 0xFFFB84, Special = 0xFFD084, BarBack = 0x6D646E, BarFill = 0xB6FD36;

    /// <summary>
    /// Must stay in rising order: offerRaises counts the affordable entries and then takes that
    /// many from the front.
    /// </summary>
    static readonly (int times, int action)[] raises = [(1, RaiseOnce), (10, RaiseTen), (100, RaiseHundred)];

    readonly Dictionary<int, Action<object?>> commands;

    /// <summary>What the server says of the special skill.</summary>
    public (short icon, string text)? special;

    /// <summary>
    /// Each action casts its parameter to what the offering method passed: the row as an int, the
    /// next level as a Skill, or a SkillTemplate. A command made with another type would throw when
    /// chosen. CloseMenu has no entry, so perform does nothing for it.
    /// </summary>
    public SkillTab() => commands = new()
    {
        [RaiseOnce] = row => raise((int)row!, 1),
        [RaiseTen] = row => raise((int)row!, 10),
        [RaiseHundred] = row => raise((int)row!, 100),
        [Upgrade] = static skill => tellWay((Skill)skill!, TextTable.goUpgradeSkill),
        [Learn] = static skill => tellWay((Skill)skill!, TextTable.goLearnSkill),
        [AssignKey] = static template => assignKey((SkillTemplate)template!),
    };

    protected override IReadOnlyDictionary<int, Action<object?>> actions => commands;

    static Char me => Char.myCharacter();
    /// <summary>
    /// Without a class there are no skills, and the list ends after the special row with 6 rows.
    /// </summary>
    static SkillTemplate[] templates => me.charClass?.skills ?? [];

    public override int rowCount => FirstSkill + templates.Length;
    public override int rowHeight => 30;

    protected override void paintRow(DrawContext g, int row, int y, bool isSelected)
    {
        g.setColor(row == SpecialRow ? isSelected ? SpecialSelected : Special : isSelected ? PanelRow.Selected : PanelRow.Worn);
        g.fillRect(panel.listX + 30, y, panel.listWidth - 30, rowHeight - 1);
        g.drawImage(GameScreen.slotFrameImage, panel.listX, y, AnchorConst.TOP_LEFT);
        if (row < SpecialRow)
            paintValue(g, RaisedValue.all[row], y);
        else if (row == SpecialRow)
            paintSpecial(g, y);
        else
            paintSkill(g, templates[row - FirstSkill], y);
    }

    void icon(DrawContext g, int id, int y) =>
        IconImageStore.drawIcon(g, id, panel.listX + 14, y + 14, 0, AnchorConst.VCENTER_HCENTER);

    void line(DrawContext g, TextFont font, string text, int y) => font.drawString(g, text, panel.listX + TextLeft, y, TextFont.alignLeft);

    void lineAtRight(DrawContext g, TextFont font, string text, int y) =>
        font.drawString(g, text, panel.listX + panel.listWidth - 5, y, TextFont.alignRight);

    void paintValue(DrawContext g, RaisedValue value, int y)
    {
        icon(g, value.icon, y);
        string percent = value == RaisedValue.all[^1] ? "%" : "";
        line(g, TextFont.boldBlue, $"{value.name()} {TextTable.@base}: {FormatUtil.formatThousands(value.now(me))}{percent}", y + 3);
        line(g, TextFont.regularDarkGreen, $"{GameUtil.formatMoney(value.cost(me, 1))} {TextTable.potential}: {TextTable.increaseLower} {value.gain(me)}", y + 15);
    }

    void paintSpecial(DrawContext g, int y)
    {
        // Until the special skill's text has been set, the row is only its background and slot
        // frame.
        if (special is not { } skill)
            return;
        icon(g, skill.icon, y);
        string[] lines = PanelRow.linesInTurn(skill.text, TextFont.regularDarkGreen, NarrowLine);
        for (int i = 0; i < lines.Length; i++)
            line(g, TextFont.regularDarkGreen, lines[i], y + 3 + 12 * i);
    }

    void paintSkill(DrawContext g, SkillTemplate template, int y)
    {
        icon(g, template.iconId, y);
        if (me.getSkill(template) is not { } skill)
        {
            line(g, TextFont.boldGreen, template.name, y + 3);
            if (template.skills.Length > 0)
                line(g, TextFont.regularDarkGreen, $"{TextTable.need} {GameUtil.formatMoney(template.skills[0].requiredPotential)} {TextTable.potential}", y + 15);
            return;
        }
        line(g, TextFont.boldBlue, template.name, y + 3);
        lineAtRight(g, TextFont.regularBlue, $"{TextTable.skillLevel}: {skill.level}", y + 3);
        // The highest level is tested first, so a finished skill shows that text even if it would
        // otherwise have a proficiency bar. If no next level exists below maxPoint, the second
        // line stays empty.
        if (skill.level >= template.maxPoint)
            line(g, TextFont.regularDarkGreen, TextTable.maxLevelReached, y + 15);
        else if (template.isOnDead())
            paintProficiency(g, skill, y);
        else if (nextLevel(template, skill) is { } next)
            line(g, TextFont.regularDarkGreen,
                $"{TextTable.skillLevel} {next.level} {TextTable.needLower} {GameUtil.formatMoney(next.requiredPotential)} {TextTable.potential}", y + 15);
    }

    void paintProficiency(DrawContext g, Skill skill, int y)
    {
        string label = TextTable.proficiency + ": ";
        line(g, TextFont.regularDarkGreen, label, y + 15);
        int left = panel.listX + TextLeft + TextFont.regularDarkGreen.getWidth(label);
        g.setColor(BarBack);
        g.fillRect(left, y + 19, 50, 5);
        g.setColor(BarFill);
        // 20 points of progress fill one pixel: 500 gives 25, and 1000 or more the full 50. The
        // clamp keeps the bar inside its background.
        g.fillRect(left, y + 19, Math.Clamp(skill.progress / 20, 0, 50), 5);
        lineAtRight(g, TextFont.regularDarkGreen, $"({skill.progressText()})", y + 15);
    }

    /// <summary>The levels of a skill begin with 1.</summary>
    static Skill? nextLevel(SkillTemplate template, Skill? learned) => template.skills.ElementAtOrDefault(learned?.level ?? 0);

    /// <summary>
    /// A negative row means that nothing is selected. A row past the last skill is ignored, so a
    /// class with fewer skills than before can't be indexed beyond its end.
    /// </summary>
    public override void choose(int row)
    {
        if (row < 0)
            return;
        if (me.isDying())
            GameCanvas.startOKDlg(TextTable.notWhileDying);
        else if (row < SpecialRow)
            offerRaises(row);
        else if (row == SpecialRow)
        {
            GameEvents.specialSkillAsked.tell();
            RequestSender.gI().requestSpecialSkill(0);
        }
        else if (row - FirstSkill < templates.Length)
            offerSkill(templates[row - FirstSkill]);
    }

    /// <summary>Too little potential: says so. Enough for one raise: asks. For more: offers them.</summary>
    void offerRaises(int row)
    {
        var value = RaisedValue.all[row];
        // The threshold is the price of one raise, unless the value has its own: base HP 200 needs
        // 1200, but armor 5 is offered from 55,000.
        long least = value.leastOffer?.Invoke(me) ?? value.cost(me, 1);
        if (me.pointPool < least)
        {
            GameCanvas.startOKDlg(TextTable.youOnlyHave + FormatUtil.formatThousands(me.pointPool) + TextTable.practiceToEarn + FormatUtil.formatThousands(least));
            return;
        }
        // With base HP 200 and 15,000 potential, one raise (1200) and ten (12,900) fit but a
        // hundred (219,000) doesn't, so two are offered. A value with leastOffer gets all three
        // choices without a look at their prices.
        int offered = value.leastOffer != null ? raises.Length : raises.Count(raise => me.pointPool >= value.cost(me, raise.times));
        if (offered <= 1)
        {
            string question = TextTable.doYouWantToUse + GameUtil.formatMoneyCoarse(value.cost(me, 1)) + TextTable.potentialToAdd + value.gain(me) + value.question();
            GameCanvas.startYesNoDlg(question, command(TextTable.increase, RaiseOnce, row), TextTable.cancel);
            return;
        }
        offer([.. raises.Take(offered).Select(raise => command(
            $"{TextTable.increase}\n{raise.times * value.gain(me)} {value.name()}\n-{GameUtil.formatMoney(value.cost(me, raise.times))}", raise.action, row))]);
        panel.showDetail($"|5|2|{TextTable.use} {FormatUtil.formatThousands(value.cost(me, 1))} {TextTable.potential}\n|5|2|{value.note()}");
    }

    /// <summary>
    /// Reached from the question as well as from the menu, hence the closing of a dialog first. The
    /// character isn't changed here; only the request goes out.
    /// </summary>
    static void raise(int row, int times)
    {
        GameCanvas.endDlg();
        WaitBox.awaitAnswer();
        RequestSender.gI().addPotential(row, times);
    }

    void offerSkill(SkillTemplate template)
    {
        var learned = me.getSkill(template);
        // Level n stands at index n - 1, so the learned level is itself the index of the next:
        // level 3 gives index 3, which is level 4. An unlearned skill gives the first level, and
        // the last level gives null.
        var next = nextLevel(template, learned);
        // Once this case is passed, an unlearned skill can only have next == null, so the test
        // below stops before it reads learned.level. The last branch therefore has both a learned
        // and a next level.
        if (learned == null && next != null)
            offer(command(TextTable.learn, Learn, next));
        else if (next == null || learned!.level >= template.maxPoint)
            offer(command(TextTable.addShortcut, AssignKey, template), command(TextTable.close, CloseMenu));
        else
            offer(command(TextTable.upgrade, Upgrade, next), command(TextTable.addShortcut, AssignKey, template));
        panel.showDetail(describe(template, learned, next));
    }

    static string describe(SkillTemplate template, Skill? learned, Skill? next)
    {
        string text = "|0|" + template.name + string.Concat(template.description.Select(line => "\n|4|" + line)) + "\n--";
        if (learned == null)
            return next == null ? text : $"{text}\n|2|{TextTable.notLearnt}\n|1|{TextTable.require}{price(next)}{effect(template, next, "\n|4|")}";

        text += $"\n|2|{TextTable.skillLevel}: {learned.level}{effect(template, learned, "\n|5|")}\n--";
        if (next == null || learned.level >= template.maxPoint)
            return text + "\n|0|" + TextTable.maxLevelReached;
        // A skill that grows by proficiency has no price to name, but the effect of its next level
        // is still added below.
        if (!template.isOnDead())
            text += $"\n|1|{TextTable.nextLevelRequired}{price(next)}";
        return text + "\n|4|" + template.infoText.Replace("#", next.effectValue.ToString());
    }

    static string price(Skill level) => GameUtil.formatMoneyCoarse(level.requiredPotential) + " " + TextTable.potential;

    static string effect(SkillTemplate template, Skill level, string mark)
    {
        string percent = template.manaUseType == SkillTemplate.PercentMana ? "%" : "";
        // The mark opens each line with its break and style, so callers add none. The # in
        // infoText stands for this level's effect value.
        return mark + template.infoText.Replace("#", level.effectValue.ToString())
            + mark + TextTable.kiConsume + level.energyCost + percent
            + mark + TextTable.cooldown + ": " + level.cooldownText() + "s";
    }

    /// <summary>Skills are learnt from a master, or from a book.</summary>
    static void tellWay(Skill level, string supportWay) => GameCanvas.startOKDlg(level.template.isOnDead()
        ? supportWay
        : TextTable.whenYouHave + level.requiredPotential + TextTable.upgradeForFree + level.info + TextTable.buyRecipesHint);

    static void assignKey(SkillTemplate template)
    {
        if (GameCanvas.isTouch && !Main.isPC)
            GameScreen.showTouchSkillMenu(template);
        else
            GameScreen.showKeySkillMenu(template);
    }
}
