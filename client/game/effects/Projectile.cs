namespace Quorvane.Game;

/// <summary>The small missile of a character's skill; on arrival the character applies the skill.</summary>
public sealed class Projectile(Char owner, ProjectileKind kind)
{
    public int life, x, y, targetX, targetY, remX, remY;
    public Char owner = owner;
    public ProjectileKind kind = kind;

    public void update() { }
    public void paint(DrawContext g) { }
    public void finish() { }
}
