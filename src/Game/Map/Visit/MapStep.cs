using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Map;

/// <summary>Step of a visit to the map. The next step begins when this one has ended.</summary>
public abstract record MapStep
{
    public abstract IEnumerator<Wait> Run(LevelMapLoaded map);
}

public sealed record Pause(Func<float> Seconds) : MapStep
{
    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        yield return Wait.Seconds(Seconds());
    }
}

/// <summary>
/// Lets the tokens that were won in the last level fly to their event on the home screen. The next step starts shortly after.
/// </summary>
/// <param name="Group">
/// Server category of the player's group in this event. The scores of the group are requested after the flight. Null for events
/// without a group.
/// </param>
public sealed record TokenFlight(LevelToken Token, int? Group = null) : MapStep
{
    const float SecondsEach = .2f, NextAfter = .3f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        var count = GamePlay.mGameStatus.TokensWon(Token);
        if (count < 1) yield break;
        if (RunningGame.Current.Screen.All<ITokenTarget>().FirstOrDefault(entry => entry.Collects(Token)) is not { } target) yield break;
        map.ExtendFlyWait(count * SecondsEach);
        target.Play(count, () =>
        {
            GamePlay.mGameStatus.TokensWon(Token) = 0;
            if (Group is { } category) VantrelHelper.Instance.QueryGroupMember(category);
        });
        yield return Wait.Seconds(NextAfter);
    }
}

/// <summary>Moves the avatar to the level that was reached, and unlocks this level on the map.</summary>
public sealed record Progress : MapStep
{
    const float Seconds = 1.5f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        yield return Wait.Seconds(map.flyWaitSeconds);
        var status = GamePlay.mGameStatus;
        var goesOn = status.mapShownLevel < status.mapTargetLevel;
        if (goesOn)
        {
            LevelMap.Instance?.WalkAvatar();                 // runs in parallel
            status.mapShownLevel = status.mapTargetLevel;
            LevelMap.Instance?.PlaceBlockEntities();         // unlocks the new level
            MainGroup_Home.Instance?.OnProgressShown();
        }
        GamePlay.mGameStatus.crownLevel = PushLevelManager.Instance.WinCount;        // rounds of the clearance event bring crowns, too
        if (ClearanceManager.Instance.ShowProgress() || goesOn) yield return Wait.Seconds(Seconds);
    }
}

/// <summary>Plays the animations that events have kept for the next visit, one after the other.</summary>
public sealed record PendingAnimations : MapStep
{
    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        foreach (var manager in Managers.All<IMapAnimation>())
        {
            var isOver = false;
            if (manager.Play(() => isOver = true) && !isOver) yield return Wait.Until(() => isOver);
        }
    }
}

/// <summary>Opens a window, if its manager has a reason for it.</summary>
/// <param name="Name">Name of the reason. Only needed for a window with several reasons.</param>
public sealed record PopUp(string Window, string Manager, string? Name = null) : MapStep
{
    /// <summary>True if the window counts towards the limit of two for each visit.</summary>
    public bool Counts { get; init; } = true;
    /// <summary>True if the window may open after the limit was reached. The next step without this flag ends the visit then.</summary>
    public bool IgnoresLimit { get; init; }

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        if (!IgnoresLimit && map.shownCount > 1) map.FinishChain();
        if (map.IsOver || FindOccasion() is not { } occasion || !occasion.IsDue()) yield break;

        if (Counts) map.shownCount++;
        occasion.Before?.Invoke();
        var isOver = false;
        PanelHelper.ShowPanel(occasion.Template ?? UIRefManager.Find(Window), window =>
        {
            window.SetOnClosed(() =>
            {
                isOver = true;
                occasion.After?.Invoke();
            });
            occasion.SetUp?.Invoke(window, map);
        }, onMissing: () => isOver = true);
        if (!isOver) yield return Wait.Until(() => isOver || map.IsOver);
    }

    MapPopUp? FindOccasion()
    {
        var manager = Managers.All<IMapPopUpSource>().FirstOrDefault(manager => manager.GetType().Name == Manager);
        return manager?.PopUps.FirstOrDefault(occasion => occasion.Name == (Name ?? Window));
    }
}

/// <summary>Entry of an event on the home screen, to which won tokens fly.</summary>
public interface ITokenTarget
{
    /// <summary>True if the tokens belong to the event of this entry, and the event is running.</summary>
    bool Collects(LevelToken token);
    void Play(int count, Action done);
}
