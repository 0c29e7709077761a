namespace Quorvane.Net;

/// <summary>The own character's skills, their cooldowns and the skill bars.</summary>
static class SkillMessages
{
    const int BarLength = 10;

    /// <summary>A skill's own animation comes in this many pictures.</summary>
    const int PictureCount = 20;

    public static readonly MessageTable table = new()
    {
        [-113] = bars,
        [-94] = cooldowns,
        [-30, 1] = characterClass,
        [-30, 2] = ownSkills,
        [-30, 61] = bar,
        [-30, 62] = readSkillUpdate,
        [112, 0] = specialSkill,
    };

    /// <summary>What a lesson has taught.</summary>
    public static readonly MessageTable lessons = new() { [-30, 23] = learned };

    static void characterClass(Message m)
    {
        Char me = Char.myCharacter();
        me.charClass = GameScreen.classSkills[m.reader.readByte()];
        me.pointPool = m.reader.readLong();
        setOwnSkills([]);
    }

    static void ownSkills(Message m)
    {
        short[] ids = m.reader.readShorts(m.reader.readByte());
        Char me = Char.myCharacter();
        me.setHp(me.hpMax);
        me.mp = me.mpMax;
        setOwnSkills(ids);
    }

    public static void setOwnSkills(short[] ids)
    {
        Char me = Char.myCharacter();
        me.skills.removeAllElements();
        me.usableSkills.removeAllElements();
        me.mySkill = null;
        foreach (short id in ids)
            addOwnSkill(id);
        GameScreen.sortOwnSkills();
    }

    /// <summary>The first skill becomes the selected one; the bars take what can be used.</summary>
    static Skill? addOwnSkill(short id)
    {
        if (SkillRegistry.get(id) is not { } skill)
            return null;
        Char me = Char.myCharacter();
        me.skills.addElement(skill);
        if (me.mySkill == null || me.mySkill.template == skill.template)
            me.mySkill = skill;
        bool usable = skill.template.type is >= SkillTemplate.Attack and <= SkillTemplate.OnDead
            && (skill.template.maxPoint == 0 || skill.level > 0);
        if (!usable)
            return skill;
        me.usableSkills.addElement(skill);
        if (me.mySkill == skill)
            RequestSender.gI().selectSkill(skill.template.id);
        return skill;
    }

    static void learned(Message m)
    {
        if (addOwnSkill(m.reader.readShort()) is { } skill)
            GameScreen.infoBubbleA.addInfo(TextTable.youLearnt.TrimEnd() + " " + skill.template.name, 0);
    }

    /// <summary>Without a second byte the skill has risen a level.</summary>
    static void readSkillUpdate(Message m)
    {
        ByteReader r = m.reader;
        short id = r.readShort();
        switch (r.available() > 0 ? r.readByte() : -1)
        {
            case -1:
                WaitBox.answered(); // by a lesson; the others come by themselves
                upgrade(id);
                break;
            case 0: setProgress(id, r.readShort()); break;
            case 1: loadPictures(id, r.readByte()); break;
        }
    }

    static void upgrade(short id)
    {
        if (SkillRegistry.get(id) is not { } skill)
            return;
        Char me = Char.myCharacter();
        replace(me.skills, skill);
        replace(me.usableSkills, skill);
        replace(GameScreen.touchSkills, skill);
        replace(GameScreen.keySkills, skill);
        if (me.mySkill?.template == skill.template)
            me.mySkill = skill;
        GameScreen.infoBubbleA.addInfo(TextTable.justUpgraded + skill.template.name + TextTable.toWord + skill.level, 0);
    }

    static void replace(ObjectList<Skill> skills, Skill skill)
    {
        for (int i = 0; i < skills.size(); i++)
            if (skills.elementAt(i)!.template == skill.template)
                skills.setElementAt(skill, i);
    }

    static void replace(Skill?[] bar, Skill skill)
    {
        for (int i = 0; i < bar.Length; i++)
            if (bar[i]?.template == skill.template)
                bar[i] = skill;
    }

    static Skill? findOwnSkill(short id)
    {
        ObjectList<Skill> skills = Char.myCharacter().skills;
        for (int i = 0; i < skills.size(); i++)
            if (skills.elementAt(i)!.skillId == id)
                return skills.elementAt(i);
        return null;
    }

    static void setProgress(short id, short progress)
    {
        if (findOwnSkill(id) is { } skill)
            skill.progress = progress;
    }

    static void loadPictures(short id, sbyte set)
    {
        if (findOwnSkill(id) is not { } skill)
            return;
        for (int i = 0; i < PictureCount; i++)
            NamedImageCache.getEntry($"Skills_{skill.template.id}_{set}_{i}", NamedImageCache.entries);
    }

    static void specialSkill(Message m)
    {
        (short icon, string text) = (m.reader.readShort(), m.reader.readUTF());
        GameCanvas.panel.view<SkillTab>().special = (icon, text);
        GameEvents.specialSkillTold.tell(text);
    }

    /// <summary>So that exactly the given milliseconds remain; a longer cooldown than the skill's own is ignored.</summary>
    static void cooldowns(Message m)
    {
        long now = SystemUtil.currentTimeMillis();
        while (m.reader.available() > 0)
        {
            short id = m.reader.readShort();
            int left = m.reader.readInt();
            if (findOwnSkill(id) is { } skill && left < skill.cooldownMs)
                skill.lastUseTime = now - (skill.cooldownMs - left);
        }
    }

    static void bars(Message m)
    {
        sbyte[] ids = m.reader.readSBytes(BarLength);
        GameScreen.setKeySkills(ids);
        GameScreen.setTouchSkills(ids);
        GameScreen.setCurrentSkill(ids);
    }

    /// <summary>A server that has kept no bar yet sends an empty one, and the client fills it.</summary>
    static void bar(Message m)
    {
        string name = m.reader.readUTF();
        sbyte[]? ids = m.reader.readBlob() is { Length: > 0 } kept ? kept : null;
        switch (name)
        {
            case "KSkill": GameScreen.setKeySkills(ids); break;
            case "OSkill": GameScreen.setTouchSkills(ids); break;
            case "CSkill": GameScreen.setCurrentSkill(ids); break;
        }
    }
}
