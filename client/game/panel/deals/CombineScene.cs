namespace Quorvane.Game;

/// <summary>
/// The smith at work, in the panel's place: the things circle above him ever faster, draw together and fall apart again,
/// and at last there is something new, or they fly away.
/// </summary>
public sealed class CombineScene : PanelLayer
{
    /// <summary>How many things circle, where the first one starts, and how often they draw together.</summary>
    readonly record struct Dance(int count, int startAngle, int rounds);

    /// <summary>Stones round a thing; two things; seven alike; one that shakes; whatever was laid down.</summary>
    public const int Stones = 0, Pair = 1, Seven = 2, One = 3, Everything = 4;

    static readonly Dance[] dances = [new(5, 90, 2), new(2, 0, 1), new(7, 25, 1), new(1, 1, 4), new(0, 25, 1)];

    const int Radius = 90, RadiusStep = 5, WideningStep = 10, FarAway = 300;
    const int FastestSpin = 41, SlowestSpin = 9;
    const int WaitSteps = 10, FirstPause = 30, ResultSteps = 60;
    const int SmallLight = 114, LargeLight = 132, BurstEffect = 21, PairBurstEffect = 20, FailureEffect = 22;
    /// <summary>The things float so far above the smith's feet.</summary>
    const int AboveSmith = 74;
    /// <summary>From the circle to the edge of a low window.</summary>
    const int Edge = 12, BubbleHeight = 38, BubbleReach = 54;
    const int Dusk = 0x1D1533, DuskOpacity = 200, DuskSteps = 12;

    static readonly SharedImage[] lights = [new("/e/forge0.png"), new("/e/forge1.png")];

    readonly int kind, npcId, resultIcon;
    readonly bool succeeds;
    readonly int[] icons;
    readonly int centreIcon = -1;
    /// <summary>The bag's slot whose thing is worked on; -1 when something else comes out.</summary>
    readonly int slot = -1;
    /// <summary>On the screen.</summary>
    readonly int centreX, centreY, nameY;

    int radius = Radius, angle, spin = 1, rounds;
    int wait = WaitSteps, pause = FirstPause, steps, resultSteps;
    bool isShrinking = true, isOver;
    string resultName = "";
    readonly InfoBubbleBox words = new();

    public override bool replacesPanel => true;

    public CombineScene(int kind, bool succeeds, ObjectList<Item> items, int npcId, int resultIcon, int firstIcon = -1)
    {
        (this.kind, this.succeeds, this.npcId, this.resultIcon) = (kind, succeeds, npcId, resultIcon);
        int[] own = new int[items.size()];
        for (int i = 0; i < own.Length; i++)
            own[i] = items.elementAt(i)!.template.iconId;
        var dance = dances[kind];
        (angle, rounds) = (dance.startAngle, dance.rounds);
        icons = kind == Everything ? own : new int[dance.count];
        if (kind == Stones)
        {
            int stone = -1;
            for (int i = 0; i < own.Length; i++)
                if (items.elementAt(i)!.template.type == ItemTemplate.Stone)
                    stone = own[i];
                else
                    (centreIcon, slot) = (own[i], items.elementAt(i)!.index);
            Array.Fill(icons, stone);
        }
        else if (kind != Everything)
            for (int i = 0; i < icons.Length; i++)
                icons[i] = kind == One && firstIcon != -1 ? firstIcon : own.Length == 0 ? -1 : kind == Pair ? own[Math.Min(i, own.Length - 1)] : own[^1];

        var npc = GameScreen.findNpc(npcId);
        bool isAtNpc = kind != One && npc?.isInScreen() == true;
        centreX = isAtNpc ? npc!.cx - GameScreen.camX : GameCanvas.halfWidth;
        centreY = isAtNpc ? Math.Max(GameCanvas.screenHeight / 3, npc!.cy - GameScreen.camY - AboveSmith) : GameCanvas.halfHeight;
        nameY = isAtNpc ? npc!.cy - GameScreen.camY + 6 : centreY + 22;
        say(TextTable.abracadabra);
    }

    bool isNpcShown => kind <= Seven;

    /// <summary>Above the work; the smith's own bubble would lie on it.</summary>
    void say(string text)
    {
        words.finish();
        if (isNpcShown)
            words.addInfo(text, InfoBubbleBox.TypeNotice, null, false);
    }

    // ---- steps

    public override void update()
    {
        steps++;
        words.update();
        wait = Math.Max(0, wait - 1);
        pause = Math.Max(0, pause - 1);
        if (wait > 0)
            return;
        if (isOver)
            showResult();
        else if (rounds < 1)
            isOver = GameCanvas.gameTick % 20 == 0;
        else
            dance();
    }

    void dance()
    {
        if (GameCanvas.gameTick % 20 == 0)
        {
            if (kind != One)
                TemplateEffect.create(LargeLight, centreX, centreY, 2);
            TemplateEffect.create(SmallLight, centreX, centreY + 20, 2);
        }
        if (kind == One)
        {
            if (GameCanvas.gameTick % 10 == 0)
            {
                burst(BurstEffect, -10, 25, 1);
                strike();
            }
            return;
        }
        if (GameCanvas.gameTick % 2 == 0)
            spin = isShrinking ? Math.Min(FastestSpin, spin + 2) : Math.Max(SlowestSpin, spin - 2);
        if (pause == 0)
            breathe();
        angle = (angle - spin + 360) % 360;
    }

