namespace Quorvane.Practice;

/// <summary>At home a chicken leg lies ready for whoever comes; a new one is done every few minutes.</summary>
sealed class Kitchen(Zone home)
{
    const int CookingTime = 180_000, X = 900, Y = 300;

    long readyAt;

    public void tick()
    {
        if (home.now < readyAt)
            return;
        readyAt = home.now + CookingTime;
        home.show(home.lay(new Stack(Items.ChickenLeg, 1), X, Y));
    }
}
