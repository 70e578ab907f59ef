using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Map;

/// <summary>Step of a visit to the map. The steps run one after the other.</summary>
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
/// Lets the tokens that were won in the last level fly to the entry of their event on the home screen. The next step starts during the
/// flight. For a race, the scores of the player's group are requested after it.
/// </summary>
public sealed record TokenFlight(LevelToken Token) : MapStep
{
    const float SecondsEach = .2f, NextAfter = .3f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        var count = GamePlay.mGameStatus.TokensWon(Token);
        if (count < 1) yield break;
        if (RunningGame.Current.Screen.All<ITokenTarget>().FirstOrDefault(entry => entry.Collects(Token)) is not { } target) yield break;
        map.ExtendFlyWait(count * SecondsEach);
        target.ReceiveTokens(count, () =>
        {
            GamePlay.mGameStatus.TokensWon(Token) = 0;
            foreach (var race in Managers.All<IGroupEvent>())
                if (race.Token == Token) VantrelHelper.Instance.QueryGroupMember(race.Category);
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
        yield return Wait.Seconds(map.flyWaitSeconds);       // until all tokens have arrived
        var status = GamePlay.mGameStatus;
        var hasProgress = status.mapShownLevel < status.mapTargetLevel;
        if (hasProgress)
        {
            LevelMap.Instance?.WalkAvatar();                 // the next lines don't wait for it
            status.mapShownLevel = status.mapTargetLevel;
            LevelMap.Instance?.UpdateLevels();               // unlocks the new level
            MainGroup_Home.Instance?.OnProgressShown();
        }
        GamePlay.mGameStatus.crownLevel = PushLevelManager.Instance.WinCount;        // also without progress: clearance rounds bring crowns
        if (ClearanceManager.Instance.ShowProgress() || hasProgress) yield return Wait.Seconds(Seconds);
    }
}

/// <summary>Plays the animations with which events react to the last level, one after the other.</summary>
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

/// <summary>Opens a window if its manager has a reason for it (<see cref="MapPopUp"/>), and waits until it is closed.</summary>
/// <param name="Manager">Class name of the manager.</param>
/// <param name="Name">Name of the reason, if it isn't that of the window.</param>
public sealed record PopUp(string Window, string Manager, string? Name = null) : MapStep
{
    /// <summary>True if the window counts towards the limit of two for each visit.</summary>
    public bool Counts { get; init; } = true;
    /// <summary>True if the window can open even if the limit is reached. Any other pop-up then ends the visit.</summary>
    public bool IgnoresLimit { get; init; }

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        if (!IgnoresLimit && map.shownCount > 1) map.FinishChain();
        if (map.IsOver || FindReason() is not { } reason || !reason.IsDue()) yield break;

        if (Counts) map.shownCount++;
        reason.Before?.Invoke();
        var isOver = false;
        PanelHelper.ShowPanel(reason.Template ?? UIRefManager.Find(Window), window =>
        {
            window.SetOnClosed(() =>
            {
                isOver = true;
                reason.After?.Invoke();
            });
            reason.SetUp?.Invoke(window, map);
        }, onMissing: () => isOver = true);
        if (!isOver) yield return Wait.Until(() => isOver || map.IsOver);
    }

    MapPopUp? FindReason()
    {
        var manager = Managers.All<IMapPopUpSource>().FirstOrDefault(manager => manager.GetType().Name == Manager);
        return manager?.PopUps.FirstOrDefault(reason => reason.Name == (Name ?? Window));
    }
}

/// <summary>Implemented by the entries of events on the home screen, to which won tokens fly.</summary>
public interface ITokenTarget
{
    /// <summary>True if these tokens belong to the event of this entry, and the event is running.</summary>
    bool Collects(LevelToken token);
    /// <summary>Lets tokens fly to this entry. Calls <paramref name="done"/> when all have arrived.</summary>
    void ReceiveTokens(int count, Action done);
}
