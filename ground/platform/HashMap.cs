using System.Diagnostics.CodeAnalysis;

namespace Quorvane.Platform;

/// <summary>A table whose <see cref="put"/> replaces and whose <see cref="get"/> answers null for a missing key.</summary>
public sealed class HashMap<K, V> where K : notnull
{
    readonly Dictionary<K, V> table = [];

    [return: MaybeNull]
    public V get(K key) => table.TryGetValue(key, out V? value) ? value : default;

    public void put(K key, V value) => table[key] = value;

    public bool containsKey(K key) => table.ContainsKey(key);

    public void remove(K key) => table.Remove(key);

    public void clear() => table.Clear();

    public int size() => table.Count;

    /// <summary>During the walk entries may be removed, but none added.</summary>
    public Dictionary<K, V> entries() => table;
}
