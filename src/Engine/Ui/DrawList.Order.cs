namespace Cubegrove.Engine.Ui;

/// <summary>
/// Sorts the quads by layer, order, depth, and then by their order in the tree. Those of each <see cref="Space"/> are sorted
/// separately.
/// </summary>
partial class DrawList
{
    const int IndexBits = 20, DepthBits = 20;
    /// <summary>Steps per unit of depth in a sort key. Smaller differences don't count.</summary>
    const float DepthSteps = 10_000;

    ulong[] indexedKeys = new ulong[1024];                   // sort keys, each with the index of its quad in the lowest bits
    Quad[] sorted = new Quad[1024];

    internal int Count => count;

    /// <summary>Sort key of the next quad: layer, order, and depth, where a smaller depth is drawn later.</summary>
    ulong Key
    {
        get
        {
            const int middle = 1 << DepthBits - 1;
            var near = Math.Clamp((int)(-state.Depth * DepthSteps) + middle, 0, 2 * middle - 1);
            return (ulong)(byte)state.Layer << 16 + DepthBits | (ulong)(ushort)(state.Order - short.MinValue) << DepthBits | (uint)near;
        }
    }

    /// <summary>
    /// Ends a Space, whose quads begin at the index "first". Sorts them, and gives all of them the sort key of the Space, so
    /// that they stay together when the quads around them are sorted.
    /// </summary>
    internal void LeaveSpace(int first, in DrawState previous)
    {
        Sort(first);
        Leave(previous);
        keys.AsSpan(first, count - first).Fill(Key);
    }

    internal void Sort(int first)
    {
        if (IsInOrder(first)) return;
        if (indexedKeys.Length < keys.Length) (indexedKeys, sorted) = (new ulong[keys.Length], new Quad[keys.Length]);
        var length = count - first;
        for (var i = 0; i < length; i++) indexedKeys[i] = keys[first + i] << IndexBits | (uint)i;
        Array.Sort(indexedKeys, 0, length);
        for (var i = 0; i < length; i++) sorted[i] = quads[first + (int)(indexedKeys[i] & (1 << IndexBits) - 1)];
        Array.Copy(sorted, 0, quads, first, length);
    }

    bool IsInOrder(int first)
    {
        for (var i = first + 1; i < count; i++)
            if (keys[i] < keys[i - 1]) return false;
        return true;
    }
}
