/*
 * Measures the map alone first, then the map with the box open and then with the shop, and reports
 * the differences. The bag and box are filled on the server beforehand, so the client has the same
 * things in all three runs.
 */
using Quorvane.Practice;

namespace Quorvane.Bench;

/// <summary>What the panel costs on top of the map: a full box, then a shop, beside a full bag, each thing with level, stars and lights.</summary>
static class PanelFigures
{
    const int Count = 300;

    public static void measure(Table table)
    {
        using var world = new PracticeWorld();
        var client = PracticeWorld.enter(world.folder, world.port, "1024x600");
        fill(world.server);
        // The lists take a while to reach the client; measuring waits until no box slot is empty.
        PracticeWorld.playUntil(client, () => Char.myCharacter().boxItems.All(item => item != null));
        var (map, mapBytes) = Frames.measure(client, Count);

        GameCanvas.panel.openBox(offersUse: true);
        measureOpen("box");
        // The server's state is changed only under its lock, here and in fill; Single expects the
        // hero to be the one player.
        lock (world.server.sync)
            ShopRequests.open(world.server.world.players.Single());
        PracticeWorld.playUntil(client, () => GameCanvas.panel.type == PanelKind.Shop);
        measureOpen("shop");

        void measureOpen(string name)
        {
            // Comes before measure, whose 200 warm-up frames would swallow the slow first ones.
            table.add($"panel: longest frame while the {name} opens", Frames.run(client, 30).Max(), "ms", 33);
            var (open, bytes) = Frames.measure(client, Count);
            table.add($"panel: {name} on top of the map, median", Frames.median(open) - Frames.median(map), "ms", 4);
            table.add($"panel: {name}, allocated for a frame on top of the map", (bytes - mapBytes) / 1000, "kB", 16);
        }
    }

    static void fill(PracticeServer server)
    {
        lock (server.sync)
        {
            Player hero = server.world.players.Single();
            int[] kinds = [.. Items.all.Where(kind => kind.isWorn).Select(kind => kind.id)];
            // Worn kinds repeat in turn and levels run from 0 to 15, so slot 17 has level 1.
            foreach (Stack?[] slots in (Stack?[][])[hero.character.bag, hero.character.box])
                for (int i = 0; i < slots.Length; i++)
                    slots[i] = new Stack(kinds[i % kinds.Length], 1) { level = i % 16, stars = 12, starSlots = 12 };
            // The slots were set directly, so the client learns of them through these two lists.
            ItemLists.send(hero, ItemLists.Bag);
            ItemLists.send(hero, ItemLists.Box);
        }
    }
}
