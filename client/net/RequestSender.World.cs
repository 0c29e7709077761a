namespace Quorvane.Net;

// The own character in the world: steps, blows, people, exits.
public sealed partial class RequestSender
{
    /// <summary>Tells where the own character is, when it has moved.</summary>
    public void charMove()
    {
        Char me = Char.myCharacter();
        bool moved = me.cx != me.xSent || me.cy != me.ySent;
        if (!moved || me.cy < 1 || Char.isLeaving || me.moveBlocked || me.isTravelling)
            return;

        bool heightChanged = me.cy != me.ySent;
        (me.xSent, me.ySent) = (me.cx, me.cy);
        bool inAir = TileMap.flagsAtPixel(me.cx, me.cy) == 0;
        if (inAir && me.canFly)
            payForFlight(me);

        send(-7, w =>
        {
            w.writeByte(inAir ? 1 : 0);
            w.writeShort(me.cx);
            if (heightChanged)
                w.writeShort(me.cy);
        });
        GameScreen.moveReportCount++;
    }

    /// <summary>Flight costs a hundredth of all MP for each report, twice that for the second people; a mount carries for free.</summary>
    static void payForFlight(Char me)
    {
        if (!me.hasMount)
            me.mp = Math.Max(0, me.mp - me.mpMax / 100 * (me.race == Char.RaceVeridan ? 2 : 1));
        GameScreen screen = GameScreen.getInstance();
        screen.mpFlash = true;
        screen.mpFlashTicks = 0;
    }

    /// <summary>Strikes monsters and characters; kind 0 sends nothing.</summary>
    public void sendPlayerAttack(ObjectList<Monster> monsters, ObjectList<Char> characters, int kind)
    {
        bool both = monsters.size() > 0 && characters.size() > 0;
        int command = both ? kind switch { 2 => 67, 1 => -4, _ => 0 } : monsters.size() > 0 ? 54 : characters.size() > 0 ? -60 : 0;
        if (kind == 0 || command == 0)
            return;

        send(command, w =>
        {
            if (both)
                w.writeByte(monsters.size());
            for (int i = 0; i < monsters.size(); i++)
                writeMonsterId(w, monsters.elementAt(i)!, both);
            for (int i = 0; i < characters.size(); i++)
                w.writeInt(characters.elementAt(i)?.charId ?? -1);
            w.writeByte(Char.myCharacter().dir);
        });
    }

    /// <summary>A pet's id is its owner's: it needs the wide form, which a counted list doesn't have.</summary>
    static void writeMonsterId(ByteWriter w, Monster monster, bool counted)
    {
        if (monster.isPet && !counted)
        {
            w.writeByte(-1);
            w.writeInt(monster.mobId);
        }
        else
        {
            w.writeByte(monster.mobId);
        }
    }

    public void selectSkill(int templateId) => send(34, w => w.writeShort(templateId));

    /// <summary>Tells a step of a skill without a target: recovery, charging, a pose.</summary>
    public void skillAction(int action) => send(-45, w => w.writeByte(action));

    /// <summary>Aims a special skill at a point.</summary>
    public void skillActionAt(int templateId, int dir, int x, int y) => send(-45, w =>
    {
        Char me = Char.myCharacter();
        w.writeByte(20);
        w.writeByte(templateId);
        w.writeShort(me.cx);
        w.writeShort(me.cy);
        w.writeByte(dir);
        w.writeShort(x);
        w.writeShort(y);
    });

    /// <summary>Stores the skill bar: ten skill template ids, -1 for an empty slot.</summary>
    public void storeSkillBar(sbyte[] templateIds) => send(-113, w => w.write(templateIds, 0, templateIds.Length));

    public void pickItem(int itemMapId) => send(-20, w => w.writeShort(itemMapId));

    /// <summary>Leaves through the exit in which the character stands.</summary>
    public void requestChangeMap() => send(-23);

    /// <summary>Enters an exit whose two flags are set.</summary>
    public void requestChangeMapOffline() => send(-33);

    /// <summary>The map is loaded and shown.</summary>
    public void finishLoadMap() => send(-39);

    /// <summary>Asks for the map's zones.</summary>
    public void openZoneList() => send(29);

    public void changeZone(int zone) => send(21, w => w.writeByte(zone));

    /// <summary>Goes home after death.</summary>
    public void returnHome() => send(-15);

    /// <summary>Revives on the spot.</summary>
    public void revive() => send(-16);

    /// <summary>Arrives at once instead of travelling on.</summary>
    public void transportNow() => send(-105);

    /// <summary>Chooses a row of the travel list.</summary>
    public void requestMagicTree(int index) => send(-91, w => w.writeByte(index));

    /// <summary>Jumps to another player.</summary>
    public void teleportToPlayer(int charId) => send(18, w => w.writeInt(charId));

    /// <summary>Says a line to the map, unless a listener keeps it for itself.</summary>
    public void chat(string text)
    {
        if (!GameEvents.chatSending.isKept(text))
            send(44, w => w.writeUTF(text));
    }

    /// <summary>Chats to everybody in the world.</summary>
    public void chatWorld(string text) => send(-71, w => w.writeUTF(text));

    public void chatPlayer(string text, int charId) => send(-72, w =>
    {
        w.writeInt(charId);
        w.writeUTF(text);
    });

    public void openNpcMenu(int templateId) => send(33, w => w.writeShort(templateId));

    /// <summary>Chooses a line of the menu that an NPC opened.</summary>
    public void confirmMenu(int templateId, int choice) => send(32, w =>
    {
        w.writeShort(templateId);
        w.writeByte(choice);
    });

    /// <summary>Chooses an option of an NPC's own menu.</summary>
    public void menuAction(int npcId, int menuId, int optionId) => send(22, w =>
    {
        w.writeByte(npcId);
        w.writeByte(menuId);
        w.writeByte(optionId);
    });

    /// <summary>Asks for the bean tree (2), or does something with it.</summary>
    public void requestBeanTree(int action) => send(-34, w => w.writeByte(action));

    /// <summary>Fuses with the disciple, or parts from it.</summary>
    public void fusion(int kind) => send(125, w => w.writeByte(kind));

    /// <summary>Asks for the disciple's state.</summary>
    public void requestDiscipleInfo() => send(-107);

    /// <summary>Gives the disciple an order.</summary>
    public void discipleCommand(int command) => send(-108, w => w.writeByte(command));

    /// <summary>Asks for (0), accepts (1) or ends (2) a fight with another player; the kind is their typePk in it.</summary>
    public void duelAction(int action, int kind, int charId) => send(-59, w =>
    {
        w.writeByte(action);
        w.writeByte(kind);
        w.writeInt(charId);
    });

    /// <summary>One character of the answer to a picture challenge.</summary>
    public void sendChallengeChar(char letter) => send(-85, w => w.writeChar(letter));

    /// <summary>Reports how many seconds a hundred movement requests took.</summary>
    public void reportMoveTime(int seconds) => send(-78, w => w.writeInt(seconds));

    /// <summary>The bag holds no bean any more.</summary>
    public void reportNoBean() => send(-114);

    /// <summary>Asks for the titles of a people's levels.</summary>
    public void requestLevelTitles(int race) => send(-41, w => w.writeByte(race));
}
