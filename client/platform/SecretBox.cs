namespace Quorvane.Platform;

/// <summary>Encrypts small texts with a key that lives in a file of the user's own, outside the record folder.</summary>
public static class SecretBox
{
    /// <summary>Where the key is kept; created on first use.</summary>
    public static string keyFile = "";

    public static void reset() { }
}