    /// <summary>Draws together, rests on a tenth step, and opens again.</summary>
    void breathe()
    {
        if (isShrinking && radius > 0)
            radius -= RadiusStep;
        else if (!isShrinking && radius < Radius)
            radius += RadiusStep;
        else if (GameCanvas.gameTick % 10 == 0)
        {
            if (isShrinking)
                strike();
            pause = isShrinking ? 5 : 10;
            isShrinking = !isShrinking;
        }
    }

    /// <summary>The hammer falls, and a round is over.</summary>
    void strike()
    {
        rounds--;
        SoundAndOptions.gI().playLaunchA();
    }

    void showResult()
    {
        resultSteps++;
        if (succeeds)
        {
            if (resultSteps == 1)
            {
                burst(kind == Seven ? PairBurstEffect : BurstEffect, kind == Seven ? -3 : -10, kind == Seven ? 15 : 25, kind == Seven ? 2 : 1);
                say(TextTable.congratulationsDear);
                SoundAndOptions.gI().playSkillSoundB();
                resultName = findResult() is { } item ? ItemLabel.of(item).name : "";
            }
            if (resultSteps > ResultSteps)
                end();
            return;
        }
        if (resultSteps == 1)
        {
            burst(FailureEffect, -3, 25, 1);
            say(TextTable.betterLuckNextTime);
            SoundAndOptions.gI().playSkillSoundC();
        }
        radius += WideningStep;
        if (radius >= FarAway && GameCanvas.gameTick % 20 == 0)
            end();
    }

    /// <summary>The bag has come anew in the meantime.</summary>
    Item? findResult()
    {
        var bag = Char.myCharacter().bagItems;
        return slot >= 0 ? bag.ElementAtOrDefault(slot) : Array.Find(bag, item => item?.template.iconId == resultIcon);
    }

    void burst(int effect, int dx, int dy, int loops) => AnimEffectLayers.add(new AnimEffect(effect, centreX + dx, centreY + dy, 4, loops, 1));

    void end()
    {
        var panel = GameCanvas.panel;
        panel.layer = null;
        Sight.endPress(); // whoever has gone on clicking doesn't mean the next piece
        if (kind == Everything)
            panel.close();
    }

    // ---- the picture

    public override void paint(DrawContext g)
    {
        GameCanvas.resetTranslate(g);
        g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight, Dusk, DuskOpacity * Math.Min(steps, DuskSteps) / DuskSteps);
        if (!isOver || succeeds)
            g.drawImage(lights[GameCanvas.gameTick / 4 % lights.Length].get(), centreX, centreY, AnchorConst.VCENTER_HCENTER);
        if (isNpcShown && GameScreen.findNpc(npcId) is { } npc)
        {
            GameCanvas.setWorldTranslate(g);
            npc.paint(g);
            GameCanvas.resetTranslate(g);
        }
        if (GameCanvas.gameTick % 4 == 0)
            for (int dx = -5; dx <= 5; dx += 5)
                g.drawImage(ItemMap.flareImage, centreX + dx, centreY + 15, AnchorConst.VCENTER_HCENTER);
        OverlayEffect.paintAll(OverlayEffect.panelEffects, g);
        paintIcons(g);
        words.paint(g, Math.Clamp(centreX, BubbleReach, GameCanvas.screenWidth - BubbleReach), Math.Max(BubbleHeight, centreY - 12), 1);
        if (resultName != "")
            TextFont.boldYellow.drawOverWorld(g, resultName, centreX, nameY, TextFont.alignCenter);
    }

    void paintIcons(DrawContext g)
    {
        if (isOver && succeeds)
        {
            // what is new comes up with a hop
            icon(g, kind == Stones ? centreIcon : resultIcon, centreX, centreY - Math.Max(0, 10 - Math.Abs(resultSteps - 10)));
            return;
        }
        icon(g, centreIcon, centreX, centreY);
        if (kind == One)
            icon(g, icons[0], centreX + GameCanvas.gameTick % 3 - 1, centreY);
        else
            for (int i = 0; i < icons.Length; i++)
                paintOnCircle(g, icons[i], angle - i * 360 / icons.Length);
    }

    /// <summary>In a low window the circle is smaller, so that nothing leaves the picture too early.</summary>
    int fit(int radius) => radius * Math.Min(Radius, Math.Min(centreY, GameCanvas.screenHeight - centreY) - Edge) / Radius;

    /// <summary>With sparks on the way that it has come.</summary>
    void paintOnCircle(DrawContext g, int id, int at)
    {
        const int sparks = 5;
        int distance = fit(radius);
        for (int spark = sparks; spark > 0 && distance > 0; spark--)
        {
            int behind = at + 6 + spark * (4 + spin / 4), size = spark < 3 ? 3 : 2;
            g.fillRect(centreX + distance * GameUtil.cos(behind) / 1024 - 1, centreY - distance * GameUtil.sin(behind) / 1024 - 1, size, size, 0xFFE48C, 230 - spark * 38);
        }
        icon(g, id, centreX + distance * GameUtil.cos(at) / 1024, centreY - distance * GameUtil.sin(at) / 1024);
    }

    static void icon(DrawContext g, int id, int x, int y)
    {
        if (id != -1)
            IconImageStore.drawIcon(g, id, x, y, 0, AnchorConst.VCENTER_HCENTER);
    }
}
