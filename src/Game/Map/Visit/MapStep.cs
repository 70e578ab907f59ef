using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Map;

/// <summary>One step of a visit to the map. None begins before the last one is over.</summary>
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

/// <summary>What the last level brought to an event flies there. The next one sets out soon after.</summary>
/// <param name="Group">Other players see it, too: the server's category of their group.</param>
public sealed record TokenFlight(LevelToken Token, int? Group = null) : MapStep
{
    const float SecondsEach = .2f, NextAfter = .3f;

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        var count = GamePlay.mGameStatus.TokensWon(Token);
        if (count < 1 || RunningGame.Current.Screen.All<ICollectsTokens>().FirstOrDefault(entry => entry.Collects(Token)) is not { } target) yield break;
        map.ExtendFlyWait(count * SecondsEach);
        target.Play(count, () =>
        {
            GamePlay.mGameStatus.TokensWon(Token) = 0;
            if (Group is { } category) VantrelHelper.Instance.QueryGroupMember(category);
        });
        yield return Wait.Seconds(NextAfter);
    }
}

/// <summary>The way goes on to the level that was reached.</summary>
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
            LevelMap.Instance?.WalkAvatar();                 // nobody waits for it
            status.mapShownLevel = status.mapTargetLevel;
            LevelMap.Instance?.PlaceBlockEntities();         // the new level opens
            MainGroup_Home.Instance?.OnProgressShown();
        }
        GamePlay.mGameStatus.crownLevel = PushLevelManager.Instance.WinCount;        // a round that clears the map brings a crown, too
        if (ClearanceManager.Instance.ShowProgress() || goesOn) yield return Wait.Seconds(Seconds);
    }
}

/// <summary>What waits for the home screen to be played there, before anything new flies in.</summary>
public sealed record LeftOver : MapStep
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

/// <summary>A window that opens by itself, if its manager wants it to.</summary>
/// <param name="Name">Only for a window that has several occasions.</param>
public sealed record PopUp(string Window, string Manager, string? Name = null) : MapStep
{
    /// <summary>It is one of the two that a visit may have.</summary>
    public bool Counts { get; init; } = true;
    /// <summary>It comes even after these two.</summary>
    public bool CannotWait { get; init; }

    public override IEnumerator<Wait> Run(LevelMapLoaded map)
    {
        if (!CannotWait && map.shownCount > 1) map.FinishChain();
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

    Occasion? FindOccasion() =>
        Managers.All<IOpensOnMap>().FirstOrDefault(manager => manager.GetType().Name == Manager)?.Occasions.FirstOrDefault(occasion => occasion.Name == (Name ?? Window));
}

/// <summary>The place of an event on the home screen, to which its tokens fly.</summary>
public interface ICollectsTokens
{
    /// <summary>They belong to its event, and that runs.</summary>
    bool Collects(LevelToken token);
    void Play(int count, Action done);
}
