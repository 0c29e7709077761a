namespace Quorvane.World;

// Short-lived modes: hit flash, sleep, special pose, recovery, buffs, and what shows at rest.
public partial class Char
{
    const int LongestPose = 500;

    public bool hitFlash;
    public int hitFlashTicks;
    /// <summary>Ticks left in the pose after a hit.</summary>
    public sbyte attackPoseTicks;
    /// <summary>Asleep: eyes closed.</summary>
    public bool blinkNow;
    public int sleepSeconds;
    public long sleepTickTime;
    /// <summary>In the special pose, eyes open.</summary>
    public bool noBlink;
    public int modeTicks;
    /// <summary>Recovering HP and MP.</summary>
    public bool isCharging;
    public long modeStartTime, modeNow;
    public int idleTicks;
    public bool labelVisible = true;
    public CommandButton? inspectButton;

    static bool everyTick(int n) => GameCanvas.gameTick % n == 0;

    // --- hits and values ---

    public void showHit()
    {
        flashBars();
        attackPoseTicks = 6;
        EffectInstance.create(8, this, 1);
        hitFlash = true;
        hitFlashTicks = 0;
    }

    /// <summary>The bars belong to the player: a blow on somebody else leaves them alone.</summary>
    void flashBars()
    {
        if (!isMe)
            return;
        var screen = GameScreen.getInstance();
        screen.hpFlash = true;
        screen.hpFlashTicks = 0;
        flashMpBar();
    }

    static void flashMpBar()
    {
        var screen = GameScreen.getInstance();
        screen.mpFlash = true;
        screen.mpFlashTicks = 0;
    }

    void updateShownHp()
    {
        if (hitFlash)
            hitFlash = ++hitFlashTicks < 20;
        else if (hp < hpShown)
            hpShown -= Math.Max((hpShown - hp) / 2, 1);
        else
            hpShown = hp;
    }

    void updateCountdown()
    {
        if (countdownSeconds == 0)
            return;
        countdownNow = SystemUtil.currentTimeMillis();
        if (countdownNow - countdownLastTime < 1000)
            return;
        countdownLastTime = countdownNow;
        countdownSeconds--;
    }

    void updateBuffs()
    {
        if (hp <= 0)
            return;
        if (GameCanvas.pulseShort)
        {
            for (int i = 0; i < buffs.size(); i++)
                applyBuff(buffs.elementAt(i)!);
        }
        if (GameCanvas.pulseLong)
        {
            hp = more(hp, Math.Max(hpRegen, 0));
            mp = more(mp, Math.Max(mpRegen, 0));
        }
        hp = Math.Min(hp, hpMax);
        mp = Math.Min(mp, mpMax);
    }

    void applyBuff(CharBuff buff)
    {
        switch (buff.template.kind)
        {
            case BuffTemplate.HealBoth or BuffTemplate.InvisibleAndHealBoth:
                hp = more(hp, buff.param);
                mp = more(mp, buff.param);
                break;
            case BuffTemplate.HealHp or BuffTemplate.HealHpToo:
                hp = more(hp, buff.param);
                break;
            case BuffTemplate.Poison:
                hp = Math.Max(hp - (int)(hpMax * 3L / 100), 1);
                break;
        }
    }

    // --- sleep, special pose, recovery ---

    /// <summary>Puts to sleep, or wakes with 0 seconds. Who charges a skill stays awake.</summary>
    public void sleepFor(int seconds)
    {
        if (isChargingSkill || isRising)
            return;
        blinkNow = seconds > 0;
        sleepSeconds = seconds;
        sleepTickTime = SystemUtil.currentTimeMillis();
        if (isMe && !isDying())
            lockMove = blinkNow;
    }

    void sleep()
    {
        if (everyTick(5))
            EffectInstance.create(113, cx, cy, 1);
        frame = 23;
        long now = SystemUtil.currentTimeMillis();
        if (now - sleepTickTime > 999)
        {
            sleepTickTime = now;
            if (--sleepSeconds < 0)
            {
                blinkNow = false;
                chargeDuration = 0;
                if (isMe)
                    lockMove = false;
            }
        }
        if (TileMap.flagsAtTile(cx / TileMap.tileSize, cy / TileMap.tileSize) != 0)
            return;
        bob();
        idleTicks++;
    }

    void holdSpecialPose()
    {
        lockMove = true;
        frame = 17;
        if (everyTick(5))
        {
            EffectInstance.create(154, cx, cy - 10, 2);
            EffectInstance.create(1, cx, cy + 10, 1);
        }
        if (++modeTicks > LongestPose)
            noBlink = lockMove = false;
    }

    void recover()
    {
        frame = 17;
        if (everyTick(4))
            EffectInstance.create(1, cx, cy + GameCanvas.groundOffset, 1);
        if (!isMe)
            return;
        long now = SystemUtil.currentTimeMillis();
        if (now - modeStartTime <= 999)
            return;
        modeStartTime = now;
        int percent = mySkill?.effectValue ?? 0;
        GameUtil.log("%= " + percent);
        int gainHp = percentOf(hpMax, percent), gainMp = percentOf(mpMax, percent);
        hp = more(hp, gainHp);
        mp = more(mp, gainMp);
        int textY = cy - height - 20;
        if (hp < hpMax)
            GameScreen.startFlyText("+" + gainHp + " " + TextTable.hp, cx, textY, 0, -2, TextFont.kindGreenOutline);
        if (mp < mpMax)
            GameScreen.startFlyText("+" + gainMp + " " + TextTable.ki, cx, textY, 0, -2, TextFont.kindBlueOutline);
        RequestSender.gI().skillAction(2);
    }

