namespace Cubegrove.Game.Board;

/// <summary>Weights of the cube colours in the drop table, for the log.</summary>
public sealed class CubeColorWeights
{
    readonly int[] weights = new int[(int)EColorType.autoMax];

    public int this[EColorType colour]
    {
        get => weights[(int)colour];
        set => weights[(int)colour] = value;
    }

    public void Reset() => Array.Clear(weights);

    public void LogWeights() => Log.InEditor(
        $"仅在编辑器输出，cube 的原始权重：黄{weights[1]} 红{weights[2]} 蓝{weights[3]} 绿{weights[4]} 紫{weights[5]} 橙{weights[6]}");
}

/// <summary>The colours through which colour-changing pieces cycle: only those of the cubes on the board.</summary>
public sealed class ColorTypeFilter
{
    static readonly EColorType[] Cycle =
        [EColorType.green, EColorType.yellow, EColorType.blue, EColorType.red, EColorType.purple, EColorType.orange];

    readonly bool[] allowed = new bool[(int)EColorType.autoMax + 1];

    public readonly List<EColorType> enabled = [];

    public void ClearFlags() => Array.Clear(allowed);
    public void Allow(EColorType colour) => allowed[(int)colour] = true;

    public void RebuildEnabled()
    {
        enabled.Clear();
        foreach (var colour in Cycle)
            if (allowed[(int)colour]) enabled.Add(colour);
    }

    /// <summary>Returns the next enabled colour of the cycle, or the same colour if none is enabled.</summary>
    public EColorType NextColor(EColorType colour)
    {
        if (enabled.Count == 0) return colour;
        do colour = Cycle[(Array.IndexOf(Cycle, colour) + 1) % Cycle.Length];
        while (!enabled.Contains(colour));
        return colour;
    }
}
