using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Lane in which a player runs as an animal, to a position that depends on the score. Each player always has the same animal.
/// </summary>
public sealed class ZooRunWayElement : Element
{
    public const float LaneHeight = 58;

    const int Animals = 5;
    const float Left = .02f, Right = .93f, AnimalWidth = 84, AnimalScale = .57f, WordsWidth = 170;
    const float SecondsForWholeLane = 1.6f;

    readonly Picture mBG = new Picture("zoo/lane").Wide().Tall();
    /// <summary>The lane's part of the finish line.</summary>
    readonly Picture mEndLine = new("sky-race/finish") { Tall = true, Width = 24, Anchor = new(.975f, 0) };
    readonly Actor mAnimal = new("zoo-0", AnimalWidth, LaneHeight, larger: AnimalScale);
    readonly Text mTextName = Label(Violet).Wide(), mTextNum = Label(Violet, size: Small).Wide();
    readonly Flow mWords;
    string runner = "";
    float target;

    /// <summary>Current position of the animal, from 0 at the start to 1 at the end of the lane.</summary>
    public float Part { get; private set; }

    public ZooRunWayElement()
    {
        Height = LaneHeight;
        Fill(mBG, mEndLine, mAnimal.With(mWords = Column(mTextName, mTextNum).Joined()));
        mWords.Width = WordsWidth;
    }

    /// <summary>Forgets the player, so that the animal runs from the start when the lane is shown again.</summary>
    protected override void OnHidden()
    {
        KillTweens();
        runner = "";
    }

    /// <param name="to">Position to which the animal runs, from 0 to 1.</param>
    /// <param name="toFinish">True if the lane ends at the finish line.</param>
    public void Show(Ranked player, float to, bool toFinish)
    {
        mEndLine.Active = toFinish;
        mBG.Image = player.IsMe ? "zoo/lane-own" : "zoo/lane";
        mTextName.Show(player.Player.Name);
        mTextNum.Show(player.Score);
        mAnimal.Figure.Skin = $"zoo-{NameHash.Md5ByteSum(player.Member.UserId) % Animals}";
        mWords.At(to < .5f ? Corner.Right : Corner.Left, over: WordsWidth);                    // on the side with more room
        mTextName.Anchor.X = mTextNum.Anchor.X = to < .5f ? 0 : 1;
        if (runner != player.Member.UserId) Begin(player.Member.UserId);
        if (target != to) RunTo(target = to);
    }

    void Begin(string player)
    {
        KillTweens();
        (runner, target) = (player, 0);
        PutAt(0);
        mAnimal.Figure.Play("idle", loops: true);
    }

    void RunTo(float to)
    {
        KillTweens();
        mAnimal.Figure.Play("run", loops: true);
        Tween.To(this, MathF.Abs(to - Part) * SecondsForWholeLane, float.Lerp, () => Part, PutAt, to).Ease(Ease.OutSine)
            .Then(() => mAnimal.Figure.Play("idle", loops: true));
    }

    void PutAt(float part)
    {
        Part = part;
        mAnimal.Anchor.X = float.Lerp(Left, Right, part);
    }
}
