using static SDL.SDL3;

namespace Quorvane.Engine;

/// <summary>Tells when the next fixed step is due.</summary>
public sealed class Pace(int stepsPerSecond)
{
    /// <summary>After a hitch no more than this is caught up; the rest of the time is lost.</summary>
    const int MaxCaughtUp = 5;

    ulong next = SDL_GetTicksNS();

    /// <summary>Sleeps until a step is due and gives the number of steps to run now, at least 1.</summary>
    public int wait(int timeScale)
    {
        ulong step = 1_000_000_000ul / (ulong)(stepsPerSecond * Math.Max(timeScale, 1));
        ulong now = SDL_GetTicksNS();
        if (now < next)
        {
            SDL_DelayNS(next - now);
            now = Math.Max(SDL_GetTicksNS(), next);
        }

        ulong due = 1 + (now - next) / step;
        next += due * step;
        return (int)Math.Min(due, MaxCaughtUp);
    }
}
