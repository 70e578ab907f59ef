using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Palette of the level editor. A tap selects a brush, a second tap on it deselects it.</summary>
public sealed class CardSelectWindow : WindowBase
{
    const int Columns = 7;
    const float LowHeight = 230, FullHeight = 640;

    readonly UIWarpContent<CardSelectElement> mScrollView = List<CardSelectElement>(Columns);
    readonly Picture mPanel = new("ui/plate-cream") { Wide = true, Height = LowHeight, BlocksTaps = true };
    readonly ToolButton mButtonUp;

    public CardSelectWindow()
    {
        mAc_ESC = null;
        mButtonUp = new("ui/plus", "", SwitchHeight) { Wide = false, Width = 84 };
        FillStage(mPanel.With(Row(mScrollView, mButtonUp).Wide().Tall()).In(Bottom));
    }

    protected override void PopIn() { }

    protected override void OnCreated() => mScrollView.onInitializeItem = static (card, id) => card.Show(BoardElementRecord.All[id]);

    protected override void OnShown()
    {
        LevelEditorBoard.Instance.Changed += RefreshCards;
        mScrollView.RefreshList(BoardElementRecord.All.Count);
    }

    protected override void OnHidden() => LevelEditorBoard.Instance.Changed -= RefreshCards;

    void RefreshCards()
    {
        foreach (var card in mScrollView.All<CardSelectElement>()) card.RefreshSelectStatus();
    }

    /// <summary>Switches between a low and a high palette, and scrolls to the selected brush.</summary>
    void SwitchHeight()
    {
        var height = mPanel.Height > LowHeight ? LowHeight : FullHeight;
        Tween.To(mPanel, .2f, float.Lerp, () => mPanel.Height, current => mPanel.Height = current, height)
            .Ease(Ease.OutSine)
            .Then(() =>
            {
                if (LevelEditorBoard.Instance.mSelectElement is { } brush) mScrollView.ScrollTo(brush.Id);
            });
    }

    /// <summary>Hides the palette, or shows it again.</summary>
    public void Toggle() => mPanel.Active = !mPanel.Active;
}

/// <summary>Brush in the palette.</summary>
public sealed class CardSelectElement : Button
{
    const float Side = 62;

    readonly Node mCard = new() { Width = Side, Height = Side };
    readonly Text mText = Label(Blue, size: Small).Wide();
    readonly Picture mTick = Picture("ui/check", Small).At(TopRight, over: 2);
    BoardElementRecord? record;

    public CardSelectElement() : base("ui/slot-blue")
    {
        (Width, Height) = (Side + 16, Side + 32);
        Add(mCard.At(Top, over: -8), mText.In(Bottom), mTick);
        this.OnTap(() =>
        {
            var board = LevelEditorBoard.Instance;
            board.mSelectElement = board.mSelectElement == record ? null : record;
        });
    }

    public void Show(BoardElementRecord record)
    {
        this.record = record;
        mText.Show(record.Label);
        mCard.Clear();
        mCard.Add(record.Tool switch
        {
            EditorTool.Cells => Picture("board/cell").Wide().Tall(),
            EditorTool.Eraser => Picture("ui/close").Wide().Tall(),
            EditorTool.Edit => new CardPicture(record.Sample, Side).With(Picture("ui/pencil", Small).At(TopLeft, over: 0)),
            _ => new CardPicture(record.Sample, Side),
        });
        RefreshSelectStatus();
    }

    public void RefreshSelectStatus() => mTick.Active = LevelEditorBoard.Instance.mSelectElement == record;
}

/// <summary>Small picture of a cell's piece or layer, drawn as in the game.</summary>
public sealed class CardPicture : Node
{
    public CardPicture(LevelCellData cell, float side)
    {
        (Width, Height) = (side, side);
        if (cell.itemType != EItemType.none)
        {
            Add(DrawPiece(cell, side));
            if (cell.IsRandom) Add(Picture("ui/info", Small).At(BottomRight, over: 0));
            return;
        }
        var layer = cell switch
        {
            { bubble: > 0 } => "board/bubble",
            { cage: > 0 } => $"board/cage-{cell.cage}",
            { chains: > 0 } => "zvq_chains",
            { grass: > 0 } => "board/grass-front",
            { chainNet: > 0 } => "board/net",
            { curtains: > 0 } => "icon_curtains",
            _ => GameUtils.GetTeleportRole(cell.teleportMark) == TeleportKind.tpIn ? "board/gate-in" : "board/gate-out",
        };
        Add(Picture(layer).Wide().Tall());
        if (cell.teleportMark != TeleportMark.none) Add(Label(Violet).Show(((int)cell.teleportMark + 1) / 2));
    }

    /// <summary>Draws a piece with all cells that it covers, in the middle of the picture.</summary>
    static Space DrawPiece(LevelCellData cell, float side)
    {
        var covered = new BoardBorder();
        foreach (var (x, y) in PieceShape.Cells(cell.itemType, 0, 0, cell.size, cell.layers, cell.direction)) covered.Include(x, y);
        var cellSide = side / Math.Max(covered.maxX - covered.minX + 1, covered.maxY - covered.minY + 1);
        var middle = new Vector2(covered.minX + covered.maxX, covered.minY + covered.maxY) / 2;
        var drawn = new Vector2(cell.size - 1) / 2;          // the point that CreatePicture places in the middle
        var space = new Space(GamePlay.Scale_X / 128) { Scale = new(cellSide / GamePlay.Scale_X), Position = cellSide * (drawn - middle) };
        GamePlay.CreatePicture(cell.WithFixedValues(), space);
        return space;
    }
}
