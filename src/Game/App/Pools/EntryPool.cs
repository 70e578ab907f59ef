namespace Cubegrove.Game.App;

/// <summary>Something that is used again and again.</summary>
public abstract class ParticlePoolEntry
{
    internal bool released;

    /// <summary>Called when it goes back to its pool.</summary>
    public abstract void Reset();
}

public sealed class EntryPool<T> where T : ParticlePoolEntry, new()
{
    readonly Stack<T> free = new();

    public int Count => free.Count;

    public T Get()
    {
        if (!free.TryPop(out var entry)) return new();
        entry.released = false;
        return entry;
    }

    /// <summary>Gives an entry back. One that is back already stays as it is.</summary>
    public void Release(T entry)
    {
        if (entry.released) return;
        entry.released = true;
        entry.Reset();
        free.Push(entry);
    }

    public void Clear() => free.Clear();
}
