using System.Security.Cryptography;

namespace Quorvane.Practice;

/// <summary>Who may play, and with which character. Without a password it is a guest's: its name is known to nobody else.</summary>
public sealed class Account
{
    const int Rounds = 100_000, HashLength = 32;

    public string name { get; init; } = "";
    public byte[]? salt { get; set; }
    public byte[]? hash { get; set; }
    public Character? character { get; set; }

    public bool isGuest => hash == null;

    public void setPassword(string password)
    {
        salt = RandomNumberGenerator.GetBytes(16);
        hash = hashOf(password, salt);
    }

    public bool hasPassword(string password) =>
        hash != null && salt != null && CryptographicOperations.FixedTimeEquals(hash, hashOf(password, salt));

    static byte[] hashOf(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashLength);
}
