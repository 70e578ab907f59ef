namespace Cubegrove.Engine.Ui;

/// <summary>
/// What lies in front of what. Each space, and the stage around them, is put in order on its own:
/// by layer, then order, then depth, then as the tree was gone through.
/// </summary>
partial class DrawList
{
    const int PlaceBits = 20, DepthBits = 20;
    /// <summary>Depths that differ by less than a ten-thousandth are the same.</summary>
    const float DepthSteps = 10_000;

    ulong[] places = new ulong[1024];
    Quad[] sorted = new Quad[1024];

    internal int Count => count;

    /// <summary>All but the place in the tree; nearer, which is a smaller depth, comes later.</summary>
    ulong Key
    {
        get
        {
            const int middle = 1 << DepthBits - 1;
            var near = Math.Clamp((int)(-here.Depth * DepthSteps) + middle, 0, 2 * middle - 1);
            return (ulong)(byte)here.Layer << 16 + DepthBits | (ulong)(ushort)(here.Order - short.MinValue) << DepthBits | (uint)near;
        }
    }

    /// <summary>Ends a space: its quads, from the first one on, come into order, and stand together where the space stands.</summary>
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
