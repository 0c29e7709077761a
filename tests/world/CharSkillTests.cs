using static Quorvane.Tests.SmallWorld;

namespace Quorvane.Tests;

[Collection("client")]
public class CharSkillTests
{
    const int Ground = 192;

    readonly ClientHost host;

    public CharSkillTests(ClientHost host)
    {
        this.host = host;
        host.start();
    }

    /// <summary>The own character on a field, with one skill selected; every animation has three frames.</summary>
    static Char fighter(int template, int type = SkillTemplate.Attack, int manaType = SkillTemplate.FixedMana, int cost = 10, int cooldown = 1000, int race = 0)
    {
        var me = SmallWorld.map(40, ".", ".", ".", ".", ".", ".", ".", ".", "=");
        (me.cx, me.cy, me.statusMe, me.race, me.stamina) = (200, Ground, Char.StateStand, race, 50);
        GameScreen.effects = [.. Enumerable.Range(1, 180).Select(id => new EffectTemplate { id = id, frames = [new(), new()] })];
        GameScreen.skillAnimations = [.. Enumerable.Range(0, 140).Select(id => new SkillAnimation { id = id, baseValue = 80, frames = frames(), altFrames = frames() })];
        me.mySkill = new Skill
        {
            template = new SkillTemplate { id = (sbyte)template, type = type, manaUseType = manaType },
            skillId = (short)template, energyCost = cost, cooldownMs = cooldown,
        };
        return me;
    }

    static CharFrame[] frames() => [new() { bodyFrame = 13 }, new() { bodyFrame = 14 }, new() { bodyFrame = 15 }];

    [Theory]
    [InlineData(SkillTemplate.FixedMana, 30, 100, 100, 70)]
    [InlineData(SkillTemplate.FixedMana, 30, 20, 100, 0)]
    [InlineData(SkillTemplate.PercentMana, 30, 1000, 1000, 700)]
    [InlineData(SkillTemplate.PercentMana, 50, 90_000_000, 90_000_000, 45_000_000)]
    [InlineData(SkillTemplate.AllMana, 0, 77, 100, 1)]
    public void aSkillCostsWhatItsKindSays(int manaType, int cost, int mp, int mpMax, int left) => host.run(() =>
    {
        var me = fighter(0, manaType: manaType, cost: cost);
        me.mobFocus = SmallWorld.monster(240, Ground);
        (me.mp, me.mpMax) = (mp, mpMax);
        me.useSelectedSkill();
        Assert.Equal((left, 49, true), (me.mp, me.stamina, me.skillPaint != null));

        (me.mp, me.skillPaint) = (mp, null);
        me.useSelectedSkill();
        Assert.Equal((mp, 49, null, true), (me.mp, me.stamina, me.skillPaint, me.mySkill!.isCooling));

        me.startScriptedSkill(30, false, 1, 0, 1, 0);
        Assert.Equal((left, 48), (me.mp, me.stamina));
    });

    [Fact]
    public void aHitLandsOnceHoweverLongItsLastFrameShows() => host.run(() =>
    {
        var me = fighter(0);
        var mob = me.mobFocus = SmallWorld.monster(240, Ground);
        me.useSelectedSkill();
        me.skillFrameIndex = 2;
        run(me);
        Assert.True(me.attackSent);
        Assert.Same(me, mob.lastAttacker);
        mob.lastAttacker = null;
        run(me, 10);
        Assert.Null(mob.lastAttacker);

        me.skillFrameIndex = 3;
        run(me);
        Assert.Null(me.skillPaint);
    });

    [Fact]
    public void aBlowLandsThoughAnotherSkillIsChosenMeanwhile() => host.run(() =>
    {
        var me = fighter(0);
        me.mobFocus = SmallWorld.monster(240, Ground);
        me.useSelectedSkill();
        me.mySkill = new Skill { template = new SkillTemplate { id = 13, type = SkillTemplate.Self } };
        me.skillFrameIndex = 2;
        run(me);
        Assert.True(me.attackSent);
    });

    [Fact]
    public void aSkillOnOneselfHitsNobody() => host.run(() =>
    {
        var me = fighter(0, SkillTemplate.Self);
        var mob = me.mobFocus = SmallWorld.monster(240, Ground);
        me.useSelectedSkill();
        me.skillFrameIndex = 2;
        run(me);
        Assert.Equal((false, null), (me.attackSent, mob.lastAttacker));
    });

