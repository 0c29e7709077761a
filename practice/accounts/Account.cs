using System.Text.Json.Serialization;

namespace Quorvane.Practice;

/// <summary>Who may play, and with which character. Without a password it is a guest's: its name is known to nobody else.</summary>
public sealed class Account
{
    public string name { get; init; } = "";
    public byte[]? salt { get; init; }
    public byte[]? hash { get; init; }
    public Character? character { get; set; }
    /// <summary>Who has registered it, until the first login with the password: the answer may have been lost on the way.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public string? formerGuest { get; set; }

    public bool isGuest => hash == null;

    /// <summary>Takes its time.</summary>
    public bool hasPassword(string password) => hash != null && salt != null && new Secret(salt, hash).fits(password);
}
