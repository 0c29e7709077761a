using System.Diagnostics.CodeAnalysis;

namespace Quorvane.Platform;

/// <summary>A growing list that forgives an index outside it: reading gives null, setting and removing do nothing.</summary>
public class ObjectList<T>
{
    readonly List<T> elements = [];

    public ObjectList() { }

    /// <summary>The name only says at the call site what the list is for.</summary>
    public ObjectList(string name) { }

    public int size() => elements.Count;

    [return: MaybeNull]
    public T elementAt(int index) => (uint)index < (uint)elements.Count ? elements[index] : default;

    public T firstElement() => elements[0];

    public T lastElement() => elements[^1];

    public void addElement(T element) => elements.Add(element);

    public void insertElementAt(T element, int index) => elements.Insert(index, element);

    public void setElementAt(T element, int index)
    {
        if ((uint)index < (uint)elements.Count)
            elements[index] = element;
    }

    public void removeElementAt(int index)
    {
        if ((uint)index < (uint)elements.Count)
            elements.RemoveAt(index);
    }

    public void removeElement(T element) => elements.Remove(element);

    public void removeAllElements() => elements.Clear();

    public void removeWhere(Predicate<T> predicate) => elements.RemoveAll(predicate);

    /// <summary>The first that fits, or null.</summary>
    [return: MaybeNull]
    public T find(Predicate<T> predicate)
    {
        foreach (T element in elements)
            if (element is not null && predicate(element))
                return element;
        return default;
    }

    public bool contains(T element) => elements.Contains(element);
}