    [Fact]
    public void aDashEndsAtItsTargetAndSendsNoPositionMeanwhile() => host.run(() =>
    {
        var me = fighter(0);
        me.mobFocus = SmallWorld.monster(400, Ground);
        me.setSkillAnimation(GameScreen.skillAnimations[130], 0);
        Assert.Equal((400, Ground, true, 65), (me.cx, me.cy, me.moveBlocked, me.skillPaint!.id));
    });

    [Theory]
    [InlineData(10, 1)]
    [InlineData(11, 1)]
    public void aChargeIsReleasedAfterTenSecondsAtAnyStepRate(int template, int race) => host.run(() =>
    {
        var me = fighter(template, race: race);
        me.mobFocus = SmallWorld.monster(240, Ground);
        me.startSelectedChargedSkill();
        run(me, 900);
        Assert.True((me.isChargingSkill || me.isRising) && me.lockMove);

        me.modeStartTime -= 10001;
        run(me);
        Assert.True(me.skillPaint != null && !me.isChargingSkill && !me.isRising);

        // the strike ends, and the player can act again
        me.skillFrameIndex = 3;
        run(me);
        Assert.False(me.isBusyWithSkill() || me.lockMove || me.skipPaint);
    });

    [Fact]
    public void aChargeThatMayNotStrikeSetsTheCharacterFree() => host.run(() =>
    {
        var me = fighter(11, race: 1);
        me.mobFocus = SmallWorld.monster(240, Ground);
        me.startSelectedChargedSkill();
        me.isTrapped = true;
        me.modeStartTime -= 10001;
        run(me);
        Assert.False(me.isBusyWithSkill() || me.lockMove);
    });

    [Theory]
    [InlineData(0, 0, 0, 0, false)]
    [InlineData(3, 3, 0, 0, true)]
    [InlineData(3, 0, 0, 0, false)]
    [InlineData(0, 5, 0, 0, true)]
    [InlineData(4, 4, 0, 0, true)]
    [InlineData(0, 0, 1, 2, true)]
    [InlineData(0, 0, 2, 2, false)]
    [InlineData(0, 0, 8, 8, true)]
    [InlineData(0, 0, 8, 0, false)]
    public void whoMayBeHurtFollowsFightAndFlags(int ownPk, int otherPk, int ownFlag, int otherFlag, bool allowed) => host.run(() =>
    {
        var me = fighter(0);
        var other = SmallWorld.character(7, 240, Ground);
        (me.typePk, other.typePk, me.flagId, other.flagId) = ((sbyte)ownPk, (sbyte)otherPk, (sbyte)ownFlag, (sbyte)otherFlag);
        Assert.Equal(allowed, me.canAttackChar(other));

        other.opponentIdB = me.charId;
        Assert.True(me.canAttackChar(other));
        other.statusMe = Char.StateDead;
        Assert.False(me.canAttackChar(other));
    });

    [Theory]
    [InlineData(1, true)]
    [InlineData(4, false)]
    [InlineData(9, true)]   // no such kind: the poses stay as they are
    public void aScriptedSkillLiftsHoldsAndEnds(int kind, bool falls) => host.run(() =>
    {
        fighter(0);
        var other = SmallWorld.character(7, 240, Ground);
        int mp = other.mp;
        GameCanvas.timeNow = SystemUtil.currentTimeMillis();
        other.startScriptedSkill(30, falls, kind, 0, -1, 0);
        run(other, 10);
        Assert.Equal((falls ? Ground - 30 : Ground, mp, true), (other.cy, other.mp, other.hideArrow));

        other.setScriptKind(1, 30, null, 5000, 0, 0, null, 0);
        run(other, 10);
        Assert.Equal(kind == 1 ? 250 : 240, other.cx);
        other.scriptKindEndTime -= 5001;
        run(other, 2);
        Assert.False(other.hideArrow);
        run(other, 60);
        Assert.Equal(Ground, other.cy);
    });

    [Fact]
    public void whoseSkillIsNeverReleasedComesDownAgain() => host.run(() =>
    {
        fighter(0);
        var other = SmallWorld.character(7, 240, Ground);
        GameCanvas.timeNow = SystemUtil.currentTimeMillis();
        other.startScriptedSkill(30, true, 1, 0, -1, 0);
        run(other, 30);
        Assert.Equal(Ground - 60, other.cy);
        GameCanvas.timeNow += 10_001;
        run(other, 60);
        Assert.Equal(Ground, other.cy);
    });
}
