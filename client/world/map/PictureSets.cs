namespace Quorvane.World;

/// <summary>Pictures that change with the map. The last two sets stay: players go back and forth, and decoding them stops the game.</summary>
sealed class PictureSets<T>(Func<string, T?> load) where T : class
{
    Dictionary<string, T> current = [], last = [], older = [];

    /// <summary>Another set begins.</summary>
    public void begin() => (current, last, older) = ([], current, last);

    /// <summary>The new set is complete.</summary>
    public void end() => older = [];

    public void forgetLast() => last = older = [];

    /// <summary>The set's picture by its path; one that is missing may come from the server later, and is looked for again.</summary>
    public T? get(string path)
    {
        if (current.TryGetValue(path, out T? picture))
            return picture;
        picture = last.GetValueOrDefault(path) ?? older.GetValueOrDefault(path) ?? load(path);
        if (picture != null)
            current[path] = picture;
        return picture;
    }

    /// <summary>Loads the picture in the steps to come, unless it is there; false when there is none.</summary>
    public bool expect(string path) =>
        current.ContainsKey(path) || last.ContainsKey(path) || WorkAhead.addPicture(path, () => get(path));

    public void clear() => current = last = older = [];
}
