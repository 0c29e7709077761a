namespace Quorvane.Practice;

/// <summary>What people have given to the stallkeeper to sell: the inhabitants' things, and the players'.</summary>
sealed class Market
{
    /// <summary>Lower numbers are places in the bag of whoever looks.</summary>
    const int FirstOffer = 1000;
    const int BuyersComeAfter = 45, RestockAfter = 600;

    readonly World world;
    readonly List<Offer> stock = [];
    int lastId = FirstOffer;

    public Market(World world)
    {
        this.world = world;
        foreach (ItemKind item in Items.all)
            if (item.price.amount > 0 && item.type is not (ItemType.Trophy or ItemType.Flag or ItemType.Book))
                stock.Add(secondHand(item));
    }

    /// <summary>Requests name it in two bytes, so after the highest one it begins anew.</summary>
    int nextId()
    {
        HashSet<int> taken = [.. stock.Concat(players.SelectMany(c => c.offers)).Select(offer => offer.id)];
        do
            lastId = lastId < short.MaxValue ? lastId + 1 : FirstOffer;
        while (taken.Contains(lastId));
        return lastId;
    }

    IEnumerable<Character> players => world.server.accounts.characters;

    /// <summary>Somebody has used it, or found more of it than they can eat.</summary>
    Offer secondHand(ItemKind item)
    {
        int number = item.isWorn ? 1 : Random.Shared.Next(2, 9), level = item.isWorn ? Random.Shared.Next(4) : 0;
        var (money, amount) = item.price.money == Money.Gold ? item.price : (Money.Gems, item.gems + item.rubies * 2);
        int price = amount * number * (70 + level * 25 + Random.Shared.Next(20)) / 100;
        return new Offer(nextId(), new Stack(item.id, number) { level = level }, money, Math.Max(number, price), DateTime.UtcNow.AddSeconds(-item.id));
    }

    /// <summary>All that is for sale to this one, what came last first.</summary>
    public IEnumerable<Offer> offersFor(Character buyer) =>
        stock.Concat(players.Where(seller => seller != buyer).SelectMany(seller => seller.offers).Where(offer => !offer.isSold)).OrderByDescending(offer => offer.since);

    public Offer add(Character seller, Stack stack, Money money, int price)
    {
        var offer = new Offer(nextId(), stack, money, price, DateTime.UtcNow);
        seller.offers.Add(offer);
        return offer;
    }

    /// <summary>The thing changes hands, and its price lies ready for the seller; false when somebody was faster, or there is no room.</summary>
    public bool buy(Character buyer, Offer offer)
    {
        Character? seller = players.FirstOrDefault(c => c.offers.Contains(offer));
        if (seller == buyer || seller == null && !stock.Contains(offer) || !Character.put(buyer.bag, offer.stack))
            return false;
        if (seller != null)
            markSold(seller, offer);
        else
        {
            stock.Remove(offer);
            world.after(RestockAfter * 1000, () => stock.Add(secondHand(offer.stack.kind)));
        }
        return true;
    }

    static void markSold(Character seller, Offer offer) => seller.offers[seller.offers.IndexOf(offer)] = offer with { isSold = true };

    /// <summary>Inhabitants have looked at what lies here long enough, and bought what isn't too dear; true when they found something.</summary>
    public static bool sellToInhabitants(Character seller)
    {
        Offer[] bought = [.. seller.offers.Where(offer => !offer.isSold && hasWaited(offer) && offer.price <= fairPrice(offer))];
        foreach (Offer offer in bought)
            markSold(seller, offer);
        return bought.Length > 0;
    }

    /// <summary>An offer of the future was made before the clock was set back.</summary>
    static bool hasWaited(Offer offer) => (DateTime.UtcNow - offer.since).TotalSeconds is < 0 or >= BuyersComeAfter;

    public void expectBuyers(Action look) => world.after((BuyersComeAfter + 1) * 1000, look);

    /// <summary>Less than the stall itself takes, or buying and selling would make money. Trophies it doesn't sell: they bring more than at the trader's.</summary>
    static long fairPrice(Offer offer)
    {
        long tenths = offer.stack.kind.type == ItemType.Trophy ? 12 : 6;
        return Math.Max(1, offer.stack.kind.price.amount * tenths * offer.stack.quantity * (10 + offer.stack.level * 2 + offer.stack.stars * 3) / 100);
    }
}
