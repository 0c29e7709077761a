using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The automation plays on by itself.</summary>
[Collection("client")]
public sealed class EveningTests(ClientHost host, ITestOutputHelper output)
{
    const int Minute = 60_000;

    static Char me => Char.myCharacter();

    /// <summary>Half an hour takes some minutes: for trials, by name.</summary>
    [Theory(Explicit = true)]
    [InlineData(Practice.Maps.Lane, true)]
    [InlineData(Practice.Maps.Field, false)]
    [InlineData(Practice.Maps.Cave, true)]
    [InlineData(Practice.Maps.Cave, false)]
    public void leftAloneTheHeroTrainsForHalfAnHour(int map, bool jumps)
    {
        const int minutes = 30;
        using var game = new FastMotion(host, map, 500, 300, character => character.gems = 50);
        host.run(() =>
        {
            AutoKillConfig.trainingOn.isOn = AutoKillConfig.pickWhileTraining.isOn = AutoReviveAndPickup.autoRevive.isOn = true;
            AutoSkill.teleportToMonster.isOn = jumps;
            AutoBean.eating.isOn = AutoBean.harvesting.isOn = true;
            (AutoKillConfig.beanHpPercent, AutoKillConfig.beanMpPercent) = (40, 20);
        });

        long start = game.now, lastAct = game.now, longestRest = 0, powerBefore = me.power, shownPower = 0;
        int deaths = 0;
        bool wasDead = false;
        (long power, long gold, int gems) last = default;
        for (int minute = 1; minute <= minutes; minute++)
        {
            while (game.now < start + minute * Minute)
            {
                game.play(3);
                var (isDead, now) = host.run(() => (me.isDying(), (me.power, me.gold, me.gems)));
                deaths += isDead && !wasDead ? 1 : 0;
                wasDead = isDead;
                if (now != last)
                    lastAct = game.now;
                last = now;
                longestRest = Math.Max(longestRest, game.now - lastAct);
            }
            output.WriteLine($"{minute,2} min: power {last.power} (+{last.power - shownPower}), gems {last.gems}, deaths {deaths}, longest time without gain {longestRest / 1000} s");
            shownPower = last.power;
        }
        foreach (string fault in game.player.faults)
            output.WriteLine(fault);
        Assert.True(last.power > powerBefore);
        Assert.InRange(longestRest, 0, Minute);
    }

    [Fact]
    public void honeyIsEatenAgainWhenItsStrengthFades()
    {
        ItemKind honey = Items.find(47);
        using var game = new FastMotion(host, Practice.Maps.Lane, 500, 300, character => character.take(honey, 2));
        host.run(() => AutoItemUse.toggleAutoUse(me.bagItems.First(item => item?.template.id == honey.id)!));
        Assert.True(game.playUntil(() => TimedEffectIcon.hasIcon(honey.icon), seconds: 20));
        Assert.True(game.playUntil(() => !TimedEffectIcon.hasIcon(honey.icon), seconds: 130));
        Assert.True(game.playUntil(() => TimedEffectIcon.hasIcon(honey.icon), seconds: 20));
        Assert.Equal(0, game.player.ask(p => p.character.bag.Count(stack => stack?.item == honey.id)));
        Assert.Empty(game.player.faults);
    }
}
