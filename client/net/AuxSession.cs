namespace Quorvane.Net;

/// <summary>A second session for pictures and data, opened when the game server asks for it.</summary>
public static class AuxSession
{
    static readonly Session session = new(isMainSession: false);

    public static Session gI() => session;

    public static void reset() => session.reset();
}
