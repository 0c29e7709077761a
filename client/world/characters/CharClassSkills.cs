namespace Quorvane.World;

/// <summary>The skills that a class of characters can learn.</summary>
public sealed class CharClassSkills
{
    public int id;
    public string name = "";
    public SkillTemplate[] skills = [];
}
