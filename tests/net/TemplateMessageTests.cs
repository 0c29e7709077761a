/*
 * Checks how the client gets its template tables: the server names its versions, the client loads
 * the records it has, asks for what is missing or stale, and reports ready when nothing is left to
 * ask for. The builders below make small blocks, which go straight to the client's message handler
 * through ServerTalk.says, while the client's requests are read back from the socket as text.
 * Tables and records outlive a single call, so the order of versions, blocks and restarts matters
 * in each test.
 */
namespace Quorvane.Tests;

[Collection("client")]
public sealed class TemplateMessageTests(ClientHost host) : IDisposable
{
    readonly ServerTalk server = new(host);

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Requests as text, joined by "|". The byte after -28 names the block and comes back as the
    /// first byte of the answer: 06 map, 07 skill, 08 item.
    /// </summary>
    const string askAll = "-87|-28 06|-28 07|-28 08";
    const string ready = "-28 0D13";

    /// <summary>
    /// Four versions, then the level thresholds behind their count. The last one is too large for
    /// an int, so it shows that they are read as 64 bits.
    /// </summary>
    static Bytes versions(int data = 1, int map = 1, int skill = 1, int item = 1) =>
        new Bytes().b(4, data, map, skill, item, 0).b(3).l(0, 1000, 3_000_000_000);

    static Bytes gameData(int version = 1) => new Bytes().b(version)
        .blob(0, 0).blob(0, 0).blob(0, 0).blob(0, 0).blob([0, 1, 0, .. new byte[12]]).blob(0, 0);

    static Bytes mapTemplates(int version = 1) => new Bytes().b(6, version)
        .b(2).u("Làng").u("Đồng")
        .b(1).u("Elder").s(6, 57, 58).b(1).b(2).u("Chat").u("Bye")
        .b(1).b(4).u("Bat").i(50).b(60, 1, 0);

    /// <summary>
    /// One class with one skill of one level. Its id is 14, under which SkillRegistry finds it, and
    /// 5,000,000,000 needs a long.
    /// </summary>
    static Bytes skillTemplates(int version = 1) => new Bytes().b(7, version)
        .b(1).u("Damage")
        .b(1).u("Earth").b(1)
        .b(3).u("Punch").b(7, 0, 1).s(21).u("+#%").u("Hits hard")
        .b(1).s(14).b(2).l(5_000_000_000).s(10).i(500).s(40, 30).b(1).s(120, 0).u("");

    static Bytes itemOptions(int version = 1) => new Bytes().b(8, version, 0).b(1).u("HP +#").b(0);

    static Bytes item(Bytes into, string name) => into.b(0, 1).u(name).u("").b(1).i(0).s(5, 2).b(0);

    /// <summary>
    /// Items come in parts, told apart by the byte after the version. Here a count of 1 gives the
    /// item id 0; in lastItems the range 300 to 301 gives id 300 alone.
    /// </summary>
    static Bytes items(int version = 1) => item(new Bytes().b(8, version, 1).s(1), "Shirt");

    static Bytes animatedHeads(int version = 1) => new Bytes().b(8, version, 100).s(1).b(2).s(6, 7);

    static Bytes lastItems(int version = 1) => item(new Bytes().b(8, version, 2).s(300, 301), "Cap");

    /// <summary>
    /// The last item part has to close the row, as the client is expected to be ready after it.
    /// </summary>
    void sendAll()
    {
        server.says(-87, gameData());
        server.says(-28, mapTemplates());
        server.says(-28, skillTemplates());
        foreach (Bytes part in (Bytes[])[itemOptions(), items(), animatedHeads(), lastItems()])
            server.says(-28, part);
    }

    string requests() => string.Join('|', server.requests());

    [Fact]
    public void aFreshClientAsksForEverythingAndIsReadyWithTheLastBlock()
    {
        server.says(-28, versions());
        Assert.Equal(askAll, requests());
        sendAll();
        Assert.Equal(ready, requests());
        Assert.Empty(server.faults);

        Assert.Equal([0, 1000, 3_000_000_000], GameScreen.levelThresholds);
        Assert.Equal("Đồng", TileMap.mapNames[1]);
        Assert.Equal("Bye", Npc.templates[0].texts[0][1]);
        Assert.Equal((4, 50, 60), (Monster.templates[0].moveKind, Monster.templates[0].hp, Monster.templates[0].range));
        Skill punch = SkillRegistry.get(14)!;
        Assert.Equal((5_000_000_000, 10, 500, 40, 120), (punch.requiredPotential, punch.energyCost, punch.cooldownMs, punch.param1, punch.effectValue));
        Assert.Equal("Punch", GameScreen.classSkills[0].skills[0].name);
        Assert.Equal("Cap", ItemTemplates.get(300)!.name);
        Assert.Equal([6, 7], Char.animatedHeads[0]);
    }

