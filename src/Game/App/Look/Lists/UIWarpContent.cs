namespace Cubegrove.Game.App.Look;

/// <summary>A list as windows use it: they say once how a row is filled, and tell it whenever its data has changed.</summary>
public sealed class UIWarpContent<TRow>(bool sideways) : RowList<TRow>(sideways) where TRow : Node, new()
{
    public Action<TRow, int> onInitializeItem = static (_, _) => { };

    public void RefreshList(int count, bool toStart = false)
    {
        Show(count, onInitializeItem);
        if (toStart) (Offset, Speed) = (0, 0);
    }
}
