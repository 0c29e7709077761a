namespace Quorvane.Game;

/// <summary>
/// The smith at work, in the panel's place: the things circle him ever faster, draw together and fall apart again,
/// and at last there is something new, or they fly away.
/// </summary>
public sealed class CombineScene : PanelLayer
{
    /// <summary>How many things circle, where the first one starts, and how often they draw together.</summary>
    readonly record struct Dance(int count, int startAngle, int rounds);

    /// <summary>Stones round a thing; two things; seven alike; one that shakes; whatever was laid down.</summary>
    public const int Stones = 0, Pair = 1, Seven = 2, One = 3, Everything = 4;

    static readonly Dance[] dances = [new(5, 90, 2), new(2, 0, 1), new(7, 25, 1), new(1, 1, 4), new(0, 25, 1)];

    const int Radius = 90, RadiusStep = 5, WideningStep = 10, FarAway = 300, StoneType = 14;
    const int FastestSpin = 41, SlowestSpin = 9;
    const int WaitSteps = 10, FirstPause = 30, ResultSteps = 60;
    const int SmallLight = 114, LargeLight = 132, BurstEffect = 21, PairBurstEffect = 20, FailureEffect = 22;
    const int DimInk = 0x38213A;

    readonly int kind, npcId, resultIcon;
    readonly bool succeeds;
    readonly int[] icons;
    readonly int centreIcon = -1;
    /// <summary>On the screen.</summary>
    readonly int centreX, centreY;

    int radius = Radius, angle, spin = 1, rounds;
    int wait = WaitSteps, pause = FirstPause, resultSteps;
    bool isShrinking = true, isOver;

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
                if (items.elementAt(i)!.template.type == StoneType)
                    stone = own[i];
                else
                    centreIcon = own[i];
            Array.Fill(icons, stone);
        }
        else if (kind != Everything)
            for (int i = 0; i < icons.Length; i++)
                icons[i] = kind == One && firstIcon != -1 ? firstIcon : own.Length == 0 ? -1 : kind == Pair ? own[Math.Min(i, own.Length - 1)] : own[^1];

        var npc = GameScreen.findNpc(npcId);
        bool isAtNpc = npc != null && kind != One;
        centreX = isAtNpc ? npc!.cx - GameScreen.camX : GameCanvas.halfWidth;
        centreY = isAtNpc ? npc!.cy - GameScreen.camY - 20 : GameCanvas.halfHeight;
        say(TextTable.abracadabra);
    }

    bool isNpcShown => kind <= Seven;

    void say(string text)
    {
        if (isNpcShown)
            GameScreen.findNpc(npcId)?.addInfo(text);
    }

    public override void update()
    {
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
                rounds--;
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
                rounds--;
            pause = isShrinking ? 5 : 10;
            isShrinking = !isShrinking;
        }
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
            }
            if (resultSteps > ResultSteps)
                end();
            return;
        }
        if (resultSteps == 1)
        {
            burst(FailureEffect, -3, 25, 1);
            say(TextTable.betterLuckNextTime);
        }
        radius += WideningStep;
        if (radius >= FarAway && GameCanvas.gameTick % 20 == 0)
            end();
    }

    void burst(int effect, int dx, int dy, int loops) => AnimEffectLayers.add(new AnimEffect(effect, centreX + dx, centreY + dy, 4, loops, 1));

    void end()
    {
        var panel = GameCanvas.panel;
        panel.layer = null;
        if (kind == Everything)
            panel.hideNow();
    }

    public override void paint(DrawContext g)
    {
        GameCanvas.resetTranslate(g);
        g.fillRect(0, 0, GameCanvas.screenWidth, GameCanvas.screenHeight, DimInk, 150);
        if (isNpcShown && GameScreen.findNpc(npcId) is { } npc)
        {
            GameCanvas.setWorldTranslate(g);
            npc.paint(g);
            npc.chatBubble?.paint(g, npc.cx, npc.cy - 60, 1);
            GameCanvas.resetTranslate(g);
        }
        if (GameCanvas.gameTick % 4 == 0)
            for (int dx = -5; dx <= 5; dx += 5)
                g.drawImage(ItemMap.flareImage, centreX + dx, centreY + 15, AnchorConst.VCENTER_HCENTER);
        OverlayEffect.paintAll(OverlayEffect.panelEffects, g);
        paintIcons(g);
    }

    void paintIcons(DrawContext g)
    {
        if (isOver && succeeds)
        {
            icon(g, kind == Stones ? centreIcon : resultIcon, centreX, centreY);
            return;
        }
        icon(g, centreIcon, centreX, centreY);
        if (kind == One)
            icon(g, icons[0], centreX, centreY);
        else
            for (int i = 0; i < icons.Length; i++)
            {
                int at = angle - i * 360 / icons.Length;
                icon(g, icons[i], centreX + radius * GameUtil.cos(at) / 1024, centreY - radius * GameUtil.sin(at) / 1024);
            }
    }

    static void icon(DrawContext g, int id, int x, int y)
    {
        if (id != -1)
            IconImageStore.drawIcon(g, id, x, y, 0, AnchorConst.VCENTER_HCENTER);
    }
}
