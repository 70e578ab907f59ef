namespace Cubegrove.Engine.Ui;

/// <summary>
/// Drawing order. The quads of each Space, and those of the stage, are sorted separately: by layer, order, depth, and then
/// by their order in the tree.
/// </summary>
partial class DrawList
{
    const int PlaceBits = 20, DepthBits = 20;
    /// <summary>Depth is compared in steps of a ten-thousandth.</summary>
    const float DepthSteps = 10_000;

    ulong[] places = new ulong[1024];
    Quad[] sorted = new Quad[1024];

    internal int Count => count;

    /// <summary>Sort key of the next quad: layer, order, and depth, where a smaller depth is drawn later.</summary>
    ulong Key
    {
        get
        {
            const int middle = 1 << DepthBits - 1;
            var near = Math.Clamp((int)(-here.Depth * DepthSteps) + middle, 0, 2 * middle - 1);
            return (ulong)(byte)here.Layer << 16 + DepthBits | (ulong)(ushort)(here.Order - short.MinValue) << DepthBits | (uint)near;
        }
    }

    /// <summary>
    /// Ends a Space: sorts its quads, from the first one on, and gives all of them the sort key of the Space, so that they
    /// stay together.
    /// </summary>
    internal void LeaveSpace(int first, in Position outside)
    {
        Sort(first);
        Leave(outside);
        keys.AsSpan(first, count - first).Fill(Key);
    }

    internal void Sort(int first)
    {
        if (IsInOrder(first)) return;
        if (places.Length < keys.Length) (places, sorted) = (new ulong[keys.Length], new Quad[keys.Length]);
        var length = count - first;
        for (var i = 0; i < length; i++) places[i] = keys[first + i] << PlaceBits | (uint)i;
        Array.Sort(places, 0, length);
        for (var i = 0; i < length; i++) sorted[i] = quads[first + (int)(places[i] & (1 << PlaceBits) - 1)];
        Array.Copy(sorted, 0, quads, first, length);
    }

    bool IsInOrder(int first)
    {
        for (var i = first + 1; i < count; i++)
            if (keys[i] < keys[i - 1]) return false;
        return true;
    }
}
