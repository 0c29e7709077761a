namespace Quorvane.Practice;

/// <summary>A monster that the server moves step by step, and whose blows reach everybody near it.</summary>
sealed class GreatMonster(Zone zone, int index, MonsterKind kind, int homeX, int homeY) : Monster(zone, index, kind, homeX, homeY)
{
    const int Command = 102, Move = 10, Charge = 11, Jump = 12;
    const int BlowReach = 110, ArmsLength = 40;
    /// <summary>How far it follows somebody from its home, as long as the ground stays level.</summary>
    const int Leash = 420;

    readonly int homeX = homeX;

    /// <summary>Rolls up to who struck it, or lands on all who stand there already. Whom it can't get at feels the ground shake.</summary>
    protected override void strike(Figure target)
    {
        bool isNear = target.isNear(x, y, BlowReach);
        if (!isNear && placeNear(target) is var place && place != x)
        {
            x = place;
            zone.tell(new Packet(Command).b(Move, index).s(x, y));
            return;
        }
        var hits = new List<(Player player, int damage)>();
        foreach (Player player in zone.players)
            if ((player == target || player.isNear(x, y, BlowReach)) && player.lose(kind.damage + Random.Shared.Next(-4, 5)) is > 0 and var lost)
                hits.Add((player, lost));
        zone.tell(new Packet(Command).b(isNear && Random.Shared.Next(2) == 0 ? Charge : Jump, index)
            .b(hits.Count).each(hits, (p, hit) => p.i(hit.player.id, hit.damage)).b(target.x < x ? -1 : 1));
    }

    /// <summary>An arm's length beside somebody, or where the way there ends.</summary>
    int placeNear(Figure target)
    {
        int side = Math.Sign(target.x - x), goal = Math.Clamp(target.x - side * ArmsLength, homeX - Leash, homeX + Leash), place = x;
        while (side * (goal - place) > 0 && zone.terrain.groundNear(place + side * Terrain.TileSize, y, 0) == y)
            place += side * Math.Min(Terrain.TileSize, Math.Abs(goal - place));
        return place;
    }

    protected override void comeBack()
    {
        x = homeX;
        base.comeBack();
    }
}
