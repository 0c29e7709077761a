namespace Quorvane.Net;

/// <summary>The quest and its steps, and the side missions.</summary>
static class TaskMessages
{
    public static readonly MessageTable table = new()
    {
        [-28, 17] = _ => Char.myCharacter().clearTask(),
        [40] = newTask,
        [41] = nextStep,
        [43] = progress,
        [96] = newMission,
        [97] = missionProgress,
    };

    static void newTask(Message m)
    {
        ByteReader r = m.reader;
        short id = r.readShort();
        sbyte step = r.readByte();
        string name = r.readUTF(), detail = r.readUTF();
        (string line, int npc, int map, string hint)[] steps =
            r.readEach(r.readByte(), 7, (entry, _) => (entry.readUTF(), (int)entry.readByte(), (int)entry.readShort(), entry.readUTF()));
        short count = r.readShort();
        short[] goals = r.readShorts(steps.Length);

        GameScreen.taskNpcTable = Array.ConvertAll(steps, s => s.npc);
        GameScreen.taskMapTable = Array.ConvertAll(steps, s => s.map);
        Char.myCharacter().task = new PanelTextRecord(id, step, name, detail,
            stepNames: Array.ConvertAll(steps, s => s.line), stepCounts: goals, count,
            stepHints: Array.ConvertAll(steps, s => s.line == "" ? "" : s.hint));
        Npc.clearTaskMarks();
        Char.applyTaskStep(false);
    }

    static void nextStep(Message m)
    {
        if (Char.myCharacter().task is not { } task)
            return;
        task.step++;
        task.count = 0;
        Char.myCharacter().forgetArrow();
        Npc.clearTaskMarks();
        Char.applyTaskStep(true);
    }

    /// <summary>How much of the step is done, and the place on this map where it goes on; 0, 0 for none.</summary>
    static void progress(Message m)
    {
        short count = m.reader.readShort(), x = m.reader.readShort(), y = m.reader.readShort();
        Char me = Char.myCharacter();
        (me.arrowTargetX, me.arrowTargetY) = (x, y);
        if (me.task is not { } task)
            return;
        task.count = count;
        Npc.clearTaskMarks();
    }

    static void newMission(Message m)
    {
        ByteReader r = m.reader;
        Char.myCharacter().missions.addElement(new ServerInfoRecord
        {
            id = r.readByte(),
            progress = r.readShort(),
            goal = r.readShort(),
            title = r.readUTF(),
            description = r.readUTF(),
            mobTemplateId = r.readByte(),
            extra = r.readByte(),
        });
    }

    static void missionProgress(Message m)
    {
        sbyte id = m.reader.readByte();
        short progress = m.reader.readShort();
        ObjectList<ServerInfoRecord> missions = Char.myCharacter().missions;
        for (int i = 0; i < missions.size(); i++)
        {
            if (missions.elementAt(i)!.id != id)
                continue;
            missions.elementAt(i)!.progress = progress;
            return;
        }
    }
}
