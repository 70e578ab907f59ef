using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of those who fly to a finish, each in a lane. The prize for one's place waits beyond the line. When somebody lands there who has won
/// it, it makes room, and comes into the lane behind.
/// </summary>
public abstract class FlyingElement : Element
{
    const float Rest = .5f, Landing = 1.2f, PrizeComes = .3f;
    /// <summary>The prize, until somebody lands there: a part of the way.</summary>
    const float Waits = .93f;

    /// <summary>The player, and what he flies in.</summary>
    protected readonly Flow mPlaneGroup = Column().Gap(Small);
    protected readonly Flow mPrizeElement;
    protected readonly PlayerName mTextName = new(Styles.Label(Violet, Normal));
    protected readonly Badge mTextRaceNum = Badge(Gold);

    readonly Medal mRanking = new();
    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly Space mEffectContent = Sky();

    readonly bool upwards;
    readonly float pace, nearLine;

    Ranked? current;
    PlacePrize? prize;
    Action<Node, PlacePrize> onPrize = static (_, _) => { };
    float wins, way;

    /// <summary>Yes, once it has crossed the finish line.</summary>
    public bool IsThere { get; private set; }
    public event Action? Landed;

    /// <param name="upwards">Else to the right.</param>
    /// <param name="pace">Seconds for each win.</param>
    /// <param name="nearLine">Where one is who needs one more win: this part of the way, which ends beyond the line.</param>
    protected FlyingElement(bool upwards, float pace, float nearLine)
    {
        (this.upwards, this.pace, this.nearLine) = (upwards, pace, nearLine);
        mPrizeElement = Column(mRanking, mButtonBox).Gap(Small);
        mButtonBox.Clicked += () => onPrize(mButtonBox, prize!);
    }

    /// <summary>Lets the right one fly.</summary>
    protected abstract void Dress(Ranked racer);
    /// <summary>After so many seconds it sets out, and is on its way for so many.</summary>
    protected virtual void OnFlight(float delay, float seconds, bool forward) { }

    protected override void OnCreated()
    {
        Add(mEffectContent);
        mPlaneGroup.Attach(new Floating(far: 5));
    }

    /// <summary>It flies anew when the player looks again.</summary>
    protected override void OnHidden()
    {
        KillTweens();
        current = null;
    }

    /// <summary>At first where the player saw it last. From there it flies on.</summary>
    public void Show(Ranked racer, FlightManager race, Action<Node, PlacePrize> onPrize)
    {
        if (current?.Member.UserId != racer.Member.UserId) Place(race.LastSeen.GetValueOrDefault(racer.Member.UserId), race.Target);
        var before = current?.Score ?? (int)wins;
        (current, prize, this.onPrize) = (racer, race.GetPlacePrize(racer.Place), onPrize);
        Dress(racer);
        mTextName.Show(racer.Player.Name, racer.HasGoldFrame);
        ShowPrize();
        if (racer.Score != before) Fly(before, racer.Score, race.Target);
    }

    void Place(int score, int target)
    {
        KillTweens();
        mPrizeElement.KillTweens();
        (current, IsThere, mPrizeElement.Position) = (null, score == target, default);
        Count(score);
        Go(PartOf(score, target));
    }

    float PartOf(int score, int target) => score == target ? 1 : nearLine * score / (target - 1);

    void Go(float part) => PutAt(mPlaneGroup, way = part);

    void PutAt(Node thing, float part) => thing.Anchor = upwards ? new(.5f, 1 - part) : new(part, .5f);

    void Count(float wins)
    {
        this.wins = wins;
        mTextRaceNum.Active = wins >= 1;
        mTextRaceNum.Caption.Show((int)wins);
    }

    void Fly(int from, int to, int target)
    {
        var counting = Math.Abs(to - from) * pace;
        var seconds = to == target ? counting + Landing : counting;
        KillTweens();
        Tween.To(this, counting, float.Lerp, () => wins, Count, to).Ease(Ease.OutSine).Delay(Rest);
        Tween.To(this, seconds, float.Lerp, () => way, Go, PartOf(to, target)).Ease(Ease.InOutSine).Delay(Rest).Each(WatchLine);
        OnFlight(Rest, seconds, forward: to > from);
    }

    void WatchLine()
    {
        if (IsThere || way < (nearLine + 1) / 2) return;
        IsThere = true;
        ShowPrize();
        Landed?.Invoke();
        if (prize == null) return;
        mPrizeElement.Position = upwards ? new(0, 500) : new(500, 0);
        mPrizeElement.MoveTo(default, PrizeComes).Ease(Ease.OutSine);
        mEffectContent.Burst("confetti", on: mPlaneGroup);
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        ShakeManager.Instance.Shake(ShakeKind.small, ShakeManager.Pause);
    }

    void ShowPrize()
    {
        mPrizeElement.Active = prize != null;
        if (prize == null) return;
        mRanking.Show(current!.Place);
        mButtonBox.Image = prize.Chest;
        PutAt(mPrizeElement, IsThere ? nearLine : Waits);
    }
}
