/*
 * Supplies the geometry for the drawings: a small vector type, functions that turn points into
 * paths, and extensions that combine or transform paths. Most organic forms come from curve or
 * leaf, while limb chains capsules and line passes a curve through stroke to give it an area.
 * Operations return a path and leave their inputs unaltered, so a form can be drawn, moved and
 * used for clipping in turn. Angles are in degrees and grow clockwise on screen, because y points
 * down.
 */
using SkiaSharp;

namespace Quorvane.Art;

/// <summary>A place or a direction in logical pixels, y downwards.</summary>
public readonly record struct Point(float x, float y)
{
    /// <summary>
    /// Lets drawings write plain tuples wherever a Point is expected.
    /// </summary>
    public static implicit operator Point((float x, float y) p) => new(p.x, p.y);
    public static implicit operator SKPoint(Point p) => new(p.x, p.y);
    public static Point operator +(Point a, Point b) => new(a.x + b.x, a.y + b.y);
    public static Point operator -(Point a, Point b) => new(a.x - b.x, a.y - b.y);
    public static Point operator *(Point a, float k) => new(a.x * k, a.y * k);

    public float length => MathF.Sqrt(x * x + y * y);
    /// <summary>
    /// A vector with almost no length yields (1, 0) instead of dividing by zero, so a capsule
    /// between two equal points still works.
    /// </summary>
    public Point unit => length < 1e-4f ? new(1, 0) : new(x / length, y / length);
    /// <summary>Turned a quarter to the right.</summary>
    public Point side => new(-y, x);

    /// <summary>
    /// 0 points right, 90 down and -90 up.
    /// </summary>
    public static Point towards(float degrees) => new(MathF.Cos(degrees * MathF.PI / 180), MathF.Sin(degrees * MathF.PI / 180));
}

/// <summary>Closed outlines with round joints; every picture is put together from these.</summary>
public static class Shapes
{
    public static SKPath circle(Point centre, float r) => oval(centre, r, r);

    public static SKPath oval(Point centre, float rx, float ry)
    {
        using var b = new SKPathBuilder();
        b.AddOval(new SKRect(centre.x - rx, centre.y - ry, centre.x + rx, centre.y + ry));
        return b.Detach();
    }

    public static SKPath box(float x, float y, float w, float h)
    {
        using var b = new SKPathBuilder();
        b.AddRect(new SKRect(x, y, x + w, y + h));
        return b.Detach();
    }

    public static SKPath rounded(float x, float y, float w, float h, float r)
    {
        using var b = new SKPathBuilder();
        b.AddRoundRect(new SKRect(x, y, x + w, y + h), r, r);
        return b.Detach();
    }

    public static SKPath poly(params Point[] corners)
    {
        using var b = new SKPathBuilder();
        b.MoveTo(corners[0]);
        for (int i = 1; i < corners.Length; i++)
            b.LineTo(corners[i]);
        b.Close();
        return b.Detach();
    }

    /// <summary>Smooth closed curve through the points.</summary>
    public static SKPath blob(params Point[] points) => curve(true, .5f, points);

    /// <summary>Curve through the points; tension 0 is straight, .5 round.</summary>
    public static SKPath curve(bool closed, float tension, params Point[] q)
    {
        int n = q.Length;
        using var b = new SKPathBuilder();
        b.MoveTo(q[0]);
        // A closed curve has one more segment, from the last point back to the first.
        for (int i = 0; i < (closed ? n : n - 1); i++)
        {
            // Neighbours wrap round on a closed curve and are clamped at the ends of an open one.
            // They set the handles: for (0, 0), (6, 0), (12, 0) with tension .5, the handle
            // leaving the middle point is 12 * .5 / 3 = 2 away, at (8, 0).
            Point before = closed ? q[(i - 1 + n) % n] : q[Math.Max(i - 1, 0)], from = q[i];
            Point to = q[(i + 1) % n], after = closed ? q[(i + 2) % n] : q[Math.Min(i + 2, n - 1)];
            b.CubicTo(from + (to - before) * (tension / 3), to - (after - from) * (tension / 3), to);
        }
        if (closed)
            b.Close();
        return b.Detach();
    }

    /// <summary>Two circles and their common tangents.</summary>
    public static SKPath capsule(Point a, float ra, Point b, float rb)
    {
        // n is square to the axis, so the four corners are the ends of a diameter of each circle,
        // and the circles then round off both ends.
        var n = (b - a).unit.side;
        return poly(a + n * ra, b + n * rb, b - n * rb, a - n * ra).or(circle(a, ra)).or(circle(b, rb));
    }

    /// <summary>A chain of capsules from radius r0 to r1: arms, stalks, twigs.</summary>
    public static SKPath limb(float r0, float r1, params Point[] q)
    {
        // Needs at least two points. The radius changes evenly per point, not per distance: 1 to 4
        // over four points gives 1, 2, 3, 4. Neighbouring capsules share the circle at their
        // joint, which keeps the chain smooth.
        float step = (r1 - r0) / (q.Length - 1);
        var path = capsule(q[0], r0, q[1], r0 + step);
        for (int i = 1; i + 1 < q.Length; i++)
            path = path.or(capsule(q[i], r0 + step * i, q[i + 1], r0 + step * (i + 1)));
        return path;
    }

