using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of windows that show a contest. They don't check the player's clock, but a prize can be claimed only when the newest
/// ranking has arrived, the request for it has failed, or some seconds have passed.
/// </summary>
public abstract class ContestWindow : RaceWindow
{
    /// <summary>Seconds to wait for the server's answer before the saved ranking is shown.</summary>
    const float LongestWait = 5;

    readonly ContestManager contest;
    readonly ContestProgressBar? mPersonalPrizes;
    readonly TextButton mButtonPlay;
    readonly Node mPlayGroup;
    Action? onPlay;

    /// <summary>Shows a list of the players, with the milestone prizes above it.</summary>
    protected ContestWindow(string title, ContestManager contest) :
        this(title, contest, new ContestProgressBar(contest), Button(Green, size: Large)) { }

    /// <param name="scenery">Shown above the milestone prizes.</param>
    protected ContestWindow(string title, string description, ContestManager contest, ContestScenery scenery) :
        this(title, contest, new ContestProgressBar(contest, scenery, Paragraph(description)), Button(Green, size: Large)) { }

    /// <param name="above">Shown instead of the milestone prizes, which then can't be claimed in this window.</param>
    protected ContestWindow(string title, ContestManager contest, Element above) :
        this(title, contest, above, Button(Green, size: Large)) { }

    ContestWindow(string title, ContestManager contest, Element above, TextButton play) :
        base(title, contest, above, below: Buttons(play), FormatTime) =>
        (this.contest, mPersonalPrizes, mButtonPlay, mPlayGroup) = (contest, above as ContestProgressBar, play, play.Parent!);

    /// <summary>Shows a landscape instead of the list. Milestone prizes are not shown, and can't be claimed in this window.</summary>
    protected ContestWindow(string title, ContestManager contest, RankingLandscape landscape) :
        this(title, contest, landscape, Button(Green, size: Large)) { }

    ContestWindow(string title, ContestManager contest, RankingLandscape landscape, TextButton play) :
        base(title, contest, landscape, below: Buttons(play)) =>
        (this.contest, mButtonPlay, mPlayGroup) = (contest, play, play.Parent!);

    /// <summary>Formats the time left in hours, minutes and seconds, because a contest lasts only some days.</summary>
    static string FormatTime(int seconds) =>
        seconds < 1 ? RunningGame.Current.Assets.Words.Localise("Finished") : GameUtils.FormatSeconds(seconds);

    /// <summary>Sets what the play button does after closing the window. Without an action, the button only closes it.</summary>
    public void Setup(Action? onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    /// <summary>Keys of the texts that explain the contest, one per paragraph.</summary>
    protected virtual string[] Rules => [];
    protected override Action? Detail => Rules.Length == 0 ? null : () =>
    {
        contest.OnRulesRead();
        mBubble.Show(mButtonDetail, [Heading("ActivityRules"), .. Rules.Select(static rule => Paragraph(rule))]);
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonPlay.OnTap(() => Close(onPlay));
        if (mPersonalPrizes != null) mPersonalPrizes.Tapped += (box, prize) => ShowPrize(box, PlacePrize.Of(prize));
    }

    protected override void OnShown()
    {
        contest.ShowCounter.Add();
        base.OnShown();
    }

    protected override void ConfirmTime()
    {
        contest.Query();
        Run(Await());

        IEnumerator<Wait> Await()
        {
            var end = Clock.Time + LongestWait;
            yield return Wait.Until(() => !contest.IsRankingAwaited || Clock.Time > end);
            OnTimeValidated(true);
        }
    }

    /// <summary>
    /// Shows an invitation to log in instead of the ranking. Only samples use it, because players are ranked without an account,
    /// too.
    /// </summary>
    public void ShowLogIn()
    {
        var collected = Pill(contest.TokenPicture);
        collected.Caption.Show(contest.Progress);
        ShowInPlaceOfList(new LogInWidget(collected, [.. Invitation, Speech(Text("CollectActivityUnLogIn_Text_2", Large))]));
    }

    /// <summary>Further content of the invitation to log in.</summary>
    protected virtual Node[] Invitation => [];

    protected override void OnHidden()
    {
        base.OnHidden();
        onPlay = null;
        if (IsTimeValid) contest.Renew();                    // contests only end here, after the player has seen the result
    }

    protected override void Refresh()
    {
        contest.LoadRankList();
        base.Refresh();
        mPersonalPrizes?.Refresh();
        mPlayGroup.Active = mButtonClose.Active;
        mButtonPlay.Caption.Localise(onPlay == null ? "Continue" : "Play");
    }

    protected override bool IsRankingAwaited => !IsTimeValid;
    protected override bool CanClaim => mPersonalPrizes == null ? contest.CanClaimPlacePrize : base.CanClaim;
    protected override RewardBundle ClaimPrize() => mPersonalPrizes == null ? contest.ClaimPlacePrize() : base.ClaimPrize();
}
