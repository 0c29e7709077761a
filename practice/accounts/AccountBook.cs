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
        catch (IOException) when (File.Exists(path))
        {
            File.OpenRead(path).Dispose(); // throws while another server uses the folder
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Dispose()
    {
        file.close();
        claim?.Dispose();
    }

    /// <summary>False where the disk refuses.</summary>
    public bool save() => file.write(accounts.Values);

    /// <summary>Without a wait for the disk.</summary>
    public void saveSoon() => file.writeSoon(accounts.Values);

    public bool isRefused => file.isRefused;

    static string keyOf(string name) => name.Trim().ToLowerInvariant();

    public Account? find(string name) => accounts.GetValueOrDefault(keyOf(name));

    public Account? findGuest(string characterName) => accounts.Values.FirstOrDefault(account => account.isGuest && string.Equals(account.character?.name, characterName, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whom a client means that still knows itself by a guest's name.</summary>
    public Account? findAsGuest(string name) => accounts.Values.FirstOrDefault(account => (account.isGuest ? account.name : account.formerGuest) == keyOf(name));

    public bool isTaken(string name, string guestName) => find(name) is { } owner && owner != findAsGuest(guestName);

    /// <summary>A guest's account; its name can't be guessed.</summary>
    public Account addGuest() => add(new Account { name = "guest-" + RandomNumberGenerator.GetHexString(12, lowercase: true) });

    /// <summary>A guest who registers keeps the character. Null when the name is taken, or the disk refuses: then all is as before.</summary>
    public Account? register(string name, Secret password, string guestName)
    {
        if (isTaken(name, guestName))
            return null;
        Account? guest = findAsGuest(guestName);
        var account = new Account { name = keyOf(name), salt = password.salt, hash = password.hash, character = guest?.character };
        if (guest != null)
        {
            account.formerGuest = keyOf(guestName);
            accounts.Remove(guest.name);
        }
        accounts.Add(account.name, account);
        if (save())
            return account;

        accounts.Remove(account.name);
        if (guest != null)
            accounts.Add(guest.name, guest);
        save(); // the disk may be back by now
        return null;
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
}