    [Fact]
    public void theNextStartReadsItsRecordsAndAsksOnlyForWhatIsStale()
    {
        server.says(-28, versions());
        sendAll();
        // The restart empties the tables but keeps the records; they are read only when the
        // versions arrive.
        server.restartClient();
        Assert.Empty(TileMap.mapNames);
        server.says(-28, versions());
        Assert.Equal(ready, requests());
        Assert.Equal("Làng", TileMap.mapNames[0]);
        Assert.Equal("Shirt", ItemTemplates.get(0)!.name);

        // One version differs, so that block alone is asked for, and ready follows again once it
        // has come.
        server.says(-28, versions(skill: 2));
        Assert.Equal("-28 07", requests());
        server.says(-28, skillTemplates(2));
        Assert.Equal(ready, requests());
    }

    [Theory]
    [InlineData("QVmap", "-28 06")]
    [InlineData("QVskill", "-28 07")]
    [InlineData("QVitem1", "-28 08")]
    [InlineData("QV_part", "-87")]
    [InlineData("QVitem100", ready)]
    public void aLostOrDamagedRecordIsAskedForAnew(string record, string request)
    {
        // a power cut can leave a file of the old length without its content
        foreach (bool isEmptied in (bool[])[false, true])
        {
            // Runs in both rounds, so the second starts with whole records after the first has
            // deleted one.
            server.says(-28, versions());
            sendAll();
            server.requests();
            server.restartClient();
            // Must happen before the versions arrive, since that is when the client reads its
            // records. The emptied one keeps its length, so a check of the length alone would
            // accept it.
            host.run(() =>
            {
                if (isEmptied)
                    RecordStore.saveData(record, new sbyte[RecordStore.loadData(record)!.Length]);
                else
                    RecordStore.deleteRecord(record);
            });
            server.says(-28, versions());
            // this one need not be there, but what is there must be whole
            Assert.Equal(isEmptied && record == "QVitem100" ? "-28 08" : request, requests());
        }
    }

    [Fact]
    public void aBlockCutAtAnyByteLeavesTheOldOneAndNobodyReady()
    {
        server.says(-28, versions());
        sendAll();
        // Raises all four versions, so every table is pending; the requests this causes are read
        // away before the cuts begin.
        server.says(-28, versions(2, 2, 2, 2));
        server.requests();

        foreach ((int command, Bytes block) in ((int, Bytes)[])[(-87, gameData(2)), (-28, mapTemplates(2)), (-28, skillTemplates(2)), (-28, lastItems(2))])
        {
            byte[] whole = block.toArray();
            // Starts with an empty payload and stops one byte short of the whole block.
            for (int length = 0; length < whole.Length; length++)
                server.says(command, whole[..length]);
        }
        Assert.Empty(server.requests());
        Assert.Equal("Đồng", TileMap.mapNames[1]);
        Assert.Equal("Punch", GameScreen.classSkills[0].skills[0].name);
        Assert.True(LoginScreen.pendingData && LoginScreen.pendingMap && LoginScreen.pendingSkill && LoginScreen.pendingItem);
        // Far more than eight cut blocks were sent, so damage must be logged, but not once for
        // each block.
        Assert.InRange(server.faults.Length, 1, 8);
    }

    /// <summary>Its versions are the same, and the game is closed before its tables have come.</summary>
    [Fact]
    public void anotherServersTablesAreItsOwn()
    {
        server.says(-28, versions());
        sendAll();
        // Takes over the running client with the first server's tables still loaded. Both servers
        // share one address, so only the port tells them apart. It is disposed before the outer
        // one, which puts the error logs back in the right order.
        using var other = new ServerTalk(host, isStarted: true);
        other.says(-28, versions());
        Assert.Equal(askAll, string.Join('|', other.requests()));
        // Having heard the versions must not count as having the tables, even after a restart.
        other.restartClient();
        other.says(-28, versions());
        Assert.Equal(askAll, string.Join('|', other.requests()));
    }
}
