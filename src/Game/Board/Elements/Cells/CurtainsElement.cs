using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows curtains over a rectangle of cells. The goals that open them are displayed on the curtains.</summary>
public sealed class CurtainsElement : Node
{
    /// <summary>Distance, in board units, by which the rail is higher at the top of the board, to cover the frame.</summary>
    const float FrameHeight = .14f;
    /// <summary>Distance between two goals, in board units.</summary>
    const float Spacing = .95f;
    const float OpenSeconds = .5f;

    readonly Node mGroup = new(), goals = new();
    /// <summary>The two halves. Their origins are at the outer edges, towards which the curtains open.</summary>
    readonly Node mLeft = new(), mRight = new();
    readonly List<Sprite> cloths = [];
    readonly List<CurtainsTargetElement> mTargetList = [];
    SubGoalGroupRecord record = null!;

    static GamePlay Board => GamePlay.Instance!;

    public CurtainsElement()
    {
        Order = 2;
        Add(mGroup.Add(mLeft, mRight, goals));
    }

    public void SetGroup(SubGoalGroupRecord record)
    {
        this.record = record;
        var (width, height) = (record.width * GamePlay.Scale_X, record.height * GamePlay.Scale_Y);
        mGroup.Position = new(width / 2, height / 2);
        (mLeft.Position, mRight.Position) = (new(-width / 2, 0), new(width / 2, 0));
        var top = height / 2 + (Board.IsColumnTop(record.x, record.y + record.height - 1) ? FrameHeight : 0);
        for (var column = 0; column < record.width; column++)
            AddCloth(column, new((column + .5f) * GamePlay.Scale_X - width / 2, 0), height, top);
        mGroup.Add(new Sprite("board/curtain-rail") { Position = new(0, top - .08f), Size = new(width + .14f, .38f) });
        goals.ToFront();

        foreach (var goal in record.goals)
        {
            var element = new CurtainsTargetElement { Position = new((mTargetList.Count - (record.goals.Count - 1) / 2f) * Spacing, 0) };
            element.Bind(goal);
            mTargetList.Add(element);
            goals.Add(element);
        }
        goals.Scale = new(Math.Min(1, width / (Spacing * record.goals.Count)));
    }

    /// <summary>Adds a strip of cloth that is one cell wide.</summary>
    void AddCloth(int column, Vector2 place, float height, float top)
    {
        var half = column < record.width / 2f ? mLeft : mRight;
        var cloth = new Sprite("board/curtain") { Size = new(GamePlay.Scale_X + .05f, height) };
        var panel = new Node { Position = place - half.Position };
        cloths.Add(cloth);
        half.Add(panel.Add(cloth, new Sprite("board/curtain-top") { Position = new(0, top - .2f) }));
    }

    /// <summary>Updates the numbers of missing items.</summary>
    public void LayoutTargets()
    {
        foreach (var (place, goal) in record.goals.Index()) mTargetList[place].Bind(goal);
    }

    public void Open()
    {
        foreach (var half in (ReadOnlySpan<Node>)[mLeft, mRight]) half.ScaleTo(new Vector2(0, 1), OpenSeconds).Ease(Ease.InBack);
        goals.FadeTo(0, OpenSeconds).Ease(Ease.OutSine);
        AudioManager.Instance.PlaySound("sound_curtains_open");
        Destroy(after: OpenSeconds);
    }

    /// <summary>Returns the position of a goal in board units.</summary>
    public Vector2 GetTargetPosition(int goal)
    {
        var offset = goal >= 0 && goal < mTargetList.Count ? goals.Scale * mTargetList[goal].Position : default;
        return Position + mGroup.Position + offset;
    }

    /// <summary>Moves the cloths slightly, as in a light wind.</summary>
    protected override void DrawSelf(DrawList list)
    {
        var half = record.height * GamePlay.Scale_Y / 2;
        for (var i = 0; i < cloths.Count; i++) IdleAnimations.Drape(cloths[i], half, Clock.IdleTime - i * .35f);
    }
}

/// <summary>Shows a goal of curtains: the item to collect, and the number that is still missing.</summary>
public sealed class CurtainsTargetElement : Node
{
    const float IconSize = .45f;

    readonly Sprite mIcon = new(), mTick = new("ui/check") { Position = new(.2f, -.2f), Scale = new(.6f) };
    readonly Text mTextNum = new(Styles.Label(Violet, Large));

    public CurtainsTargetElement()
    {
        var number = new Sheet { Position = new(.19f, -.2f), Scale = new(.0082f) };
        Add(new Sprite("board/curtain-goal"), mIcon, mTick, number.Add(mTextNum));
    }

    public void Bind(LevelTarget goal)
    {
        mIcon.Image = GameUtils.GetTargetSpriteName(goal.itemType, goal.color);
        var drawn = RunningGame.Current.Assets.Picture(mIcon.Image).Full;
        mIcon.Size = drawn * IconSize / MathF.Max(drawn.X, drawn.Y);
        mTick.Active = goal.collected >= goal.required;
        mTextNum.Active = !mTick.Active;
        mTextNum.Show(goal.required - goal.collected);
    }
}
