using System.Text.Json;
using Quorvane.Practice;

namespace Quorvane.Tests;

/// <summary>What a character owns, between two games and between body, bag and box.</summary>
public sealed class BelongingsTests
{
    /// <summary>Bags hold the numbers of items: none may ever mean something else.</summary>
    [Fact]
    public void aBagSavedLongAgoHoldsTheSameThingsAndGrows()
    {
        const string saved = """{"name":"Nang Som","gems":3,"bag":[{"item":24,"quantity":5},null,{"item":32,"quantity":2}],"worn":[{"item":6,"quantity":1},null,null,null,null,null]}""";
        var c = JsonSerializer.Deserialize<Character>(saved)!;
        Assert.Equal(["Home-grown bean", "Kite tail", "Red kite jacket"], [c.bag[0]!.kind.name.english, c.bag[2]!.kind.name.english, c.worn[0]!.kind.name.english]);
        Assert.True(c.take(Items.find(58)));
        Assert.True(c.worn.Length == ItemKind.WornSlots && c.bag.Length > 20 && c.box.Length > 0);
    }

    /// <summary>The whirls of the three peoples had other numbers once.</summary>
    [Fact]
    public void aSkillBarHoldsTheSameSkillsHoweverOftenItIsSaved()
    {
        int[] whirls = [.. Enumerable.Range(0, 3).Select(race => Skills.template(race, Skills.Whirl))];
        var c = JsonSerializer.Deserialize<Character>("""{"skillBar":[16,17,18,0,5,-1,-1,-1,-1,-1]}""")!;
        for (int night = 0; night < 2; night++)
        {
            Assert.Equal([.. whirls, 0, 5, -1, -1, -1, -1, -1], c.skillBar!.Select(skill => (int)skill));
            c = JsonSerializer.Deserialize<Character>(JsonSerializer.Serialize(c))!;
        }
    }

    [Fact]
    public void whatTheSmithHasDoneSurvivesTheNight()
    {
        var gloves = new Stack(18, 1) { level = 3, stars = 1, starSlots = 2 };
        var kept = JsonSerializer.Deserialize<Stack>(JsonSerializer.Serialize(gloves))!;
        Assert.Equal(gloves, kept);
        Assert.Equal([(ItemOptions.Attack, 12), (ItemOptions.Level, 3), (ItemOptions.Stars, 1), (ItemOptions.StarSlots, 2)], kept.options());
    }

    [Fact]
    public void clothesTakeASlotEachAndNothingIsPaidTwice()
    {
        var c = new Character { gold = 100, rubies = 2 };
        ItemKind gloves = Items.find(18);
        Assert.False(c.take(gloves, c.bag.Length + 1));
        Assert.All(c.bag, Assert.Null);
        Assert.True(c.take(gloves, 3));
        Assert.Equal(3, c.bag.Count(stack => stack is { quantity: 1 }));

        Assert.False(c.pay(Money.Rubies, 3));
        Assert.False(c.pay(Money.Gold, -1));
        Assert.True(c.pay(Money.Gold, 100) && c.pay(Money.Rubies, 2));
        Assert.Equal((0, 0), (c.gold, c.rubies));

        (c.gems, c.rubies) = (2, 2);
        Assert.False(c.payAnyGems(5));
        Assert.True(c.payAnyGems(3));
        Assert.Equal((0, 1), (c.gems, c.rubies));
    }

    /// <summary>A newcomer's first offer is a trophy. What the stall sells itself must not bring back what it costs there.</summary>
    [Theory]
    [InlineData(Items.Burr, 1, 16, true)]
    [InlineData(Items.KiteTail, 7, 180, true)]
    [InlineData(Items.Burr, 1, 30, false)]
    [InlineData(Items.Bean, 20, 280, false)]
    public void visitorsOfTheStallPayMoreThanTheTraderForTrophiesAlone(int item, int quantity, int price, bool isSold)
    {
        var seller = new Character { offers = [new(1000, new(item, quantity), Money.Gold, price, DateTime.UtcNow.AddMinutes(-1))] };
        Assert.Equal(isSold, Market.sellToInhabitants(seller));
        Assert.True(!isSold || price > ShopRequests.worth(seller.offers[0].stack));
    }
}
