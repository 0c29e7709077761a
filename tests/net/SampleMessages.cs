namespace Quorvane.Tests;

/// <summary>One message of each kind that fits the world of <see cref="enter"/>, laid out as the protocol says.</summary>
static class SampleMessages
{
    public const int Me = 1, Other = 2;

    static Bytes b(params int[] values) => new Bytes().b(values);
    static Bytes s(params int[] values) => new Bytes().s(values);
    static Bytes i(params int[] values) => new Bytes().i(values);
    static Bytes u(string text) => new Bytes().u(text);

    static Bytes item(Bytes into, int templateId = 0) => into.s(templateId).i(2).u("info").u("content").b(1).b(0).i(20);

    static Bytes member(Bytes into, int id, int role) => into.i(id).s(6, -1, 57, 58).u("Member").b(role).u("1.200").i(1, 2, 3);

    public static readonly Bytes ownCharacter = item(item(item(b(0).i(Me).b(0, 0).s(6).u("Mai").b(0, 0).l(1200).s(0, 0).b(0).b(0)
        .l(500).i(10, 3)
        .b(2).s(-1)).b(2).s(-1)).b(1))
        .s(1).s(6, 7).s(-1, -1, -1).b(0).s(-1).b(-1).s(-1);

    public static readonly Bytes points = i(100, 100, 10, 100, 100, 100, 100).b(4, 20, 20, 1).i(12, 3).b(1).l(500).s(10).s(2).b(1);

    public static readonly Bytes task = s(20).b(2).u("Quest").u("Detail").b(3)
        .u("").b(0).s(2).u("").u("Talk").b(1).s(2).u("#Go").u("").b(0).s(2).u("").s(1).s(-1, 5, -1);

    static readonly Bytes character = i(Other, -1).b(1, 0, 0, 0, 0).s(6).u("Long").i(80, 90).s(-1, -1).b(255, 0).s(320, 312, 0, 0).b(0)
        .b(0).b(0).s(-1, -1).b(-1).s(-1);

    const int columns = 40, rows = 20, ground = 13;

    public static readonly Bytes tiles = b(10, columns, rows).raw([.. Enumerable.Range(0, columns * rows).Select(n => (byte)(n / columns >= ground ? 1 : 0))]);

    public static readonly Bytes map = b(2, 0, 1, 0, 0).u("Village").b(0).s(300, 312)
        .b(0)
        .b(2).b(0, 0, 0, 0, 0, 0, 0).i(50).b(1).i(50).s(400, 312).b(5, 0, 0).b(0, 0, 0, 0, 0, 0, 0).i(50).b(1).i(50).s(500, 312).b(5, 0, 0)
        .b(0)
        .b(2).b(1).s(200, 312).b(0).s(7).b(1).s(250, 312).b(4).s(7)
        .b(1).s(11, 0, 310, 312).i(-1)
        .s(0, 0).b(0, 0, 0);

    /// <summary>The own character, another one, two monsters, an elder, the bean tree and an item on a small map.</summary>
    public static void enter(ServerTalk server, byte[]? hero = null)
    {
        server.sendTemplates();
        server.says(-82, b(1, 1).i(TileMap.GROUND).b(1, 1));
        enterMap(server, hero);
    }

    /// <summary>The same with whatever templates there are.</summary>
    public static void enterMap(ServerTalk server, byte[]? hero = null)
    {
        server.says(-30, hero ?? ownCharacter.toArray());
        server.says(-42, points);
        server.says(40, task);
        server.says(-24, map);
        server.says(-28, tiles);
        server.says(-5, character);
        server.requests();
    }

