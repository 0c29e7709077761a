/*
 * Keeps one shared table of skills, filed under each skill's own skillId, for lookup until reset
 * empties it.
 */
namespace Quorvane.World;

/// <summary>All skills by their id.</summary>
public static class SkillRegistry
{
    static readonly HashMap<short, Skill> skills = new();

    public static void put(Skill skill) => skills.put(skill.skillId, skill);
    public static Skill? get(short id) => skills.get(id);
    public static int size() => skills.size();

    public static void reset() => skills.clear();
}
