namespace Quorvane.Platform;

/// <summary>The engine's bytes are unsigned, the game's signed. The runtime lets one array be seen as the other, so nothing is copied.</summary>
public static class ArrayConvert
{
    public static sbyte[] toSbyteArray(this byte[] bytes) => (sbyte[])(Array)bytes;

    public static byte[] toByteArray(this sbyte[] bytes) => (byte[])(Array)bytes;
}
