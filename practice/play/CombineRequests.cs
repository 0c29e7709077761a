namespace Quorvane.Practice;

/// <summary>The smith's anvil in the client's panel: what he asks for, what lies there, and how it ended.</summary>
static class CombineRequests
{
    const int Open = 0, Begin = 1;
    /// <summary>Milliseconds in which the client shows nothing but the work.</summary>
    const int SceneTime = 5000;

    public static readonly RequestTable table = new()
    {
        [-81] = combine,
    };

    /// <summary>A line in the smith's menu for each job.</summary>
    public static Talk.Choice[] choices => [.. Smithy.jobs.Select(job => new Talk.Choice(job.caption, player => open(player, job)))];

    static void open(Player player, Smithy.Job job)
    {
        int language = player.session.language;
        player.job = job;
        player.send(new Packet(-81).b(Open).u(job.title[language]).u(job.hint[language]).s(Creatures.Smith));
    }

    static void combine(Session session, ByteReader r)
    {
        int action = r.readByte();
        int[] slots = action == Begin ? new int[r.readByte()] : [];
        for (int i = 0; i < slots.Length; i++)
            slots[i] = r.readByte();
        if (action != Begin || session.player is not { job: { } job } player || player.mustGetUp())
            return;
        Stack?[] bag = player.character.bag;
        if (slots.Distinct().Count() != slots.Length || slots.Any(slot => (uint)slot >= (uint)bag.Length || bag[slot] == null))
            return;

        Smithy.Outcome outcome = job.work(player, slots);
        if (outcome.refusal is { } reason)
        {
            session.refuse(reason);
            return;
        }
        // the client shows what lay there: the new bag comes after it
        player.send(describe(outcome).s(Creatures.Smith));
        ItemLists.sendBag(player);
        ItemLists.sendMoney(player);
        session.server.world.after(SceneTime, () =>
        {
            if (player.isPresent)
                Errands.did(player, Errands.Improving);
        });
    }

    static Packet describe(Smithy.Outcome outcome)
    {
        Packet packet = new Packet(-81).b((int)outcome.scene);
        return outcome.scene switch
        {
            Smithy.Scene.Changed => packet.s(outcome.firstIcon, outcome.icon),
            Smithy.Scene.Joined or Smithy.Scene.Melted or Smithy.Scene.Surprise => packet.s(outcome.icon),
            _ => packet,
        };
    }
}
