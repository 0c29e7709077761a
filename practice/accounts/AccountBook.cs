using System.Security.Cryptography;

namespace Quorvane.Practice;

/// <summary>All accounts, kept in one file, which belongs to one server at a time.</summary>
public sealed class AccountBook : IDisposable
{
    public const int FirstCharacterId = 1000;

    readonly SavedFile<Account> file;
    /// <summary>Null where nothing can be written: the accounts are only in memory then.</summary>
    readonly FileStream? claim;
    readonly Dictionary<string, Account> accounts;

    /// <summary>Throws IOException while another server uses the folder.</summary>
    public AccountBook(string folder, ServerLog log)
    {
        claim = claimOf(folder);
        file = new(folder, "accounts", log);
        accounts = (file.read() ?? []).OfType<Account>().DistinctBy(account => account.name).ToDictionary(account => account.name);
    }

    static FileStream? claimOf(string folder)
    {
        string path = Path.Combine(folder, "accounts.lock");
        try
        {
            // a guest's name is all that it takes to play the character
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder);
            else
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception e) when (e is UnauthorizedAccessException || e is IOException && !File.Exists(path))
        {
            return null;
        }
    }

    public void Dispose() => claim?.Dispose();

    public void save() => file.write(accounts.Values);

    public bool isRefused => file.isRefused;

    static string keyOf(string name) => name.Trim().ToLowerInvariant();

    public Account? find(string name) => accounts.GetValueOrDefault(keyOf(name));

    public Account? findGuest(string characterName) => accounts.Values.FirstOrDefault(account => account.isGuest && string.Equals(account.character?.name, characterName, StringComparison.OrdinalIgnoreCase));

    /// <summary>A guest's account; its name can't be guessed.</summary>
    public Account addGuest() => add(new Account { name = "guest-" + RandomNumberGenerator.GetHexString(12, lowercase: true) });

    /// <summary>Null when the name is taken. A guest who registers keeps the character.</summary>
    public Account? register(string name, string password, string guestName)
    {
        if (find(name) != null)
            return null;
        var account = new Account { name = keyOf(name) };
        account.setPassword(password);
        if (find(guestName) is { isGuest: true } guest)
        {
            account.character = guest.character;
            accounts.Remove(guest.name);
        }
        return add(account);
    }

    Account add(Account account)
    {
        accounts.Add(account.name, account);
        save();
        return account;
    }

    public IEnumerable<Character> characters => accounts.Values.Select(account => account.character).OfType<Character>();

    public bool isCharacterNameTaken(string name) =>
        accounts.Values.Any(account => string.Equals(account.character?.name, name, StringComparison.OrdinalIgnoreCase));

    public int nextCharacterId() => Math.Max(FirstCharacterId, accounts.Values.Max(account => account.character?.id ?? 0) + 1);
}
