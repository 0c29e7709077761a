namespace Quorvane.Automation;

// What is done on the way through a home map: the chicken leg that lies there is eaten, the bean tree picked.
public sealed partial class AutoMap
{
    const int ChickenLeg = 74, MostTries = 10;
    const int Reach = 40, PickPause = 600, HarvestPause = 501;

    static bool isHome => TileMap.mapId is 21 or 22 or 23;

    /// <summary>True while a journey has to wait for it.</summary>
    static bool doChores(long now)
    {
        if (!isHome)
            return false;
        if (eatChicken && GameScreen.itemsOnMap.find(isMyChickenLeg) is { } leg)
        {
            pickUp(leg, now);
            return true;
        }
        if (running && harvestBeans && AutoBean.isHarvestDue() && now - lastActionTime >= HarvestPause)
        {
            lastActionTime = now;
            AutoBean.harvest();
        }
        return false;
    }

    /// <summary>Only a traveller goes out of the way for it. One that can't be picked up is left in peace after some tries.</summary>
    static bool isMyChickenLeg(ItemMap item) => item.template.id == ChickenLeg
        && item.pickAttempts < MostTries && Char.myCharacter().hasRoomFor(item.template)
        && (item.playerId == -1 || item.playerId == Char.myCharacter().charId) && (running || isNear(item));

    static bool isNear(ItemMap item) =>
        Math.Abs(item.x - Char.myCharacter().cx) < Reach && Math.Abs(item.y - Char.myCharacter().cy) < Reach;

    static void pickUp(ItemMap leg, long now)
    {
        // a long way is one try
        if (now - lastActionTime <= PickPause || Char.myCharacter().currentMovePoint != null)
            return;
        lastActionTime = now;
        leg.pickAttempts++;
        GameScreen.getInstance().pickUp(leg);
    }
}
