using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>Small game beside the levels. It is unlocked at a certain level, can be won once, and pays coins.</summary>
/// <param name="UnlockLevel">Number of levels that the player must have won.</param>
/// <param name="Level">Index of the game's level in <see cref="TimeLimitedLevelManager"/>.</param>
public sealed record SmallGameEntry(int Id, int UnlockLevel, int Level)
{
    public const int Coins = 50;

    /// <summary>Scene in which the game is played: the same as for levels, or <see cref="SmallGameScene"/>.</summary>
    public SceneId Scene { get; init; } = SceneId.level_GamePlay;
}

/// <summary>Stores which small games are unlocked and which are won.</summary>
public sealed class SmallGameManager : ISmallGamesUnlocker, IHomeEntrySource
{
    public static readonly IReadOnlyList<SmallGameEntry> Entries =
        [new(0, 3, 0), new(1, 10, 1), new(2, 25, 2), new(3, 35, 3), new(4, 45, 4)];

    static readonly string[] WonEvents = ["1_minigame_one_pass", "1_minigame_two_pass", "1_minigame_three_pass"];

    /// <summary>
    /// Ids of the unlocked games that aren't won yet, and of the won games. Each id is followed by a comma; new ones are added last.
    /// </summary>
    readonly Saved<string> undone = new("zoba_KeyUnDone_SmallGameManager"), done = new("zoba_KeyHasDone_SmallGameManager");

    public static SmallGameManager Instance => RunningGame.Get<SmallGameManager>();

    /// <summary>Game that is being played.</summary>
    public SmallGameEntry? Current { get; set; }

    static int[] Read(string ids) => [.. ids.Split(',').Where(static id => int.TryParse(id, out _)).Select(int.Parse)];
    static SmallGameEntry? GetEntry(int id) => Entries.FirstOrDefault(entry => entry.Id == id);

    /// <summary>Next game to play: the one that was unlocked first.</summary>
    public SmallGameEntry? GetFirstUndone() => Read(undone).Select(GetEntry).FirstOrDefault();
    /// <summary>Game that was unlocked last.</summary>
    public SmallGameEntry? GetLastUndone() => Read(undone).Select(GetEntry).LastOrDefault();

    /// <summary>Unlocks all games for which the player has won enough levels.</summary>
    public void UnlockByLevel()
    {
        int[] known = [.. Read(undone), .. Read(done)];
        foreach (var entry in Entries)
        {
            if (ProgressManager.Instance.currentLevelIndex < entry.UnlockLevel || known.Contains(entry.Id)) continue;
            undone.Value += $"{entry.Id},";
            if (entry.Id < 2) AdjustEventTable.TrackMoment($"small_game_{entry.Id + 1}_unlocked");
        }
        Log.InEditor($"仅在编辑器上输出，当前处于未完成状态的小游戏：{undone.Value}");
    }

    bool ISmallGamesUnlocker.UnlockByLevel(int levelIndex)
    {
        UnlockByLevel();
        return Read(undone).Any(id => GetEntry(id)?.UnlockLevel == levelIndex);
    }

    /// <summary>
    /// True if the last win has paid coins. False if the game was already won before, or if it isn't unlocked because a designer is trying
    /// it from the editor.
    /// </summary>
    public bool HasPaid { get; private set; }

    /// <summary>Marks the current game as won and pays its coins. Called as soon as it is won; the result is shown later.</summary>
    public void CompleteCurrent()
    {
        HasPaid = false;
        if (Current is not { } game || !Read(undone).Contains(game.Id)) return;
        undone.Value = string.Concat(Read(undone).Where(id => id != game.Id).Select(static id => $"{id},"));
        done.Value += $"{game.Id},";
        Log.InEditor($"仅在编辑器上输出，未完成：{undone.Value}，已完成：{done.Value}");
        PlayerDataManager.Instance.Grant(Goods.Of(coins: SmallGameEntry.Coins), ItemChangeReason.minigame, CoinGainSource.minigame);
        if (WonEvents.ElementAtOrDefault(game.Id) is { } name) AdjustEventTable.TrackEvent(name);
        HasPaid = true;
    }

    /// <summary>Leaves the current game. Returns to the editor if the game was started there, otherwise to the map.</summary>
    public void ToMap() => LevelManager.Instance.SwitchScene(
        Current?.Scene ?? SceneId.level_GamePlay,
        LevelManager.Instance.sourceScene == SceneId.level_Editor ? SceneId.level_Editor : SceneId.level_Main);

    // ---- entry on the home screen

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => IsOffered ? new("timed/watch", null) { HasAlert = true } : null;
    bool IsOffered => GetFirstUndone() != null && !Managers.All<ISmallGamesBlocker>().Any(static other => other.IsValid);
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<SmallGamePreviewWindow>();
}
