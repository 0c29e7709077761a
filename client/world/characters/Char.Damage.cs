namespace Quorvane.World;

// Blows and what they leave. The server counts a blow when it is struck, the player sees it when it lands.
public partial class Char
{
    public bool dieOnNextHit;
    /// <summary>-100 hides the damage numbers that nobody forces.</summary>
    public int hitTextMode;
    public bool lastHitForced, lastHitAltColour;
    /// <summary>What the dart of the skill in play brings to the player; null when the server has told nothing.</summary>
    public int? dartDamage;
    /// <summary>What blows under way will bring, but the server's last number of HP has lost already.</summary>
    int countedDamage;

    public void takeDamage(int damage, int mpLoss, bool altColour, bool forceText)
    {
        lastHitAltColour = altColour;
        lastHitForced = forceText;
        if (SystemUtil.isDebug)
            GameUtil.log("CHP= " + hp + " dame -= " + damage + " HP FULL= " + hpMax);
        mp = Math.Max(mp - mpLoss, 0);
        int counted = Math.Clamp(damage, 0, countedDamage);
        countedDamage -= counted;
        hp = Math.Max(hp - Math.Max(damage - counted, 0), 0);
        flashBars();
        if (forceText || (typePk != PkPractice && hitTextMode != -100))
            showDamage(damage, altColour);
        if (damage > 0)
            attackPoseTicks = 6;
        EffectInstance.create(80, this, 1);
        if (dieOnNextHit)
            startDeathFlight((short)groundX, (short)groundY);
    }

    void showDamage(int damage, bool altColour)
    {
        if (damage > 0)
            GameScreen.startFlyText("-" + damage, cx, cy - height, 0, -2, altColour ? TextFont.kindYellowOutline : TextFont.kindRed);
        else
            GameScreen.startFlyText(TextTable.miss, cx, cy - height, 0, -2, isMe ? TextFont.kindWhiteOutline : TextFont.kindWhiteOnGrey);
    }

    /// <summary>The server told the damage to the player when the dart was thrown.</summary>
    public void landDart()
    {
        if (dartDamage is { } damage && charFocus is { isMe: true } me)
            me.takeDamage(damage, 0, me.lastHitAltColour, me.lastHitForced);
        dartDamage = null;
    }

    /// <summary>Before the next one, or when the attacker leaves; on a slow line both come at once.</summary>
    public void endLastBlow()
    {
        landDart();
        (attackedMobs, attackedChars) = (null, null);
    }

    // --- the server's HP ---

    public void setHp(int hp)
    {
        this.hp = hp;
        countedDamage = Math.Max(damageUnderWay(), 0);
    }

    /// <summary>What the server has left the character, whatever is still to land.</summary>
    public int hpOnServer => (int)Math.Clamp((long)hp - damageUnderWay() + countedDamage, 0, int.MaxValue);

    protected virtual int damageUnderWayTo(Char target) =>
        target.isMe && charFocus == target && (skillPaint != null || homingProjectile != null) ? dartDamage ?? 0 : 0;

    int damageUnderWay()
    {
        int sum = 0;
        for (int i = 0; i < GameScreen.monstersOnMap.size(); i++)
            sum = more(sum, GameScreen.monstersOnMap.elementAt(i)!.damageUnderWayTo(this));
        for (int i = 0; i < GameScreen.charsOnMap.size(); i++)
            sum = more(sum, GameScreen.charsOnMap.elementAt(i)!.damageUnderWayTo(this));
        for (int i = 0; i < OverlayEffect.mainEffects.size(); i++)
            if (OverlayEffect.mainEffects.elementAt(i) is MonsterShot { mpDamage: >= 0 } shot && shot.target == this)
                sum = more(sum, shot.hpDamage);
        return sum;
    }
}
