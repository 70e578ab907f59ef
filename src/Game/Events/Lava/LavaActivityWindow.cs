using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Shows participants crossing the lava, one stone further with each won level. Opens in the state that the player saw last, then shows
/// what has happened since: who jumps on, and who falls.
/// </summary>
public sealed partial class LavaActivityWindow : WindowBase
{
    /// <summary>Number of other participants shown who go on, and of those who fall.</summary>
    const int MostPassed = 9, MostKnockedOut = 3;

    readonly List<LavaUserElement> passed = [], knockedOut = [];
    LavaUserElement? ownUser;
    float players, view;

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
        ShowStanding(Lava.ShownProgress);
        if (Lava.TakeGuide()) BeginGuide();
        Run(ShowResult());
    }

    protected override void OnHidden()
    {
        this.KillTweens();
        EndGuide();
        mUserContent.Children.ToArray().OfType<LavaUserElement>().ToList().ForEach(static user => user.Destroy());
        foreach (var stone in mStoneElement) stone.Empty();
    }

    // ---- the state that the player saw last

    void ShowStanding(int place)
    {
        ShowFrom(place);
        foreach (var stone in mStoneElement) stone.Active = stone.Number >= place;
        ShowProgress(place);
        ShowPlayers(Lava.CountPlayers(place));
        if (Lava.IsFail) mTextDesc.Say("LavaActivityFailDesc");
        else if (place < Lava.Progress) mTextDesc.Say("LavaActivityWinDesc");
        else mTextDesc.Say("LavaActivityDesc", LavaActivityManager.Stages - place);
        PlaceFriends(mStoneElement[place], place);
    }

    /// <summary>Puts participants on a stone: the player in front, those who are about to fall at the back.</summary>
    void PlaceFriends(LavaStoneElement stone, int place)
    {
        var users = Lava.GetUsers();
        var seat = stone.Seats.Count;
        passed.Clear();
        knockedOut.Clear();
        var falling = Lava.IsFail ? MostKnockedOut - 1 : MostKnockedOut;
        foreach (var id in Lava.GetRoundListB(place).Take(falling)) knockedOut.Add(Seat(id, --seat));
        var goingOn = place < LavaActivityManager.Stages ? Lava.GetRoundListA(place) : Lava.Winners;
        foreach (var id in goingOn.Skip(1).Take(MostPassed)) passed.Add(Seat(id, --seat));
        ownUser = Seat(0, 0);

        LavaUserElement Seat(int id, int seat)
        {
            var user = new LavaUserElement(users[id], stone.Seats[seat].Width);
            stone.Seats[seat].Add(user);
            return user;
        }
    }

    void ShowFrom(float place)
    {
        view = place;
        foreach (var stone in mStoneElement) stone.ShowFrom(place);
    }

    void ShowProgress(int progress) => mTextProgress.Caption.Show($"{progress}/{LavaActivityManager.Stages}");

    void ShowPlayers(float count)
    {
        players = count;
        mText_Player_Num.Caption.Show($"{(int)count}/{LavaActivityManager.All}");
    }

    // ---- animation of what has happened since

    IEnumerator<Wait> ShowResult()
    {
        var (from, hasFallen) = (Lava.ShownProgress, Lava.IsFail);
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
            else Tween.To(this, 1.2f, float.Lerp, () => view, ShowFrom, to).Ease(Ease.InOutSine);
        }
        if (Lava.ClaimPrize() > 0) PanelHelper.ShowPanel<LavaCompleteWindow>(window => window.SetOnClosed(() => Close()));
    }

    static void PopUp(Node button) => button.ScaleTo(1, .3f).Ease(Ease.OutBackBy(1.56f));

    /// <summary>Lets those who go on jump to the next stone: first the player, if still in the run, then the others.</summary>
    IEnumerator<Wait> JumpOn(LavaStoneElement stone, bool hasFallen)
    {
        if (!hasFallen)
        {
            ownUser!.JumpTo(stone.Seats[0], stone.Size, mUserContent);
            yield return Wait.Seconds(1);
        }
        for (var i = 1; i <= passed.Count; i++)
        {
            passed[^i].JumpTo(stone.Seats[i], stone.Size, mUserContent);
            yield return Wait.Seconds(.05f);
        }
    }

    void Fall(LavaStoneElement stone, bool hasFallen)
    {
        foreach (var (friend, seat) in knockedOut.Zip(stone.DropSeats)) friend.FallTo(seat);
        if (hasFallen) ownUser!.FallTo(stone.DropSeats[^1]);
        stone.Sink();
    }
}