    /// <summary>Ends at the largest number: heroes come near it.</summary>
    static int more(int value, int gain) => (int)Math.Min((long)value + gain, int.MaxValue);

    static int percentOf(int value, int percent) => (int)((long)value * percent / 100);

    void endRecovery()
    {
        if (!isCharging)
            return;
        isCharging = false;
        if (isMe)
            RequestSender.gI().skillAction(3);
    }

    // --- chat, and the button above a focused player ---

    public void addInfo(string text)
    {
        if (text.StartsWith("Sư phụ ơi", StringComparison.Ordinal))
            GameEvents.discipleCall.tell();
        chatBubble ??= new InfoBubbleBox();
        chatBubble.addInfo(text, 0, null, false);
    }

    void updateInspectButton()
    {
        if (charFocus is not { } focus || !canInspect(focus))
        {
            inspectButton = null;
            return;
        }
        inspectButton ??= new CommandButton(TextTable.select, ScreenCommand.Inspect);
        // above both names, however tall the heads
        int names = Math.Max(focus.nameTop() + focus.nameLift, nameTop() + nameLift + focus.cy - cy);
        inspectButton.y = focus.cy - GameScreen.camY - Math.Max(focus.height + 30, names + 20);
        inspectButton.x = GameScreen.besideInfoPanel(focus.cx - GameScreen.camX, inspectButton.y);
    }

    bool canInspect(Char focus) =>
        focus.charId >= 0
        && focus.cx > 100 && focus.cx < TileMap.pixelWidth - 100
        && Math.Abs(focus.cx - cx) < 60 && Math.Abs(focus.cy - cy) < 40
        && !isPkFlag()
        && TileMap.mapId is not (51 or 52)
        && GameCanvas.panel.commandList.size() > 0
        && GameScreen.getInstance().inviteDialog == null
        && enterExitUnder() == null && offlineExitUnder() == null;

    /// <summary>The name is left out while somebody else stands too close.</summary>
    public void updateLabelVisibility()
    {
        if (!everyTick(20) || charId < 0)
            return;
        labelVisible = true;
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
        {
            if (GameScreen.charsOnMap.elementAt(i) is not { } other || other == this)
                continue;
            int dx = Math.Abs(other.cx - cx), above = cy - other.cy;
            if ((above == 0 && dx < 35) || (above is >= 1 and <= 31 && dx <= 23))
            {
                labelVisible = false;
                return;
            }
        }
        for (int i = 0; i < GameScreen.npcsOnMap.size(); i++)
        {
            if (GameScreen.npcsOnMap.elementAt(i) is { } npc && npc.cy == cy && Math.Abs(npc.cx - cx) <= 23)
            {
                labelVisible = false;
                return;
            }
        }
    }

    // --- at rest ---

    /// <summary>The glow of the strong: the longer they stand, the more of it.</summary>
    public void updateIdleEffects()
    {
        if (GameCanvas.panel.isShown || hiddenBody || offScreenFlag || nameDollar || nameHash)
            return;
        if (auraId >= 0 && !(isMe && showOwnAura))
            return;
        idleTicks++;
        if (powerLevel is < 9 or > 13)
            return;
        if (idleTicks is 40 or 50 && !GameCanvas.lowGraphic)
        {
            DustPuff.startBoth(cx, cy);
            addGroundEffect(1);
        }
        if (idleTicks <= 50)
            return;
        var (first, pause, second, secondPause) = idleGlow[Math.Clamp(race, 0, 2)];
        if (everyTick(pause))
            EffectInstance.create(first, this, 1);
        if (powerLevel > 12 && everyTick(secondPause))
            EffectInstance.create(second, this, 1);
    }

    /// <summary>By race: an effect and the steps between two of them, and a second one from level 13 on.</summary>
    static readonly (int, int, int, int)[] idleGlow = [(114, 25, 132, 4), (132, 4, 131, 7), (131, 7, 114, 25)];

    /// <summary>Eyes that glow from time to time, on one head only.</summary>
    public void updateRedEye()
    {
        if (head != RedEyeHead)
            return;
        if (GameCanvas.timeNow < redEyeNextTime)
        {
            redEyeIndex = 0;
            return;
        }
        if (++redEyeIndex < redEyeFrames.Length)
            return;
        redEyeIndex = 0;
        redEyeNextTime = GameCanvas.timeNow + GameUtil.randomRange(2000, 3500);
        redEyeFrames = GameUtil.random(2) == 0 ? redEyeFramesA : redEyeFramesB;
    }

    public void updateHeadAnimation()
    {
        if (!isAnimatedHead(head) || ++headAnimTick > 10000)
            headAnimTick = 0;
    }

    public void updateCharEffects()
    {
        for (int i = 0; i < charEffects.size(); i++)
            charEffects.elementAt(i)!.update();
    }
}