    /// <summary>Command and payload. Each stands alone, so that one can be left out without another failing.</summary>
    public static readonly (int command, Bytes payload)[] all =
    [
        // people
        (-5, i(3, -100).b(1, 0, 0, 0, 1).s(9).u("Boss").i(80, 90).s(-1, -1).b(3, 0).s(320, 312, 0, 0).b(0).b(2)),
        (-7, i(Other).s(330, 312)),
        (18, b(1).i(Other).s(340, 312).i(70)),
        (44, i(Other).u("Hello")),
        (44, i(Me).u("|1|Hello <b")),
        (58, i(Other).s(350, 312).i(Other)),
        (62, i(Other)),
        (63, i(Other)),
        (64, i(Other)),
        (123, i(Other).s(300, 312).b(1)),
        (125, b(4).i(Other)),
        (-128, b(0).i(Other).s(18).b(2, 1).s(0).b(0)),
        (-128, b(1).i(Other).s(18)),
        (-128, b(2).i(Other)),
        (-103, b(1).i(Other).b(3)),
        (-103, b(2, 3).s(99)),
        (-90, b(0).i(Other).s(-1, 57, -1).b(0)),
        (-90, b(-1).i(Other)),
        (-64, i(Other).b(201)),
        (31, i(Other).b(1).s(500).b(2).b(2, 0, 1).s(32, 32)),
        (31, i(Other).b(0)),
        (-30, b(7).i(Other, -1).b(1, 0, 0, 0, 0).s(6).u("Long").i(80, 90).s(-1, -1).b(255, 0).s(320, 312, 0, 0).b(0).s(-1).b(-1).s(-1)),
        (-30, b(9).i(Other, 60, 90)),
        (-30, b(10).i(Other, 60, 90).s(0, 0, -1)),
        (-30, b(11).i(Other, 60, 90).s(0, 0, 57)),
        (-30, b(12).i(Other, 60, 90).s(0, 0, 58)),
        (-30, b(13).i(Other, 60, 90).s(1, 1)),
        (-30, b(14).i(Other, 60).b(1).i(90)),
        (-30, b(15).i(Other, 60, 90).s(320, 312)),
        (-30, b(35).i(Other).b(0)),
        (-8, i(Other).b(0).s(320, 312)),
        (84, i(Other).s(320, 312)),
        (-45, b(0, 2).i(Other).b(1).i(Me).b(0)),
        (-45, b(1).i(Other)), (-45, b(3).i(Other)),
        (-45, b(4).i(Other).b(1).s(0)), (-45, b(5).i(Other)),
        (-45, b(6).i(Other)),
        (-45, b(20).i(Other).s(25).b(0, 1, 0, 1).s(2000)),
        (-45, b(21).i(Other).s(26).s(400, 312, 500, 20).b(0, 0, 2).b(0).i(0).b(1).i(Me)),

        (-61, i(Other, 7)),
        (-80, b(0, 1).i(Other).s(6, -1, 57, 58).b(255).u("Long").b(1).u("1.200").s(330, -1)),
        (-80, b(3).i(Other).b(0)),
        (-99, b(0, 1).i(Other).s(6, -1, 57, 58, -1).u("Long").u("1.200").b(0).s(330, -1)),
        (-80, b(2).i(Other)),
        (-96, b(0).u("The strongest").b(1).i(1, Other).s(6, -1, 57, 58).u("Long").u("1.200").u("Earth")),
        (-79, i(Other).l(1200).u("Novice")),
        (-76, b(0, 2).u("Five posts").u("Knock them over").s(3).b(1, 0).u("Friends").u("Find one").s(5).b(0, 0)),
        (-76, b(1, 0)),

        // clans
        (-47, b(1).i(7).u("Kites").u("Up and away").b(1).u("12.000").u("Long").b(2, 20).i(1_700_000_000)),
        (-50, member(b(1), Other, 0).i(700_000_000)),
        (-53, member(member(i(7).u("Kites").u("Up and away").b(1).u("12.000").u("Long").b(2, 20, 1).i(9).b(2), Other, 0).i(4, 700_000_000), Me, 1).i(4, 700_000_000)
            .b(1).b(0).i(1, Other).u("Long").b(0).i(700_000_000).u("Welcome").b(0)),
        (-52, member(b(0), 3, 2).i(700_000_000)), (-52, member(b(2), 3, 1).i(700_000_000)), (-52, b(1, 2)),
        (-51, b(1).i(2, Other).u("Long").b(0).i(700_000_000).b(1, 5, 1)),
        (-51, b(2).i(3, Other).u("Long").b(2).i(700_000_000)),
        (-46, b(1, 2).b(1).u("Curl").i(500, 0).b(2).u("Star").i(0, 5)), (-62, b(1, 2).s(400, 401)), (-46, b(4, 2).u("Higher")),
        (-53, i(-1)),

        // blows and monsters
        (-9, b(0).i(40, 10).b(0, -1)),
        (-9, b(0).i(40, 0).b(0, -1)),
        (-9, b(0).i(40, 1)),
        (-11, b(0).i(5, 0)),
        (-10, b(1).i(Other, 55, 10)),
        (45, b(0).i(40)),
        (54, i(Other).b(0, 0, 1)),
        (-4, i(Other).b(0, 1, 0).i(Me)),
        (-60, i(Other).b(0, 1).i(Me).b(1, 0).i(5).b(0, 0)),
        (-60, i(Me).b(0, 0).i(Other).b(0)),
        (56, i(Other).i(50, 5).b(1, -1)),
        (-84, b(0).i(60)),
        (-75, b(0, 1)),
        (-112, b(1, 0).s(9)),
        (-112, b(0, 0)),
        (81, b(0, 0)), (82, b(0, 0)), (85, b(0, 0)), (86, b(0, 0)), (87, b(0, 0)),
        (-124, b(1, 0, 32).i(Other, Me)),
        (-124, b(2, 0).i(Other).b(40).i(Other)),
        (-124, b(1, 1, 40, 0)),
        (-95, b(0).i(Other).s(0).i(30)),
        (-95, b(1).i(Other).b(0)),
        (-95, b(2).i(Other, Me, 3, 90)),
        (-95, b(3).i(Other, 0, 40, 3)),
        (-95, b(5).i(Other).b(0).i(0, 40, 3)),
        (83, i(Other).b(0)),
        (-95, b(6).i(Other)),
        (-95, b(7).i(Other)),
        (-12, b(1).i(50).b(0, 1).s(12, 0, 480, 312).i(Me)),
        (-13, b(1, 0, 0).i(50)),
        (74, b(1).s(13, 0, 480, 312)),
        (51, i(3).b(0).s(300, 312).b(1).i(Me, 5)),
        (52, b(0).i(Other)), (52, b(1).i(Other).s(320, 312)), (52, b(2).i(3, Other)), (52, b(3, 40)),

        // items
        (68, s(20, 0, 330, 312).i(-2).s(40)),
        (-14, i(Other).s(21, 0, 330, 312)),
        (-19, s(21).i(Other)),
        (-20, s(11).u("").s(1)),
        (-21, s(20)),
        (-37, item(b(0).s(6).b(1))),
        (-36, item(b(0, 3).s(-1)).s(-1)),
        (-36, b(2, 1).i(1)),
        (-44, b(0, 1).u("Clothes\n").b(2).s(0).i(120, 0).b(1).b(0).i(20).b(1, 0).s(-1)),
        (-44, b(1, 1).u("Lessons").b(1).s(0).l(5000).b(0).b(0, 1).s(-1, 57, 58, -1)),
        (-44, b(2, 1).u("Hats").b(3, 1).s(0, 7).i(900, -1).b(0).i(3).b(1).b(0).b(0, 0)),
        (-44, b(3, 1).u("Tickets").b(1).s(0, 12).i(4).b(0).b(0, 0)),
        (-44, b(4, 1).u("Gifts").b(1).s(0).u("From the elder").b(0).b(0, 0)),
        (-44, b(8, 1).u("Beans").b(1).s(0).i(20, 0, 10).b(0).b(0, 0)),
        (-100, b(0, 3, 1, 1).s(0, 7).i(900, -1).b(0).i(3).b(1).b(1).b(0).i(20).b(0)),
        (-81, b(0).u("Anvil").u("Lay down a thing and stones").s(3)),
        (-81, b(1, 2, 0, 1).s(3)),
        (-81, b(2).s(3)),
        (-81, b(3).s(3)),
        (-81, b(4).s(7).s(3)),
        (-81, b(6).s(7, 8).s(3)),
        (-81, b(8).s(3)),
        (-86, b(0).i(Other)),
        (-86, b(1).i(Other)),
        (-86, b(6).i(500).b(1).s(0).i(3).b(1).b(0).i(20)),
        (-86, b(5)),
        (-86, b(3)),
        (-86, b(7)),
        (-35, item(b(0, 1))),
        (-35, b(2, 0).i(0)),
        (-35, b(1, 1)),
        (-43, b(0, 1, 2).u("Eat it?")), (7, b(1).s(2).u("Sell it?")),
        (-103, b(0, 2).s(-1).s(0).b(1, 0).i(5)),
        (112, b(0).s(5).u("Special")), (112, b(1, 1).u("One\nTwo").b(1).s(5).u("Choice")),
        (50, b(1).s(3).u("News").u("Text")),
        (100, b(1, 1).s(0).i(3).u("").u("").b(1, 0).i(5)),
        (-18, b(1).s(22, 330, 312)),

        // the own character
        (-42, points),
        (-41, b(2).u("Novice").u("Master")),
        (-97, i(5)), (-69, s(100)), (-68, s(50)),
        (6, new Bytes().l(900).i(5, 6)),
        (95, i(-50)), (-2, i(5)), (-1, i(5)), (-3, b(2).i(12)),
        (19, s(-1, 2)),
        (109, s(-1, -1, -1)),
        (-115, u("Charge").s(1, 10, 5)),
        (-30, b(4).l(900).i(5, 90, 80, 6)),
        (-30, b(5).i(95)), (-30, b(6).i(95)), (-30, b(21).i(1)), (-30, b(19)),
        (24, b(0).s(1)),
        (-107, b(1)),
        (-107, item(b(2).s(6).b(1)).i(10, 10, 10, 10, 1).u("Disciple").u("").l(1, 1).b(0).s(1, 1).b(1).s(2).b(1).s(-1)),
        (-30, b(1, 0).l(500)), (-30, b(2, 2).s(6, 7)), (-30, b(23).s(7)), (-30, b(62).s(6)), (-30, b(62).s(6).b(0).s(4)), (-30, b(62).s(7).b(1, 0)),
        (-94, s(5).i(100)),
        (-113, b(-1, -1, -1, -1, -1, -1, -1, -1, -1, -1)),
        (-30, b(61).u("KSkill").i(2).b(-1, -1)),
        (-17, b(0).s(300, 312).l(1200)),
        (-16, new Bytes()),
        (46, s(300, 312)),

        // NPCs, quests, notices
        (32, s(0).u("Hello there").b(2).u("Buy").u("Talk").s(9)),
        (38, s(0).u("One\nTwo").s(9)),
        (38, s(5).u("From afar").s(9)),
        (33, u("First").u("Second")),
        (27, u("").b(1).u("A").s(1)),
        (57, u("Go on")),
        (124, s(0).u("Nice day")),
        (-73, b(0, 1)),
        (-122, s(0).b(1).s(5).b(0).i(60)),
        (-34, b(0).s(5).u("Tree").s(0, 0).b(1).s(3, 5).u("").i(60).b(1, 0, 0, 0)),
        (-34, b(1).u("Harvest")),
        (-34, b(2).s(0).i(60)),
        (40, task),
        (41, new Bytes()),
        (43, s(1, 0, 0)),
        (96, b(1).s(0, 5).u("Hunt").u("Five posts").b(0, 0)),
        (97, b(1).s(3)),
        (-25, u("A notice")), (94, u("Another")), (93, u("!On the ticker")),
        (92, u("").u("From the system")),
        (92, u("Long").u("To all").i(Other).s(6, -1, 57, -1, 58).b(0).s(-1, -1)),
        (65, b(3).u("Bonus").s(30)), (65, b(3).u("").s(0)),
        (-106, s(5, 30)),
        (-126, b(1, 0).u("123").u("You won")), (-126, b(0).u("Notice")),
        (-98, b(0).u("Sure?").u("key")),
        (-59, b(3).i(Other, 0).u("Duel?")),
        (-57, u("Join?").i(1, 2)),
        (88, u("Name").s(1)),
        (127, b(0).s(2)
            .s(5, 9).b(0, 1, 5, 0).s(0).u("Post").u("Stands").b(1, 1, 1).b(0).s(10).b(0)
            .s(6, 9).b(2, 5, 5, 1).s(6, -1, -1, -1).u("Mai").u("Friend").b(0, 0, 0)),
        (127, b(1).s(5).b(0)), (127, b(2).s(6).b(1)), (127, b(3).s(5).b(2, 5)), (127, b(4).i(Other).s(1).b(0)),
        (-127, b(0, 3).s(9, 9, 9).b(0).i(60).s(0)), (-127, b(1, 1).s(9)),
        (-105, s(10).b(0)), (-105, s(0).b(1)),
        (-125, u("Code").b(2).u("Text").b(1).u("Password").b(2)), (42, b(0)), (-28, b(16)),
        (-28, b(35).u("Wait")), (-28, b(36, 1)), (-28, b(20, 3)),
        (20, b(0, 0).s(2).u("Red").u("Blue").i(10).s(600).b(3)),
        (20, b(0, 1).i(3, 4)), (20, b(0, 4, 1, 0)), (20, b(0, 5).s(500)), (20, b(0, 2, 1)),
        (-116, b(1)), (-117, b(50)), (-123, i(Other).b(40)), (-119, i(9)), (-89, b(1)), (69, b(1)),
        (-85, b(0).s(0).u("abcde")), (-85, b(1)), (-85, b(2)),
        (-30, b(63, 1).u("Ask").u("for the way").s(5)), (-91, b(2).u("Village").u("Earth").u("Cave").u("Earth")),
        (-28, b(17)), (-28, b(18).i(5)), (-26, u("Closed")),
        (-63, b(5, 2).s(3, 4)), (-62, b(5, 2).s(3, 4)), (-111, s(1).u("face").b(1)), (-110, b(0).i(5).s(2).b(1, 2)), (-110, b(1).i(5)),
        (113, b(1, 2, 18).s(300, 300)),
        (39, new Bytes()), (47, new Bytes()),
        (-70, s(9).u("News of the day").b(0)), (-70, s(9).u("More news").b(1).u("https://example.org").u("Read on")),
        (-83, b(0).s(2).b(0).s(300, 312).b(1, 0)), (-83, b(1)),
        (29, b(1).b(0, 0, 3, 15, 0)),
        (-65, i(Other).b(1)),
        (-6, i(Other)),
    ];
}
