namespace Quorvane.Practice;

/// <summary>A monster that the server moves step by step, and whose blows reach everybody near it.</summary>
sealed class GreatMonster(Zone zone, int index, MonsterKind kind, int homeX, int homeY) : Monster(zone, index, kind, homeX, homeY)
{
    const int Command = 102, Move = 10, Charge = 11, Jump = 12;
    const int BlowReach = 110;

    readonly int homeX = homeX;

    /// <summary>Rolls up to who struck it, or lands on all who stand there already.</summary>
    protected override void strike(Figure target)
    {
        if (!target.isNear(x, y, BlowReach))
        {
            x = Math.Clamp(target.x, homeX - kind.range, homeX + kind.range);
            zone.tell(new Packet(Command).b(Move, index).s(x, y));
            return;
        }
        var hits = new List<(Player player, int damage)>();
        foreach (Player player in zone.players)
            if (player.isNear(x, y, BlowReach) && player.lose(kind.damage + Random.Shared.Next(-4, 5)) is > 0 and var lost)
                hits.Add((player, lost));
        zone.tell(new Packet(Command).b(Random.Shared.Next(2) == 0 ? Charge : Jump, index)
            .b(hits.Count).each(hits, (p, hit) => p.i(hit.player.id, hit.damage)).b(target.x < x ? -1 : 1));
    }

    protected override void comeBack()
    {
        x = homeX;
        base.comeBack();
    }
}