    /// <summary>Leaf, flame, lock of hair, blade: pointed at the tip, and at the root when root is 0.</summary>
    public static SKPath leaf(Point root, Point tip, float width, float bend = 0, float rootWidth = 0)
    {
        // d keeps its full length, so its factors are fractions of the leaf, while n has length 1,
        // so widths and bend are in pixels.
        var d = tip - root;
        var n = d.unit.side;
        // width places control points, not the edge itself: without bend and rootWidth, a width of
        // 5 swells to only about 3.2 on each side. A positive bend leans towards d's right-hand
        // side.
        var middle = root + d * .42f + n * bend;
        using var b = new SKPathBuilder();
        b.MoveTo(root + n * rootWidth);
        b.CubicTo(root + d * .12f + n * (width * .7f + bend * .3f), middle + n * width, tip);
        b.CubicTo(middle - n * width, root + d * .12f - n * (width * .7f - bend * .3f), root - n * rootWidth);
        b.Close();
        return b.Detach();
    }

    /// <summary>The outline of a stroked path, as a shape of its own.</summary>
    public static SKPath stroke(SKPath path, float width, bool round = true)
    {
        // Drawing fills its paths, so an open curve needs this step to become an area. Round caps
        // add half the width beyond each end.
        using var paint = new SKPaint
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt,
        };
        using var b = new SKPathBuilder();
        paint.GetFillPath(path, b, 8);
        return b.Detach();
    }

    public static SKPath line(float width, params Point[] q) => stroke(curve(false, .5f, q), width);

    /// <summary>The wind curl, the mark of this world: a tapering spiral from width w0 to w1.</summary>
    public static SKPath curl(Point centre, float r, float start, float turns, float w0, float w1, bool clockwise = true)
    {
        // About 20 degrees per step or finer: 1.25 turns give 22 + 4 = 26 steps of some 17
        // degrees.
        int n = (int)(turns * 18) + 4;
        // The outer edge fills the array from the front and the inner edge from the back, so the
        // polygon runs out along one side and returns along the other.
        var edge = new Point[2 * n + 2];
        for (int i = 0; i <= n; i++)
        {
            // q shrinks from r to .14 r, so the spiral winds inwards; w is half the local width.
            float t = i / (float)n, q = r * (1 - t * .86f), w = (w0 + (w1 - w0) * t) / 2;
            var d = Point.towards(start + (clockwise ? 360 : -360) * turns * t);
            edge[i] = centre + d * (q + w);
            edge[^(i + 1)] = centre + d * (q - w);
        }
        // edge[n] and edge[n + 1] are the two sides of the inner end, edge[0] and edge[^1] those
        // of the outer one; a circle midway between each pair rounds it.
        return poly(edge).or(circle((edge[n] + edge[n + 1]) * .5f, w1 / 2)).or(circle((edge[0] + edge[^1]) * .5f, w0 / 2));
    }

    /// <summary>Crescent on a circle, pointed at both ends and thickest at the peak.</summary>
    public static SKPath swoosh(Point centre, float r, float from, float to, float width, float peak = .6f, float squash = 1)
    {
        const int n = 32;
        var edge = new Point[2 * n + 2];
        for (int i = 0; i <= n; i++)
        {
            // The thickness follows a quarter sine up to the peak and another down to 0. With peak
            // .6, t = .3 gives sin 45, about .71 of the width. peak must not be 1, where the last
            // step would divide zero by zero.
            float t = i / (float)n, h = width * MathF.Sin((t < peak ? t / peak : (1 - t) / (1 - peak)) * MathF.PI / 2);
            var d = Point.towards(from + (to - from) * t);
            // Squashing the direction flattens both edges alike, turning the circle into an
            // ellipse.
            d = (d.x, d.y * squash);
            edge[i] = centre + d * r;
            edge[^(i + 1)] = centre + d * (r - h);
        }
        return poly(edge);
    }

    public static SKPath star(Point centre, float outer, float inner, int points, float start = -90)
    {
        // Tips and notches alternate, tips at even indices, 180 / points degrees apart: 36 for
        // five points. The default start of -90 puts a tip on top.
        var q = new Point[points * 2];
        for (int i = 0; i < q.Length; i++)
            q[i] = centre + Point.towards(start + 180f * i / points) * (i % 2 == 0 ? outer : inner);
        return poly(q);
    }

    /// <summary>
    /// Op gives null when it fails; all three operations then fall back to the first path
    /// unchanged.
    /// </summary>
    public static SKPath or(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union) ?? a;
    public static SKPath and(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Intersect) ?? a;
    public static SKPath cut(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Difference) ?? a;

    public static SKPath move(this SKPath p, float dx, float dy) => p.change(SKMatrix.CreateTranslation(dx, dy));
    public static SKPath turn(this SKPath p, float degrees, Point centre) => p.change(SKMatrix.CreateRotationDegrees(degrees, centre.x, centre.y));
    public static SKPath size(this SKPath p, float kx, float ky, Point centre) => p.change(SKMatrix.CreateScale(kx, ky, centre.x, centre.y));

    static SKPath change(this SKPath p, SKMatrix matrix)
    {
        using var b = new SKPathBuilder { FillType = p.FillType }; // or holes would close
        b.AddPath(p, in matrix);
        return b.Detach();
    }
}
