namespace Quorvane.Net;

/// <summary>The session with the game server that the player chose.</summary>
public static class MainSession
{
    static readonly Session session = new(isMainSession: true);

    public static Session gI() => session;

    public static void reset() => session.reset();
}
