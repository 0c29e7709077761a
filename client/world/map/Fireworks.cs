namespace Quorvane.World;

/// <summary>Sparks in the sky while a festive notice runs. The whole show lives in its paint call: an unseen rocket, then a burst.</summary>
public static class Fireworks
{
    public const int StepMillis = 150;
    const int RocketSteps = 32;

    public static ObjectList<FireworkBurst> bursts = new("bursts");
    static bool rocketFlying;
    static int rocketStep;
    static long rocketLastStep;

    public static void paint(DrawContext g)
    {
        updateRocket();
        for (int i = 0; i < bursts.size(); i++)
            bursts.elementAt(i)?.paint(g);
        if (!rocketFlying)
            launch();
    }

    public static void reset()
    {
        bursts.removeAllElements();
        (rocketFlying, rocketStep, rocketLastStep) = (false, 0, 0);
    }

    static void launch() => (rocketFlying, rocketStep) = (true, 0);

    static void updateRocket()
    {
        long now = SystemUtil.currentTimeMillis();
        if (!rocketFlying || now - rocketLastStep < StepMillis)
            return;
        rocketLastStep = now;
        if (++rocketStep <= RocketSteps)
            return;

        rocketFlying = false;
        bursts.removeAllElements();
        int w = GameCanvas.screenWidth;
        int h = GameCanvas.screenHeight;
        bursts.addElement(new FireworkBurst(GameUtil.randomRange(50, w - 50), GameUtil.randomRange(h - 100, h), 5, 72));
    }
}

/// <summary>A ring of sparks thrown from one point, which is counted from the lower right corner of the screen.</summary>
public sealed class FireworkBurst
{
    /// <summary>Sparks that have fallen this far below the screen are over.</summary>
    const int LowestY = -200;

    static readonly int[] colours = [0xFF0000, 0xFFFF00, 0x00FF00, 0xFFFFFF, 0x0000FF, 0x00FFFF, 0xF0F0F0, 0xC0C0C0];

    readonly ObjectList<FireworkSpark> sparks = new("sparks");

    public FireworkBurst(int x, int y, int angleStep, int sparkCount)
    {
        for (int i = 0; i < sparkCount; i++)
            sparks.addElement(new FireworkSpark(x, y, GameUtil.randomRange(3, 11), i * angleStep, colours[GameUtil.random(colours.Length)]));
    }

    public void paint(DrawContext g)
    {
        for (int i = 0; i < sparks.size(); i++)
        {
            FireworkSpark spark = sparks.elementAt(i)!;
            spark.paint(g);
            if (spark.y < LowestY)
                sparks.removeElementAt(i--);
        }
    }
}

/// <summary>One spark and the two places where it was before; x grows to the left, y upward.</summary>
public sealed class FireworkSpark
{
    public int x, y;
    readonly int startX, startY, speed, angle, colour;
    int lastX, lastY, olderX, olderY;
    int step;
    long lastStep;

    public FireworkSpark(int x, int y, int speed, int angle, int colour)
    {
        (this.x, this.y, this.speed, this.angle, this.colour) = (x, y, speed, angle, colour);
        startX = lastX = olderX = x;
        startY = lastY = olderY = y;
    }

    public void paint(DrawContext g)
    {
        g.setColor(colour);
        paintPoint(g, x, y);
        paintPoint(g, lastX, lastY);
        paintPoint(g, olderX, olderY);
        update();
    }

    void update()
    {
        long now = SystemUtil.currentTimeMillis();
        if (now - lastStep < Fireworks.StepMillis)
            return;
        lastStep = now;
        step++;
        (olderX, olderY, lastX, lastY) = (lastX, lastY, x, y);
        x = startX + GameUtil.cos(angle) * speed * step / 1024;
        y = startY + GameUtil.sin(angle) * speed * step / 1024 - step * step / 2;
    }

    static void paintPoint(DrawContext g, int x, int y) => g.fillRect(GameCanvas.screenWidth - x, GameCanvas.screenHeight - y, 1, 2);
}
