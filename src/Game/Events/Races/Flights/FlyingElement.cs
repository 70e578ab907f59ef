using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of lanes in which a racer flies to the finish. The prize for the racer's place is shown
/// behind the finish line. When the racer gets there, the prize moves in front of the line.
/// </summary>
public abstract class FlyingElement : Element
{
    const float StartDelay = .5f, LandingSeconds = 1.2f, PrizeMoveSeconds = .3f;
    /// <summary>Position of the prize until the racer has finished, as a fraction of the lane.</summary>
    const float PrizePosition = .93f;

    /// <summary>The racer and the vehicle.</summary>
    protected readonly Flow mPlaneGroup = Column().Gap(Small);
    protected readonly Flow mPrizeElement;
    protected readonly PlayerName mTextName = new(Styles.Label(Violet, Normal));
    protected readonly Badge mTextRaceNum = Badge(Gold);

    readonly Medal mRanking = new();
    readonly Button mButtonBox = PictureButton("ui/chest-gold", Large);
    readonly Space mEffectContent = Overlay();

    readonly bool upwards;
    readonly float secondsPerWin, nearLine;

    Ranked? current;
    PlacePrize? prize;
    Action<Node, PlacePrize> onPrize = static (_, _) => { };
    float wins, progress;

    /// <summary>True once the racer has crossed the finish line.</summary>
    public bool HasFinished { get; private set; }
    /// <summary>Raised when the racer crosses the finish line.</summary>
    public event Action? Finished;

    /// <param name="upwards">True to fly upwards, false to fly to the right.</param>
    /// <param name="secondsPerWin">Duration of the flight for each win.</param>
    /// <param name="nearLine">Position of a racer who needs one more win, as a fraction of the lane. The lane ends behind the finish
    /// line.</param>
    protected FlyingElement(bool upwards, float secondsPerWin, float nearLine)
    {
        (this.upwards, this.secondsPerWin, this.nearLine) = (upwards, secondsPerWin, nearLine);
        mPrizeElement = Column(mRanking, mButtonBox).Gap(Small);
        mButtonBox.Clicked += () => onPrize(mButtonBox, prize!);
    }

    /// <summary>Shows the racer's pictures.</summary>
    protected abstract void ShowPictures(Ranked racer);
    /// <summary>Called before each flight.</summary>
    /// <param name="delay">Seconds until the flight begins.</param>
    /// <param name="seconds">Duration of the flight.</param>
    protected virtual void OnFlight(float delay, float seconds, bool forward) { }

    protected override void OnCreated()
    {
        Add(mEffectContent);
        mPlaneGroup.Attach(new Floating(far: 5));
    }

    /// <summary>Forgets the racer. When the lane is shown again, it starts from where the player last saw the racer.</summary>
    protected override void OnHidden()
    {
        KillTweens();
        current = null;
    }

    /// <summary>Shows a racer where the player last saw it, and animates the progress since then.</summary>
    public void Show(Ranked racer, FlightManager race, Action<Node, PlacePrize> onPrize)
    {
        if (current?.Member.UserId != racer.Member.UserId) StartAt(race.LastSeen.GetValueOrDefault(racer.Member.UserId), race.Target);
        var before = current?.Score ?? (int)wins;
        (current, prize, this.onPrize) = (racer, race.GetPlacePrize(racer.Place), onPrize);
        ShowPictures(racer);
        mTextName.Show(racer.Player.Name, racer.HasGoldFrame);
        ShowPrize();
        if (racer.Score != before) Fly(before, racer.Score, race.Target);
    }

    void StartAt(int score, int target)
    {
        KillTweens();
        mPrizeElement.KillTweens();
        (current, HasFinished, mPrizeElement.Position) = (null, score == target, default);
        Count(score);
        MoveRacer(PartOf(score, target));
    }

    float PartOf(int score, int target) => score == target ? 1 : nearLine * score / (target - 1);

    void MoveRacer(float part) => PutAt(mPlaneGroup, progress = part);

    void PutAt(Node thing, float part) => thing.Anchor = upwards ? new(.5f, 1 - part) : new(part, .5f);

    void Count(float wins)
    {
        this.wins = wins;
        mTextRaceNum.Active = wins >= 1;
        mTextRaceNum.Caption.Show((int)wins);
    }

    void Fly(int from, int to, int target)
    {
        var counting = Math.Abs(to - from) * secondsPerWin;
        var seconds = to == target ? counting + LandingSeconds : counting;
        KillTweens();
        Tween.To(this, counting, float.Lerp, () => wins, Count, to).Ease(Ease.OutSine).Delay(StartDelay);
        Tween.To(this, seconds, float.Lerp, () => progress, MoveRacer, PartOf(to, target)).Ease(Ease.InOutSine)
            .Delay(StartDelay).Each(CheckFinishLine);
        OnFlight(StartDelay, seconds, forward: to > from);
    }

    void CheckFinishLine()
    {
        if (HasFinished || progress < (nearLine + 1) / 2) return;
        HasFinished = true;
        ShowPrize();
        Finished?.Invoke();
        if (prize == null) return;
        mPrizeElement.Position = upwards ? new(0, 500) : new(500, 0);
        mPrizeElement.MoveTo(default, PrizeMoveSeconds).Ease(Ease.OutSine);
        mEffectContent.Burst("confetti", on: mPlaneGroup);
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        ShakeManager.Instance.Shake();
    }

    void ShowPrize()
    {
        mPrizeElement.Active = prize != null;
        if (prize == null) return;
        mRanking.Show(current!.Place);
        mButtonBox.Image = prize.Chest;
        PutAt(mPrizeElement, HasFinished ? nearLine : PrizePosition);
    }
}
