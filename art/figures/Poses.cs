namespace Quorvane.Art;

/// <summary>
/// Where the joints of each body and leg picture lie. A picture is drawn in its own cell, whose corner the client places;
/// head, legs and body meet without a gap in all 33 frames when they are drawn from these points.
/// </summary>
static class Poses
{
    /// <param name="nearBend">how far the elbow leaves the middle of the arm</param>
    public readonly record struct Body(Point neck, Point hip, Point nearHand, Point farHand, float nearBend, float farBend);

    /// <param name="nearToe">angle of the foot in degrees; 0 stands flat</param>
    public readonly record struct Leg(Point hip, Point nearFoot, float nearToe, Point farFoot, float farToe, float nearBend, float farBend);

    public static readonly Body[] bodies =
    [
        new((10, 8.6f), (5, 14.8f), (.5f, 12.6f), (16.8f, 13.4f), 1.6f, -1.5f), // hurt
        new((9, 2.1f), (9, 9), (3.2f, 8.4f), (16, 6.2f), -1.2f, 1.6f), // standing
        new((11, 2.8f), (8, 9.2f), (14.5f, 8.4f), (3.6f, 5.4f), 1.8f, 1.8f), // running, five pictures
        new((14, 2.8f), (11, 9.2f), (21, 4.8f), (3.6f, 5), 2.2f, 2),
        new((10, 2.8f), (7, 9.4f), (8.5f, 9.2f), (12.5f, 7.4f), 1.2f, 1.2f),
        new((12, 2.8f), (9, 9.4f), (2.2f, 5.8f), (19, 4.6f), -2, 2.2f),
        new((11, 2.8f), (8, 9.4f), (4.6f, 8.8f), (15.5f, 7), -1.4f, 1.8f),
        new((15.5f, 9), (11, 14.8f), (4, 12.5f), (27.5f, 5.5f), -1.6f, 1.8f), // leaping, flying
        new((16, 13.2f), (15.5f, 20.6f), (4.5f, 6.5f), (27.5f, 6.5f), -1.8f, 1.8f), // both arms up
        new((5.5f, 16.6f), (8, 21.8f), (-.6f, 21), (18.4f, 4.6f), -1.4f, 2), // rising fist
        new((11, 4), (7, 12.4f), (.5f, 8.2f), (13, 10.5f), -2, 2.2f), // drawing back
        new((10, 4.4f), (10, 12.4f), (23, 6.4f), (2.5f, 10), 1.4f, -1), // straight punch
        new((12, 10), (10, 17.6f), (1, 11), (22, 11), -.4f, .4f), // spinning
        new((17, 3.8f), (12, 10.2f), (29.5f, 5.4f), (4.5f, 8), .8f, -1), // long lunge
        new((12, 4), (8, 11.6f), (21.5f, 8.8f), (22, 5.4f), 1.2f, 1), // both palms
        new((8, 5), (6, 12.4f), (.6f, 11.4f), (3, 12.5f), -1.8f, 1), // gathering strength
        new((15, 8.4f), (11, 14.6f), (2.6f, 9.5f), (5, 13.5f), -.8f, .8f), // dashing
    ];

