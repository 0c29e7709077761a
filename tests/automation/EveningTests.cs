using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>The automation plays on by itself, in fast motion: client and server share a clock that each step moves on.</summary>
[Collection("client")]
public sealed class EveningTests(ClientHost host, ITestOutputHelper output) : IDisposable
{
    const int MillisPerStep = 33, Minute = 60_000;

    readonly PracticePlayer player = new(host);
    long time = Environment.TickCount64;
    Char me => Char.myCharacter();

    public void Dispose() => player.Dispose();

    void enter(int map, int x, int y, Action<Character>? prepare = null)
    {
        lock (player.server.sync)
        {
            var character = Character.create(1, "Nang Som", 0, Ranks.heads[0][0]);
            (character.map, character.x, character.y, character.errand) = (map, x, y, Errands.Millstone);
            prepare?.Invoke(character);
            player.server.accounts.addGuest().character = character;
            player.server.readyName = "Nang Som";
        }
        player.untilInWorld("Nang Som");
        player.server.world.clock = () => Volatile.Read(ref time);
        player.server.world.millisPerBeat = 2;
        host.run(() => SystemUtil.clock = () => time);
    }

    /// <summary>Some steps; what is sent between the two needs a moment that doesn't grow shorter.</summary>
    void play(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            host.step();
            host.paint();
            Volatile.Write(ref time, time + MillisPerStep);
        }
    }

    /// <summary>Half an hour takes some minutes: for trials, by name.</summary>
    [Theory(Explicit = true)]
    [InlineData(Practice.Maps.Lane, true)]
    [InlineData(Practice.Maps.Field, false)]
    [InlineData(Practice.Maps.Cave, true)]
    [InlineData(Practice.Maps.Cave, false)]
    public void leftAloneTheHeroTrainsForHalfAnHour(int map, bool jumps)
    {
        const int minutes = 30;
        enter(map, 500, 300, character => character.gems = 50);
        host.run(() =>
        {
            AutoKillConfig.trainingOn.isOn = AutoKillConfig.pickWhileTraining.isOn = AutoReviveAndPickup.autoRevive.isOn = true;
            AutoSkill.teleportToMonster.isOn = jumps;
            AutoBean.eating.isOn = AutoBean.harvesting.isOn = true;
            (AutoKillConfig.beanHpPercent, AutoKillConfig.beanMpPercent) = (40, 20);
        });

        long start = time, lastAct = time, longestRest = 0, powerBefore = me.power, shownPower = 0;
        int deaths = 0;
        bool wasDead = false;
        (long power, long gold, int gems) last = default;
        for (int minute = 1; minute <= minutes; minute++)
        {
            for (; time < start + minute * Minute;)
            {
                play(3);
                var (isDead, now) = host.run(() => (me.isDying(), (me.power, me.gold, me.gems)));
                deaths += isDead && !wasDead ? 1 : 0;
                wasDead = isDead;
                if (now != last)
                    lastAct = time;
                last = now;
                longestRest = Math.Max(longestRest, time - lastAct);
            }
            output.WriteLine($"{minute,2} min: power {last.power} (+{last.power - shownPower}), gems {last.gems}, deaths {deaths}, longest time without gain {longestRest / 1000} s");
            shownPower = last.power;
        }
        foreach (string fault in player.faults)
            output.WriteLine(fault);
        Assert.True(last.power > powerBefore);
        Assert.InRange(longestRest, 0, Minute);
    }
}
