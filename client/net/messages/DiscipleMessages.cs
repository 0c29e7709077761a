namespace Quorvane.Net;

/// <summary>The disciple: a second character of the player that fights beside the first.</summary>
static class DiscipleMessages
{
    public static readonly MessageTable table = new()
    {
        [-107, 0] = _ => (Char.myCharacter().hasDisciple, Char.myCompanion) = (false, null),
        [-107, 1] = _ => Char.myCharacter().hasDisciple = true,
        [-107, 2] = disciple,
    };

    static void disciple(Message m)
    {
        ByteReader r = m.reader;
        Char d = Char.myDisciple();
        d.head = r.readShort();
        Item?[] worn = ItemReader.readSlots(r, r.readUnsignedByte());
        d.setDefaultLegAndBody();
        ItemReader.wear(d, worn);
        (d.hp, d.hpMax, d.mp, d.mpMax, d.damage) = (r.readInt(), r.readInt(), r.readInt(), r.readInt(), r.readInt());
        (d.name, d.infoText) = (r.readUTF(), r.readUTF());
        (d.power, d.pointPool) = (r.readLong(), r.readLong());
        d.powerLevelNames = Char.myCharacter().powerLevelNames;
        d.updatePowerLevel();
        d.discipleStatus = r.readByte();
        (d.stamina, d.maxStamina) = (r.readShort(), r.readShort());
        (d.critical, d.armor) = (r.readByte(), r.readShort());
        d.skillArray = r.readEach(r.readByte(), 2, (entry, _) => entry.readShort() is var id and not -1 ? SkillRegistry.get(id) : null);
    }
}
