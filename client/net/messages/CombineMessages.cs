namespace Quorvane.Net;

/// <summary>The smith: what he asks for, what lies before him, and how it ended. The NPC's kind follows every message.</summary>
static class CombineMessages
{
    const int Open = 0, Items = 1;

    public static readonly MessageTable table = new() { [-81] = combine };

    static void combine(Message m)
    {
        ByteReader r = m.reader;
        int what = r.readByte();
        GamePanel panel = GameCanvas.panel;
        switch (what)
        {
            case Open:
                (string title, string hint) = (r.readUTF(), r.readUTF());
                r.readShort();
                panel.openCombine(title, hint);
                break;
            case Items:
                int[] slots = r.readEach(r.readByte(), 1, (entry, _) => (int)entry.readByte());
                r.readShort();
                panel.setCombineRows(slots);
                break;
            default:
                showResult(r, what);
                break;
        }
    }

    static void showResult(ByteReader r, int what)
    {
        int first = what == 6 ? r.readShort() : -1, result = what is 4 or 5 or 6 or 7 ? r.readShort() : -1;
        int npc = r.readShort();
        int scene = what switch
        {
            2 or 3 => CombineScene.Stones,
            4 => CombineScene.Pair,
            5 => CombineScene.Seven,
            6 => CombineScene.One,
            7 or 8 => CombineScene.Everything,
            _ => -1,
        };
        if (scene != -1 && GameCanvas.panel is { isShown: true, type: PanelKind.Combine })
            GameCanvas.panel.layer = new CombineScene(scene, succeeds: what is not (3 or 8), GameCanvas.panel.view<CombineList>().items, npc, result, first);
    }
}
