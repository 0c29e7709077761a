using System.Runtime.InteropServices;

namespace Quorvane.Platform;

/// <summary>Copies between the engine's unsigned bytes and the game's signed ones; the bits stay as they are.</summary>
public static class ArrayConvert
{
    public static sbyte[] toSbyteArray(byte[] bytes) => MemoryMarshal.Cast<byte, sbyte>(bytes).ToArray();

    public static byte[] toByteArray(sbyte[] bytes) => MemoryMarshal.AsBytes<sbyte>(bytes).ToArray();
}