    public static readonly Leg[] legs =
    [
        new((19, 11.6f), (5.5f, 17.6f), 62, (9, 19.6f), 50, -1.2f, -1.4f), // flying
        new((8, 2.6f), (4.4f, 8.6f), 0, (11.6f, 8.6f), 0, -.7f, -.4f), // standing
        new((10, 3.4f), (15.5f, 9.2f), -8, (3.6f, 7.2f), 62, -2, -1.4f), // running, five pictures
        new((12, 3), (21, 7), -24, (2.6f, 5.6f), 74, -1.8f, -1.6f),
        new((8, 3.2f), (6.6f, 9.6f), 4, (10.6f, 7.6f), 16, -.8f, -2.2f),
        new((12, 3.4f), (2.8f, 6.8f), 72, (21, 8), -22, -1.6f, -1.8f),
        new((10, 2.8f), (4, 6.6f), 62, (14.6f, 8.4f), -6, -1.4f, -2),
        new((5, 6.6f), (1.8f, 15.4f), 42, (8.4f, 12.2f), 20, -.8f, -2.4f), // leaping
        new((5, 6.2f), (1.6f, 12), 40, (8.6f, 10.4f), 14, -1, -2.2f), // in the air
        new((12, 3), (4.2f, 7.6f), 0, (20.6f, 7.6f), 0, 1, -2.2f), // wide stance
        new((3, 16), (1.8f, 23.4f), 30, (4.6f, 23), 30, 0, 0), // spinning, two pictures
        new((3, 16), (4.2f, 23.4f), 30, (1.6f, 22), 30, 0, 0),
        new((9, 11.6f), (3.6f, 19.2f), 46, (13.6f, 15.4f), 10, -.8f, -2.6f), // rising
        new((5, 6.6f), (-1.5f, 12.6f), 58, (.8f, 15), 52, -1, -1.2f), // dashing
    ];

    /// <summary>A piece with the place of its cell's corner: right of the foot point, above it.</summary>
    public readonly record struct Frame((int piece, int x, int up) head, (int piece, int x, int up) legs, (int piece, int x, int up) body);

    /// <summary>How the client puts a figure together, for pictures that show a whole one.</summary>
    public static readonly Frame[] frames =
    [
        new((0, -13, 34), (1, -8, 10), (1, -9, 16)), new((0, -13, 35), (1, -8, 10), (1, -9, 17)),
        new((1, -10, 33), (2, -10, 11), (2, -8, 16)), new((1, -10, 32), (3, -12, 10), (3, -11, 15)),
        new((1, -10, 34), (4, -8, 11), (4, -7, 17)), new((1, -10, 34), (5, -12, 11), (5, -9, 17)),
        new((1, -10, 33), (6, -10, 10), (6, -8, 16)), new((0, -9, 36), (7, -5, 17), (7, -11, 25)),
        new((0, -7, 35), (0, -18, 22), (7, -10, 25)), new((1, -11, 35), (10, -3, 25), (12, -10, 26)),
        new((1, -11, 37), (11, -3, 25), (12, -11, 27)), new((0, -14, 34), (12, -8, 21), (9, -7, 31)),
        new((0, -12, 35), (8, -5, 14), (8, -15, 29)), new((1, -9, 34), (9, -12, 9), (10, -7, 19)),
        new((1, -13, 34), (9, -12, 9), (11, -10, 19)), new((1, -8, 32), (9, -12, 9), (2, -6, 15)),
        new((1, -8, 32), (9, -12, 9), (13, -12, 16)), new((0, -10, 31), (9, -12, 9), (7, -13, 20)),
        new((0, -11, 32), (9, -12, 9), (8, -15, 26)), new((0, -9, 33), (9, -12, 9), (14, -8, 18)),
        new((0, -11, 33), (9, -12, 9), (15, -6, 19)), new((0, -16, 31), (9, -12, 9), (9, -8, 28)),
        new((0, -14, 34), (1, -8, 10), (8, -16, 28)), new((0, -8, 36), (7, -5, 17), (0, -5, 25)),
        new((0, -9, 31), (9, -12, 9), (0, -6, 20)), new((2, -9, 36), (13, -5, 17), (16, -11, 25)),
        new((1, -9, 34), (8, -5, 13), (10, -7, 19)), new((1, -13, 34), (8, -5, 13), (11, -10, 19)),
        new((1, -8, 32), (8, -5, 13), (2, -6, 15)), new((1, -8, 32), (8, -5, 13), (13, -12, 16)),
        new((0, -9, 33), (8, -5, 13), (14, -8, 18)), new((0, -11, 33), (8, -5, 13), (15, -6, 19)),
        new((0, -16, 32), (8, -5, 13), (9, -8, 29)),
    ];
}
