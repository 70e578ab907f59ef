using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Map;

/// <summary>One step of a visit to the map. None begins before the last one is over.</summary>
abstract record MapStep
{
    public abstract IEnumerator<Wait> Run(LevelMapLoaded map);
}

sealed record Pause(Func<float> Seconds) : MapStep
{
    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        yield return Wait.Seconds(Seconds());
    }
}

/// <summary>What the last level brought to an event flies there. The next one sets out soon after.</summary>
/// <param name="Group">Other players see it, too: the server's category of their group.</param>
sealed record TokenFlight(LevelToken Token, int? Group = null) : MapStep
{
    const float SecondsEach = .2f, NextAfter = .3f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        var count = LevelRewards.Won(Token);
        if (count < 1 || RunningGame.Current.Screen.All<ICollectsTokens>().FirstOrDefault(entry => entry.Token == Token && entry.IsRunning) is not { } target) yield break;
        map.ExtendFlyWait(count * SecondsEach);
        target.Play(count, () =>
        {
            LevelRewards.Won(Token) = 0;
            if (Group is { } category) VantrelHelper.Instance.QueryGroupMember(category);
        });
        yield return Wait.Seconds(NextAfter);
    }
}

/// <summary>The way goes on to the level that was reached.</summary>
sealed record Progress : MapStep
{
    const float Seconds = 1.5f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        yield return Wait.Seconds(map.flyWaitSeconds);
        var status = GamePlay.mGameStatus;
        var goesOn = status.mapShownLevel < status.mapTargetLevel;
        if (goesOn)
        {
            LevelMap.Instance?.WalkAvatar();                 // nobody waits for it
            status.mapShownLevel = status.mapTargetLevel;
            LevelMap.Instance?.PlaceBlockEntities();         // the new level opens
            MainGroup_Home.Instance?.OnProgressShown();
        }
        if (Managers.Ask<IShowsProgress>(static manager => manager.ShowProgress()) || goesOn) yield return Wait.Seconds(Seconds);
    }
}

/// <summary>What waits for the home screen to be played there, before anything new flies in.</summary>
sealed record LeftOver : MapStep
{
    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        foreach (var manager in Managers.All<IPlaysOnMap>())
        {
            var isOver = false;
            if (manager.Play(() => isOver = true) && !isOver) yield return Wait.Until(() => isOver);
        }
    }
}

/// <summary>A window that opens by itself, if its manager wants it to. One that isn't written yet is passed over.</summary>
/// <param name="Occasion">A window that has several is asked for each of them.</param>
sealed record PopUp(string Window, string Manager, string Occasion = "") : MapStep
{
    /// <summary>It is one of the two that a visit may have.</summary>
    public bool Counts { get; init; } = true;
    /// <summary>It comes even after these two.</summary>
    public bool CannotWait { get; init; }

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        if (!CannotWait && map.shownCount > 1) map.FinishChain();
        if (map.IsOver || Managers.All<IOpensOnMap>().FirstOrDefault(manager => manager.GetType().Name == Manager) is not { } owner) yield break;
        var occasion = Occasion == "" ? Window : Occasion;
        if (owner.FindTemplate(Window) is not { } template || !owner.IsDue(occasion)) yield break;

        if (Counts) map.shownCount++;
        owner.BeforeOpening(occasion);
        var isOver = false;
        PanelHelper.ShowPanel(template, window =>
        {
            window.SetOnClosed(() =>
            {
                isOver = true;
                owner.AfterClosing(occasion);
            });
            owner.SetUp(window, map);
        }, onMissing: () => isOver = true);
        if (!isOver) yield return Wait.Until(() => isOver || map.IsOver);
    }
}

/// <summary>Has windows that open by themselves when the player comes to the map. An occasion has the name of its window, if that has but one.</summary>
public interface IOpensOnMap
{
    /// <summary>Asked when its turn has come.</summary>
    bool IsDue(string occasion);
    /// <summary>What is counted, marked or given with it.</summary>
    void BeforeOpening(string occasion) { }
    /// <summary>When it is closed, the next one may come. Who leads elsewhere from it calls <see cref="LevelMapLoaded.FinishChainStay"/>.</summary>
    void SetUp(WindowBase window, LevelMapLoaded map) { }
    /// <summary>What it has changed, or what follows from it.</summary>
    void AfterClosing(string occasion) { }

    Template? FindTemplate(string window) => UIRefManager.Find(window);
}

/// <summary>Plays something on the home screen that was left over.</summary>
public interface IPlaysOnMap
{
    /// <summary>No, if there is nothing: then nobody is called.</summary>
    bool Play(Action done);
}

/// <summary>The place of an event on the home screen, to which its tokens fly.</summary>
public interface ICollectsTokens
{
    LevelToken Token { get; }
    bool IsRunning { get; }
    void Play(int count, Action done);
}

/// <summary>Moves on beside the way through the levels.</summary>
public interface IShowsProgress
{
    /// <summary>Yes, if there was something to show.</summary>
    bool ShowProgress();
}
