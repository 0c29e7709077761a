namespace Quorvane.World;

// items of type 22 lie inside a circle on which a marker runs around
public sealed partial class ItemMap
{
    const int burstEffect = 114;
    const int auraCycle = 40;

    public int radius, centerX, centerY;
    /// <summary>Degrees of the next point to compute.</summary>
    public int angle;
    public int angleStep, pointCount;
    /// <summary>Null in low graphics.</summary>
    public int[]? pointDx, pointDy, pointX, pointY;
    public int markerIndex;
    public int auraTick;

    bool hasCircle => template.type == ItemTemplate.CircledItem;

    void initCircle()
    {
        pointCount = 120;
        (angle, centerX, centerY) = (0, x, y);
        if (GameCanvas.lowGraphic)
            return;

        angleStep = 360 / pointCount;
        pointDx = new int[pointCount];
        pointDy = new int[pointCount];
        pointX = new int[pointCount];
        pointY = new int[pointCount];
        for (int i = 0; i < pointCount; i++)
        {
            pointDx[i] = Math.Abs(radius * GameUtil.cos(angle) / 1024);
            pointDy[i] = Math.Abs(radius * GameUtil.sin(angle) / 1024);
            pointX[i] = centerX + (angle is < 90 or >= 270 ? pointDx[i] : -pointDx[i]);
            pointY[i] = centerY + (angle < 180 ? -pointDy[i] : pointDy[i]);
            angle += angleStep;
        }
    }

    void stepCircle()
    {
        auraTick = (auraTick + 1) % auraCycle;
        if (++markerIndex == pointCount)
            markerIndex = 0;
        if (markerIndex % 10 == 0 && !GameCanvas.lowGraphic)
            EffectInstance.create(burstEffect, x - 5, y - 30, 1);
    }

    public void paintCircleMarker(DrawContext g)
    {
        if (GameCanvas.lowGraphic || !hasCircle || pointX == null || pointY == null)
            return;
        int left = pointX[markerIndex], top = pointY[markerIndex] + 3;
        if (auraTick <= 20)
            g.drawImage(auraImage3, left, top, AnchorConst.BOTTOM_HCENTER);
        else
            IconImageStore.drawIcon(g, template.iconId, left, top, DrawContext.TRANS_NONE, AnchorConst.BOTTOM_HCENTER);
    }
}
