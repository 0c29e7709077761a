using System.Security.Cryptography;

namespace Quorvane.Platform;

/// <summary>Encrypts small secrets with a key in a file that only the user may read, outside the record folder.</summary>
public static class SecretBox
{
    // the high byte of a text's count is never negative, so no plain text begins like this
    const byte Mark = 0xFF;
    const int NonceLength = 12;
    const int TagLength = 16;
    const int KeyLength = 32;
    const int HeadLength = 1 + NonceLength + TagLength;

    /// <summary>Made on first use. Without it a stored secret is lost, nothing else.</summary>
    public static string keyFile = defaultKeyFile();

    // of this run, when the disk refuses the file
    static byte[]? unwrittenKey;

    public static bool isSealed(sbyte[] data) => data.Length >= HeadLength && (byte)data[0] == Mark;

    public static sbyte[] seal(sbyte[] plain)
    {
        var box = new byte[HeadLength + plain.Length];
        box[0] = Mark;
        Span<byte> nonce = box.AsSpan(1, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(readKey() ?? makeKey(), TagLength);
        cipher.Encrypt(nonce, plain.toByteArray(), box.AsSpan(HeadLength), box.AsSpan(1 + NonceLength, TagLength));
        return box.toSbyteArray();
    }

    /// <summary>Null when the key is lost or another one, or when the data was changed.</summary>
    public static sbyte[]? unseal(sbyte[] data)
    {
        if (readKey() is not { } key)
            return null;

        var box = data.toByteArray();
        var plain = new byte[box.Length - HeadLength];
        using var cipher = new AesGcm(key, TagLength);
        try
        {
            cipher.Decrypt(box.AsSpan(1, NonceLength), box.AsSpan(HeadLength), box.AsSpan(1 + NonceLength, TagLength), plain);
            return plain.toSbyteArray();
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    public static void reset() => (keyFile, unwrittenKey) = (defaultKeyFile(), null);

    static byte[]? readKey()
    {
        if (unwrittenKey != null || !File.Exists(keyFile))
            return unwrittenKey;
        byte[] key = File.ReadAllBytes(keyFile);
        return key.Length == KeyLength ? key : null;
    }

    static byte[] makeKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeyLength);
        try
        {
            writeKey(key);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ErrorLog.once("The key for passwords can't be written, so they are forgotten when the client closes", e);
            unwrittenKey = key;
        }
        return key;
    }

    static void writeKey(byte[] key)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(keyFile)!);
        File.Delete(keyFile);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(keyFile, options);
        file.Write(key);
    }

    static string defaultKeyFile() => Path.Combine(RecordStore.applicationData(), "key");
}
