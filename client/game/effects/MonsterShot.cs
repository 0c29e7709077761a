namespace Quorvane.Game;

/// <summary>What a monster throws: it homes in on a character and brings the damage.</summary>
public sealed partial class MonsterShot : OverlayEffect
{
    /// <summary>Values of mpDamage that mean something else: a hit without damage, and no damage at all.</summary>
    public const int hitOnly = -100, harmless = -1;

    const int hitEffect = 80, arrivalEffect = 81;
    const int lifetime = 60, lifetimeOnFirstMap = 600;

    /// <summary>1/1024 pixel for each of the steps of a frame.</summary>
    public int speed;
    public ShortTableRecord shotTemplate;
    /// <summary>Degrees; 90 points down.</summary>
    public int angle;
    public int vx, vy, x, y, stepCount;
    public int hpDamage;
    public int mpDamage;
    public Char target;
    public bool extraFlag;
    public ObjectList<EffectPoint> trail = new();
    /// <summary>From the shot to the point it aims at.</summary>
    public int dx, dy;

    public MonsterShot(int x, int y, bool flag, int hpDamage, int mpDamage, Char target, int shotType)
    {
        shotTemplate = kindAt(shotType);
        shotTemplate.fetchPictures();
        this.target = target;
        (this.x, this.y, extraFlag, this.hpDamage, this.mpDamage) = (x, y, flag, hpDamage, mpDamage);
        speed = shotTemplate.speed;
        setAngle(GameUtil.angleOf(target.cx - x, target.cy - y));
        if (MapView.containsX(x))
            SoundAndOptions.gI().playMonsterShot(shotType);
    }

    public static void create(int x, int y, bool flag, int hpDamage, int mpDamage, Char target, int shotType) =>
        mainEffects.addElement(new MonsterShot(x, y, flag, hpDamage, mpDamage, target, shotType));

    public void setAngle(int angle)
    {
        this.angle = angle;
        vx = GameUtil.cos(angle) * speed >> 10;
        vy = GameUtil.sin(angle) * speed >> 10;
    }

    public override void update()
    {
        for (int i = 0; i < shotTemplate.stepsPerUpdate; i++)
        {
            if (shotTemplate.trailImages.Length > 0)
                trail.addElement(new EffectPoint(x, y));
            if (fly())
            {
                arrive();
                return;
            }
        }
        ageTrail(trail, shotTemplate);
    }

    /// <summary>One step; true when the target is reached or the shot has flown long enough.</summary>
    bool fly()
    {
        dx = target.cx - x;
        dy = target.cy - y - 10;
        stepCount++;

        if (target.isDying())
        {
            x += (target.cx - x) / 2;
            y += (target.cy - y) / 2;
        }

        int limit = TileMap.mapId == 0 ? lifetimeOnFirstMap : lifetime;
        if (Math.Abs(dx) <= 15 && Math.Abs(dy) <= 15 || stepCount > limit)
            return true;

        angle = turn(angle, dx, dy);
        speed = faster(speed);
        setAngle(angle);
        x += vx + dx >> 10;
        y += vy + dy >> 10;
        return false;
    }

    void arrive()
    {
        mainEffects.removeElement(this);
        // a stand-in for a monster that was aimed at has an id below 0
        if (target.charId >= 0)
        {
            if (mpDamage == hitOnly)
                EffectInstance.create(hitEffect, target, 1);
            else if (mpDamage != harmless)
                target.takeDamage(hpDamage, mpDamage, false, true);
        }
        if (mpDamage == hitOnly)
            return;
        EffectInstance.create(arrivalEffect, target, 1);
        if (MapView.containsX(x))
            SoundAndOptions.gI().playProjectileHit();
    }

    public override void paint(DrawContext g) => paintDart(g, x, y, angle, shotTemplate, trail);
}
