using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Base of the windows that edit the settings of one piece. They change the cell directly.</summary>
public abstract class EditorPieceWindow(string title) : ToolWindow(title)
{
    protected LevelCellData Cell { get; private set; } = new();

    /// <summary>Opens the windows for the pieces on this cell that have settings.</summary>
    public static void Open(LevelCellData cell)
    {
        if (cell.curtains == 1) PanelHelper.ShowPanel<EditorCurtainsWindow>(window => window.SetCell(cell));
        if (PieceShape.IsIceBreaker(cell.itemType)) PanelHelper.ShowPanel<EditorIceBreakerWindow>(window => window.SetCell(cell));
        if (cell.itemType == EItemType.big_rocket) PanelHelper.ShowPanel<EditorBigRocketWindow>(window => window.SetCell(cell));
    }

    public void SetCell(LevelCellData cell)
    {
        Cell = cell;
        Refresh();
    }

    protected override void OnHidden() => LevelEditorBoard.Instance.Update();
}

/// <summary>Edits the size of curtains and the goals that open them.</summary>
public sealed class EditorCurtainsWindow : EditorPieceWindow
{
    const int Largest = 9;

    readonly NumberField mInputField_Width = new("ui/more", "宽", whenEmpty: 1, min: 1, max: Largest);
    readonly NumberField mInputField_Height = new("ui/plus", "高", whenEmpty: 1, min: 1, max: Largest);
    readonly GoalSlots mTargetElementList = new();

    public EditorCurtainsWindow() : base("窗帘")
    {
        Fill(Grid(2, mInputField_Width, mInputField_Height), mTargetElementList, new ToolButton("ui/check", "检查目标", () =>
        {
            LevelEditorBoard.Instance.CheckItems(Cell.curtainGoals);
            Refresh();
        }));
        mInputField_Width.Edited += width => Cell.curtainWidth = (byte)width;
        mInputField_Height.Edited += height => Cell.curtainHeight = (byte)height;
    }

    protected override void Refresh()
    {
        (mInputField_Width.Value, mInputField_Height.Value) = (Cell.curtainWidth, Cell.curtainHeight);
        mTargetElementList.Show(Cell.curtainGoals);
    }
}

/// <summary>Edits the number of hits that a big rocket needs.</summary>
public sealed class EditorBigRocketWindow : EditorPieceWindow
{
    readonly NumberField mInputField_HP = new("ui/heart", "生命", whenEmpty: 1, min: 1, max: byte.MaxValue);

    public EditorBigRocketWindow() : base("火箭")
    {
        Fill(mInputField_HP);
        mInputField_HP.Edited += hits => Cell.layers = (byte)hits;
    }

    protected override void Refresh() => mInputField_HP.Value = Cell.layers;
}

/// <summary>Edits the length of an ice breaker's track. Other pieces on the track are deleted.</summary>
public sealed class EditorIceBreakerWindow : EditorPieceWindow
{
    readonly NumberField mInputField_HP = new("ui/more", "长度", whenEmpty: 1, min: 1, max: 99);

    public EditorIceBreakerWindow() : base("冰块")
    {
        Fill(mInputField_HP, Buttons(new ToolButton("ui/check", "确定", () =>
        {
            LevelEditorBoard.Instance.ClearTrack(Cell);
            Active = false;
        })));
        mInputField_HP.Edited += length => Cell.layers = (byte)length;
    }

    protected override void Refresh() => mInputField_HP.Value = Cell.layers;
}
