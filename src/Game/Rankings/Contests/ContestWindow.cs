using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Base of windows that show a contest. The player's own clock counts there, but a prize waits for the newest ranking.</summary>
public abstract class ContestWindow : RaceWindow
{
    /// <summary>After so many seconds without an answer the window shows the ranking that is known here.</summary>
    const float Patience = 5;

    readonly ContestManager contest;
    readonly ContestWay? mPersonalPrizes;
    readonly TextButton mButtonPlay;
    readonly Node mPlayGroup;
    Action? onPlay;

    /// <summary>A list, and over it the presents on the way.</summary>
    protected ContestWindow(string title, ContestManager contest) : this(title, contest, new ContestWay(contest), Button(Green, size: Large)) { }

    /// <param name="scenery">Over the presents.</param>
    protected ContestWindow(string title, string description, ContestManager contest, ContestScenery scenery) :
        this(title, contest, new ContestWay(contest, scenery, Paragraph(description)), Button(Green, size: Large)) { }

    /// <param name="above">Stands there in place of the presents, which nobody takes then.</param>
    protected ContestWindow(string title, ContestManager contest, Element above) : this(title, contest, above, Button(Green, size: Large)) { }

    ContestWindow(string title, ContestManager contest, Element above, TextButton play) : base(title, contest, above, below: Buttons(play), WriteTime) =>
        (this.contest, mPersonalPrizes, mButtonPlay, mPlayGroup) = (contest, above as ContestWay, play, play.Parent!);

    /// <summary>A country. It says nothing of the presents, so nobody takes them there.</summary>
    protected ContestWindow(string title, ContestManager contest, RankingCountry country) : this(title, contest, country, Button(Green, size: Large)) { }

    ContestWindow(string title, ContestManager contest, RankingCountry country, TextButton play) : base(title, contest, country, below: Buttons(play)) =>
        (this.contest, mButtonPlay, mPlayGroup) = (contest, play, play.Parent!);

    /// <summary>A contest lasts some days, and its clock counts the hours of all of them.</summary>
    static string WriteTime(int seconds) => seconds < 1 ? RunningGame.Current.Assets.Words.Say("Finished") : GameUtils.FormatSeconds(seconds);

    /// <summary>By an opener who has something to play. Without it the button just closes the window.</summary>
    public void Setup(Action? onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    /// <summary>What the contest is about, line by line.</summary>
    protected virtual string[] Rules => [];
    protected override Action? Detail => Rules.Length == 0 ? null : () =>
    {
        contest.OnRulesRead();
        mBubble.Show(mButtonDetail, [Heading("ActivityRules"), .. Rules.Select(static rule => Paragraph(rule))]);
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonPlay.OnTap(() =>
        {
            OnLeft();
            Close(onPlay);
        });
        if (mPersonalPrizes != null) mPersonalPrizes.Tapped += (box, prize) => ShowPrize(box, PlacePrize.Of(prize));
    }

    protected override void OnShown()
    {
        contest.Showings.Add();
        base.OnShown();
    }

    protected override void ConfirmTime()
    {
        contest.Query();
        Run(Await());

        IEnumerator<Wait> Await()
        {
            var end = Clock.Time + Patience;
            yield return Wait.Until(() => !contest.IsRankingAwaited || Clock.Time > end);
            OnTimeValidated(true);
        }
    }

    /// <summary>Shows who has no account how to log in, in place of the ranking. Nothing calls it yet: everybody is ranked.</summary>
    public void ShowLogIn()
    {
        var collected = Pill(contest.TokenPicture);
        collected.Caption.Show(contest.Progress);
        ShowInPlaceOfList(new LogInWidget(collected, [.. Invitation, Speech(Text("CollectActivityUnLogIn_Text_2", Large))]));
    }

    /// <summary>What is said there beside the usual words.</summary>
    protected virtual Node[] Invitation => [];

    protected override void OnHidden()
    {
        base.OnHidden();
        onPlay = null;
    }

    protected override void Refresh()
    {
        contest.LoadRankList();
        base.Refresh();
        mPersonalPrizes?.Refresh();
        mPlayGroup.Active = mButtonClose.Active;
        mButtonPlay.Caption.Say(onPlay == null ? "Continue" : "Play");
    }

    protected override bool IsRankingAwaited => !IsTimeValid;
    protected override bool CanClaim => mPersonalPrizes == null ? contest.CanClaimPlacePrize : base.CanClaim;
    protected override RewardBundle ClaimPrize() => mPersonalPrizes == null ? contest.ClaimPlacePrize() : base.ClaimPrize();
    protected override void OnLeft() => contest.Renew();
}
