namespace Quorvane.Practice;

/// <summary>At home a chicken leg lies ready for whoever comes; a new one is done some minutes after the last was eaten.</summary>
sealed class Kitchen(Zone home)
{
    const int CookingTime = 180_000, X = 900, Y = 300;

    long readyAt;

    public void tick()
    {
        if (home.items.Exists(item => item.kind.id == Items.ChickenLeg))
            readyAt = home.now + CookingTime;
        else if (home.now >= readyAt)
            home.show(home.lay(new Stack(Items.ChickenLeg, 1), X, Y));
    }
}
