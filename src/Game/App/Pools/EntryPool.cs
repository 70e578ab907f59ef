namespace Cubegrove.Game.App;

/// <summary>Object that is reused through an <see cref="EntryPool{T}"/>.</summary>
public abstract class ParticlePoolEntry
{
    internal bool released;

    /// <summary>Called when the object is returned to its pool.</summary>
    public abstract void Reset();
}

/// <summary>Keeps objects that are not needed at present, so that they can be used again.</summary>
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

    /// <summary>Returns an object to the pool. Does nothing if it has already been returned.</summary>
    public void Release(T entry)
    {
        if (entry.released) return;
        entry.released = true;
        entry.Reset();
        free.Push(entry);
    }

    public void Clear() => free.Clear();
}
