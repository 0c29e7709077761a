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
    [InlineData(Practice.Maps.Lane, true, 0, 0)]
    [InlineData(Practice.Maps.Field, false, 0, 50)]
    [InlineData(Practice.Maps.Cave, true, 60_000, 0)]
    [InlineData(Practice.Maps.Cave, false, 60_000, 50)]
    public void leftAloneTheHeroTrainsForHalfAnHour(int map, bool jumps, int power, int gems)
    {
        const int minutes = 30, training = 7, jumping = 9, revival = 16, pickUp = 26;
        using var game = new FastMotion(host, map, 500, 300, character => (character.power, character.gems) = (power, gems));
        host.run(() =>
        {
            foreach (int entry in (int[])[training, revival, pickUp, .. jumps ? Array.Empty<int>() : [jumping]])
                ModMenu.getInstance().perform(entry, null);
            GameCanvas.menu.drop();
            AutoBean.openMenu();
            GameCanvas.menu.items.elementAt(0)!.performAction();
            GameCanvas.menu.drop();
        });
        Assert.True(AutoKillConfig.trainingOn && AutoPickup.enabled && AutoReviveAndPickup.autoRevive && AutoBean.eating);

        long start = game.now, lastAct = game.now, longestRest = 0, ghostSteps = 0;
        int deaths = 0;
        bool wasDead = false;
        (long power, long gold, int gems) first = state(), last = first, shown = first;
        for (int minute = 1; minute <= minutes; minute++)
        {
            while (game.now < start + minute * Minute)
            {
                game.play(3);
                bool isDead = host.run(() => me.isDying());
                deaths += isDead && !wasDead ? 1 : 0;
                wasDead = isDead;
                // up and about here, and fallen there
                ghostSteps = !isDead && game.player.ask(p => p.isDead) ? ghostSteps + 1 : 0;
                Assert.InRange(ghostSteps, 0, 20);
                var now = state();
                if (now != last)
                    lastAct = game.now;
                last = now;
                longestRest = Math.Max(longestRest, game.now - lastAct);
            }
            output.WriteLine($"{minute,2} min: power {last.power} (+{last.power - shown.power}), gold {last.gold} (+{last.gold - shown.gold}), gems {last.gems}, " +
                $"beans {host.run(() => GameScreen.beanCount)}, deaths {deaths}, longest time without gain {longestRest / 1000} s");
            shown = last;
        }
        foreach (string fault in game.player.faults)
            output.WriteLine(fault);
        Assert.True(last.power > first.power && last.gold > first.gold);
        Assert.InRange(longestRest, 0, Minute);

        (long, long, int) state() => host.run(() => (me.power, me.gold, (int)me.getGemTotal()));
    }

    /// <summary>It is near enough, but the platform lies between them.</summary>
    [Fact]
    public void onFootAMonsterRightBelowHoldsNobodyUp()
    {
        using var game = new FastMotion(host, Practice.Maps.Lane, 836, 240);
        host.run(() => (AutoSkill.teleportToMonster.isOn, AutoKillConfig.trainingOn.isOn) = (false, true));
        Assert.True(game.playUntil(() => me.power > 0, seconds: 40));
    }

    /// <summary>The way back from a monster that is too near for a throw was begun anew in each step.</summary>
    [Fact]
    public void onFootATrainingThrowsToo()
    {
        using var game = new FastMotion(host, Practice.Maps.Lane, 500, 300);
        host.run(() =>
        {
            AutoKillConfig.skillIds.Clear();
            AutoKillConfig.skillIds.Add(1);
            (AutoSkill.teleportToMonster.isOn, AutoKillConfig.trainingOn.isOn) = (false, true);
        });
        Assert.True(game.playUntil(() => me.power > 0, seconds: 40));
    }

    static readonly Dictionary<string, Action> walkers = new()
    {
        ["jumps to monsters"] = static () => AutoKillConfig.trainingOn.isOn = true,
        ["walks to monsters"] = static () => (AutoSkill.teleportToMonster.isOn, AutoKillConfig.trainingOn.isOn) = (false, true),
        ["helps the disciple"] = static () =>
        {
            AutoSkill.attackForDisciple.isOn = true;
            AutoSkill.onDiscipleCall();
        },
        ["picks up"] = static () => (AutoPickup.enabled.isOn, AutoPickup.pickDistance) = (true, 600),
        ["travels"] = static () => AutoMap.travelTo(Practice.Maps.Field),
    };

    public static TheoryData<string> everyWalker => [.. walkers.Keys];

    /// <summary>The hero goes where the player has clicked, and stays there from menu to menu and while they trade.</summary>
    [Theory]
    [MemberData(nameof(everyWalker))]
    public void whateverWalksByItselfWaitsForTheEndOfATalk(string walker)
    {
        Spawn elder = Practice.Maps.find(Practice.Maps.Village).people.Single(person => person.kind == Creatures.Elder);
        using var game = new FastMotion(host, Practice.Maps.Village, elder.x + 300, elder.y);
        game.play(30);
        game.player.onServer(p => p.zone.show(p.zone.lay(new Stack(Items.Bean, 1), elder.x - 200, elder.y - 100)));
        game.player.useOnMap(elder.x, elder.y - 20);
        host.run(walkers[walker]);
        foreach (string line in (string[])["Teach me", "Skill books"])
        {
            Assert.True(game.playUntil(() => GameCanvas.menu.showing, seconds: 20));
            game.play(60);
            game.player.choose(() => line);
        }
        Assert.True(game.playUntil(() => GameCanvas.panel is { isShown: true, type: PanelKind.Shop }, seconds: 5));
        game.play(150);
        Assert.Equal(Practice.Maps.Village, TileMap.mapId);
        Assert.InRange(host.run(() => Math.Abs(me.cx - elder.x)), 0, GameScreen.TalkDistance);
    }

    /// <summary>The strength comes back in each rest, and is gone with the next blow.</summary>
    [Fact]
    public void withoutKiATrainingGoesOnInSilence()
    {
        using var game = new FastMotion(host, Practice.Maps.Cave, 500, 300, character =>
        {
            (character.power, character.mp) = (3_000_000, 0);
            Array.Clear(character.bag);
        });
        var (power, refusals) = (host.run(() => me.power), 0);
        host.run(() =>
        {
            GameEvents.notice += text => refusals += text == TextTable.notEnoughKi ? 1 : 0;
            AutoKillConfig.trainingOn.isOn = true;
        });
        game.play(1200);
        Assert.True(host.run(() => me.power) > power);
        Assert.Equal(0, refusals);
    }

    /// <summary>Though its master is fit.</summary>
    [Fact]
    public void aTiredDiscipleGetsABean()
    {
        using var game = new FastMotion(host, Practice.Maps.Lane, 500, 300, character => character.disciple = new() { name = "dế", head = character.head, stamina = 10 });
        host.run(() => DiscipleCare.autoDisciple.isOn = true);
        Assert.True(game.playUntil(() => game.player.ask(p => p.character.disciple!.stamina) > 100, seconds: 20));
        Assert.Equal(0, game.player.ask(p => p.maxHp - p.hp));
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
