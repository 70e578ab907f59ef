using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>A player as one of five animals, which is always the same for the same player. It runs to where he is.</summary>
public sealed class ZooRunWayElement : Element
{
    public const float High = 58;

    const int Animals = 5;
    const float Left = .02f, Right = .93f, AnimalWidth = 84, Smaller = .57f, WordsWidth = 170;
    const float SecondsForAll = 1.6f;

    readonly Picture mBG = new Picture("zoo/lane").Wide().Tall();
    /// <summary>Its piece of the line is as high as the lane, and joins the others.</summary>
    readonly Picture mEndLine = new("sky-race/finish") { Tall = true, Width = 24, Anchor = new(.975f, 0) };
    readonly Actor mAnimal = new("zoo-0", AnimalWidth, High, larger: Smaller);
    readonly Text mTextName = Label(Violet).Wide(), mTextNum = Label(Violet, size: Small).Wide();
    readonly Flow mWords;
    string runner = "";
    float target;

    /// <summary>Where it is now: 0 is the start, 1 the end of the lane.</summary>
    public float Part { get; private set; }

    public ZooRunWayElement()
    {
        Height = High;
        Fill(mBG, mEndLine, mAnimal.With(mWords = Column(mTextName, mTextNum).Joined()));
        mWords.Width = WordsWidth;
    }

    /// <summary>They run anew when the player looks again.</summary>
    protected override void OnHidden()
    {
        KillTweens();
        runner = "";
    }

    /// <param name="toFinish">Else it is somewhere on the way.</param>
    public void Show(Ranked player, float to, bool toFinish)
    {
        mEndLine.Active = toFinish;
        mBG.Image = player.IsMe ? "zoo/lane-own" : "zoo/lane";
        mTextName.Show(player.Player.Name);
        mTextNum.Show(player.Score);
        mAnimal.Figure.Skin = $"zoo-{NameHash.Md5ByteSum(player.Member.UserId) % Animals}";
        mWords.At(to < .5f ? Corner.Right : Corner.Left, over: WordsWidth);                    // where there is more room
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
        Tween.To(this, MathF.Abs(to - Part) * SecondsForAll, float.Lerp, () => Part, PutAt, to).Ease(Ease.OutSine).Then(() => mAnimal.Figure.Play("idle", loops: true));
    }

    void PutAt(float part)
    {
        Part = part;
        mAnimal.Anchor.X = float.Lerp(Left, Right, part);
    }
}
