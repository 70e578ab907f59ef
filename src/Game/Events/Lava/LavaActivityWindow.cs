using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// A hundred friends cross the lava, from stone to stone with each won level. It opens as it was last seen, and then shows what has
/// happened since: who jumps on, and who falls.
/// </summary>
public sealed partial class LavaActivityWindow : WindowBase
{
    /// <summary>How many of the others are seen, and how many of them fall.</summary>
    const int Companions = 9, Falls = 3;

    readonly List<LavaUserElement> passed = [], knockedOut = [];
    LavaUserElement? mine;
    float players, view;

    static LavaActivityManager Lava => LavaActivityManager.Instance;

    protected override void OnCreated()
    {
        Attach(new HoldsBanner());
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

    // ---- as it was last seen

    void ShowStanding(int place)
    {
        LookFrom(place);
        foreach (var stone in mStoneElement) stone.Active = stone.Number >= place;
        ShowProgress(place);
        ShowPlayers(Lava.CountPlayers(place));
        if (Lava.IsFail) mTextDesc.Say("LavaActivityFailDesc");
        else if (place < Lava.Progress) mTextDesc.Say("LavaActivityWinDesc");
        else mTextDesc.Say("LavaActivityDesc", LavaActivityManager.Stages - place);
        PlaceFriends(mStoneElement[place], place);
    }

    /// <summary>Those who will fall stand at the back; the player stands in front.</summary>
    void PlaceFriends(LavaStoneElement stone, int place)
    {
        var users = Lava.GetUsers();
        var seat = stone.Seats.Count;
        passed.Clear();
        knockedOut.Clear();
        foreach (var id in Lava.GetRoundListB(place).Take(Lava.IsFail ? Falls - 1 : Falls)) knockedOut.Add(Sit(id, --seat));
        foreach (var id in (place < LavaActivityManager.Stages ? Lava.GetRoundListA(place) : Lava.Winners).Skip(1).Take(Companions)) passed.Add(Sit(id, --seat));
        mine = Sit(0, 0);

        LavaUserElement Sit(int id, int seat)
        {
            var user = new LavaUserElement(users[id], stone.Seats[seat].Width);
            stone.Seats[seat].Add(user);
            return user;
        }
    }

    void LookFrom(float place)
    {
        view = place;
        foreach (var stone in mStoneElement) stone.LookFrom(place);
    }

    void ShowProgress(int progress) => mTextProgress.Caption.Show($"{progress}/{LavaActivityManager.Stages}");

    void ShowPlayers(float count)
    {
        players = count;
        mText_Player_Num.Caption.Show($"{(int)count}/{LavaActivityManager.All}");
    }

    // ---- what has happened since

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
            else Tween.To(this, 1.2f, float.Lerp, () => view, LookFrom, to).Ease(Ease.InOutSine);
        }
        if (Lava.ClaimPrize() > 0) PanelHelper.ShowPanel<LavaCompleteWindow>(window => window.SetOnClosed(() => Close()));
    }

    static void PopUp(Node button) => button.ScaleTo(1, .3f).Ease(Ease.OutBackBy(1.56f));

    /// <summary>The player first, if still in the run, then the others.</summary>
    IEnumerator<Wait> JumpOn(LavaStoneElement stone, bool hasFallen)
    {
        if (!hasFallen)
        {
            mine!.JumpTo(stone.Seats[0], stone.Size, mUserContent);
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
        if (hasFallen) mine!.FallTo(stone.DropSeats[^1]);
        stone.Sink();
    }
}
