using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Shows participants crossing the lava, one stone further with each won level. Opens in the state that the player saw last, then
/// animates what has happened since: some jump to the next stone, others fall into the lava.
/// </summary>
public sealed partial class LavaActivityWindow : WindowBase
{
    /// <summary>Largest numbers of other participants on a stone: those who will reach the next one, and those who will fall.</summary>
    const int MaxPassed = 9, MaxKnockedOut = 3;

    readonly List<LavaUserElement> passed = [], knockedOut = [];
    LavaUserElement? ownUser;
    /// <summary>Number of participants that the counter shows.</summary>
    float players;
    /// <summary>Number of the player's stone, which is shown in front. It has a fraction during the move to the next stone.</summary>
    float view;

    static LavaActivityManager Lava => LavaActivityManager.Instance;

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
        mTextDesc.Lines = 2;
        mButtonContinue.Clicked += OnClose;
        mButtonDetail.OnTap(static () => PanelHelper.ShowPanel<LavaActivityDetailWindow>());
        ConnectHints();
    }

    protected override void OnShown()
    {
        ShowLastSeenState(Lava.ShownProgress);
        if (Lava.TryBeginGuide()) BeginGuide();
        Run(ShowResult());
    }

    protected override void OnHidden()
    {
        KillTweens();
        EndGuide();
        mUserContent.Children.ToArray().OfType<LavaUserElement>().ToList().ForEach(static user => user.Destroy());
        foreach (var stone in mStoneElement) stone.Empty();
    }

    // ---- the state that the player saw last

    void ShowLastSeenState(int progress)
    {
        ShowStonesFrom(progress);
        foreach (var stone in mStoneElement) stone.Active = stone.Number >= progress;
        ShowProgress(progress);
        ShowPlayers(Lava.CountPlayers(progress));
        if (Lava.HasFailed) mTextDesc.Localise("LavaActivityFailDesc");
        else if (progress < Lava.Progress) mTextDesc.Localise("LavaActivityWinDesc");
        else mTextDesc.Localise("LavaActivityDesc", LavaActivityManager.Stages - progress);
        PlaceUsers(mStoneElement[progress]);
    }

    /// <summary>Puts participants on a stone: the player in front, and those who will fall at the back.</summary>
    void PlaceUsers(LavaStoneElement stone)
    {
        var users = Lava.GetUsers();
        var seat = stone.Seats.Count;
        passed.Clear();
        knockedOut.Clear();
        var falling = Lava.HasFailed ? MaxKnockedOut - 1 : MaxKnockedOut;
        foreach (var id in Lava.GetRoundListB(stone.Number).Take(falling)) knockedOut.Add(Seat(id, --seat));
        var goingOn = stone.Number < LavaActivityManager.Stages ? Lava.GetRoundListA(stone.Number) : Lava.Winners;
        foreach (var id in goingOn.Skip(1).Take(MaxPassed)) passed.Add(Seat(id, --seat));
        ownUser = Seat(0, 0);

        LavaUserElement Seat(int id, int seat)
        {
            var user = new LavaUserElement(users[id], stone.Seats[seat].Width);
            stone.Seats[seat].Add(user);
            return user;
        }
    }

    void ShowStonesFrom(float ownStone)
    {
        view = ownStone;
        foreach (var stone in mStoneElement) stone.ShowAsSeenFrom(ownStone);
    }

    void ShowProgress(int progress) => mTextProgress.Caption.Show($"{progress}/{LavaActivityManager.Stages}");

    void ShowPlayers(float count)
    {
        players = count;
        mText_Player_Num.Caption.Show($"{(int)count}/{LavaActivityManager.ParticipantCount}");
    }

    // ---- animation of what has happened since the player last saw the window

    IEnumerator<Wait> ShowResult()
    {
        var (from, hasFallen) = (Lava.ShownProgress, Lava.HasFailed);
        Lava.ApplyFailure();
        var to = Lava.Progress;
        mButtonContinue.Scale = default;
        if (IsGuiding) yield return Wait.Until(() => !IsGuiding);
        if (to != from)
        {
            Lava.ShownProgress = to;
            if (!hasFallen) PopUp(mButtonContinue);
            yield return Wait.Seconds(1);
            yield return Wait.For(JumpOn(mStoneElement[to], hasFallen));
            ShowProgress(to);
            yield return Wait.Seconds(1);
            Fall(mStoneElement[from], hasFallen);
            Tween.To(this, .5f, float.Lerp, () => players, ShowPlayers, Lava.GetRoundListA(from).Count).Ease(Ease.InCubic);
            yield return Wait.Seconds(1);
            if (hasFallen) PopUp(mButtonContinue);
            else Tween.To(this, 1.2f, float.Lerp, () => view, ShowStonesFrom, to).Ease(Ease.InOutSine);
        }
        if (Lava.ClaimPrize() > 0) PanelHelper.ShowPanel<LavaCompleteWindow>(window => window.SetOnClosed(() => Close()));
    }

    static void PopUp(Node button) => button.ScaleTo(1, .3f).Ease(Ease.OutBackBy(1.56f));

    /// <summary>Lets participants jump to the next stone: first the player, unless the level was lost, then the others.</summary>
    IEnumerator<Wait> JumpOn(LavaStoneElement stone, bool hasFallen)
    {
        if (!hasFallen)
        {
            ownUser!.JumpTo(stone.Seats[0], stone.ViewScale, mUserContent);
            yield return Wait.Seconds(1);
        }
        for (var i = 1; i <= passed.Count; i++)
        {
            passed[^i].JumpTo(stone.Seats[i], stone.ViewScale, mUserContent);
            yield return Wait.Seconds(.05f);
        }
    }

    void Fall(LavaStoneElement stone, bool hasFallen)
    {
        foreach (var (user, seat) in knockedOut.Zip(stone.DropSeats)) user.FallTo(seat);
        if (hasFallen) ownUser!.FallTo(stone.DropSeats[^1]);
        stone.Sink();
    }
}
