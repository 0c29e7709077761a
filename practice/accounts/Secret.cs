using System.Security.Cryptography;

namespace Quorvane.Practice;

/// <summary>What somebody knows by heart, kept so that the file doesn't tell it.</summary>
public sealed record Secret(byte[] salt, byte[] hash)
{
    const int Rounds = 100_000, SaltLength = 16, HashLength = 32;

    static readonly Lock turn = new();

    public static Secret of(string text)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(SaltLength);
        return new(salt, hashOf(text, salt));
    }

    public bool fits(string text) => CryptographicOperations.FixedTimeEquals(hash, hashOf(text, salt));

    /// <summary>One after the other: many who guess at once must not keep all of the machine busy.</summary>
    static byte[] hashOf(string text, byte[] salt)
    {
        lock (turn)
            return Rfc2898DeriveBytes.Pbkdf2(text, salt, Rounds, HashAlgorithmName.SHA256, HashLength);
    }
}
