namespace Quorvane.Game;

/// <summary>The dart of a character's skill: it turns toward the target and leaves a glittering trail.</summary>
public sealed class HomingProjectile
{
    public Char owner;
    public ShortTableRecord dartTemplate;
    public ObjectList<EffectPoint> trail = new();
    /// <summary>Degrees; 90 points down.</summary>
    public int angle;
    /// <summary>1/1024 pixel for each of the steps of a frame.</summary>
    public int vx, vy, speed;
    public int x, y, stepCount;
    /// <summary>From the dart to the point it aims at.</summary>
    public int dx, dy;
    /// <summary>The owner reads it back when the dart hits.</summary>
    public SkillAnimation? skillAnimation;

    public HomingProjectile(Char owner, int templateIndex, SkillAnimation? animation, int x0, int y0)
    {
        (this.owner, skillAnimation, x, y) = (owner, animation, x0, y0);
        dartTemplate = MonsterShot.kindAt(templateIndex);
        speed = dartTemplate.speed;
        if (target is { } aim)
            setAngle(GameUtil.angleOf(aim.getX() - x0, aim.getY() - y0));
    }

    IMapObject? target => (IMapObject?)owner.mobFocus ?? owner.charFocus;

    public void setAngle(int angle)
    {
        this.angle = angle;
        vx = speed * GameUtil.cos(angle) >> 10;
        vy = speed * GameUtil.sin(angle) >> 10;
    }

    public void update()
    {
        if (target is not { } aim)
        {
            finish();
            return;
        }

        for (int i = 0; i < dartTemplate.stepsPerUpdate; i++)
        {
            if (dartTemplate.trailImages.Length > 0)
                trail.addElement(new EffectPoint(x, y));
            if (fly(aim))
            {
                owner.landDart();
                finish();
                return;
            }
        }
        MonsterShot.ageTrail(trail, dartTemplate);
    }

    /// <summary>One step toward the middle of the target's near side; true when it is there.</summary>
    bool fly(IMapObject aim)
    {
        int side = aim.getX() < owner.cx ? 10 : -10;
        dx = aim.getX() + side - x;
        dy = aim.getY() - aim.getH() / 2 - y;
        stepCount++;
        if (Math.Abs(dx) <= 19 && Math.Abs(dy) <= 19)
            return true;

        angle = MonsterShot.turn(angle, dx, dy);
        speed = MonsterShot.faster(speed);
        setAngle(angle);
        x += vx + dx >> 10;
        y += vy + dy >> 10;
        return false;
    }

    public void finish()
    {
        bool charged = owner.endChargedAttack();
        if (!charged && MapView.containsX(x))
            SoundAndOptions.gI().playProjectileHit();

        owner.dealSkillHit();

        if (charged)
            GameScreen.getInstance().startPowerFlash(x, y);
        owner.homingProjectile = null;
        owner.attackSent = false;
        owner.skillPaint = null;
        owner.skillPaintSource = null;
    }

    public void paint(DrawContext g)
    {
        MonsterShot.paintDart(g, x, y, angle, dartTemplate, trail);
        g.setColor(0xFF0000);
    }
}
