using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>A small game: it opens at a level, can be won once, and pays coins.</summary>
/// <param name="UnlockLevel">So many levels have to be won.</param>
/// <param name="Level">Among those against the clock.</param>
public sealed record SmallGameEntry(int Id, int UnlockLevel, int Level)
{
    public const int Coins = 50;

    /// <summary>Where it is played: on the board, or in the scene of the stories.</summary>
    public SceneId Scene { get; init; } = SceneId.level_GamePlay;
}

/// <summary>Which small games are open, and which are won.</summary>
public sealed class SmallGameManager : IUnlocksGames, IStandsOnHome
{
    public static readonly IReadOnlyList<SmallGameEntry> Entries = [new(0, 3, 0), new(1, 10, 1), new(2, 25, 2), new(3, 35, 3), new(4, 45, 4)];

    static readonly string[] WonEvents = ["1_minigame_one_pass", "1_minigame_two_pass", "1_minigame_three_pass"];

    /// <summary>Their ids, each followed by a comma, in the order in which they were opened and won.</summary>
    readonly Saved<string> undone = new("zoba_KeyUnDone_SmallGameManager"), done = new("zoba_KeyHasDone_SmallGameManager");

    public static SmallGameManager Instance => RunningGame.Get<SmallGameManager>();

    /// <summary>The one that is played.</summary>
    public SmallGameEntry? Current { get; set; }

    static int[] Read(string ids) => [.. ids.Split(',').Where(static id => int.TryParse(id, out _)).Select(int.Parse)];
    static SmallGameEntry? GetEntry(int id) => Entries.FirstOrDefault(entry => entry.Id == id);

    /// <summary>The next one to play, and the one that was opened last.</summary>
    public SmallGameEntry? GetFirstUndone() => Read(undone).Select(GetEntry).FirstOrDefault();
    public SmallGameEntry? GetLastUndone() => Read(undone).Select(GetEntry).LastOrDefault();

    /// <summary>Whoever comes with many levels won finds them all.</summary>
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

    bool IUnlocksGames.UnlockByLevel(int levelIndex)
    {
        UnlockByLevel();
        return Read(undone).Any(id => GetEntry(id)?.UnlockLevel == levelIndex);
    }

    /// <summary>Pays for the game that is played, once. No: it was won before, or a designer tries it.</summary>
    public bool CompleteCurrent()
    {
        if (Current is not { } game || !Read(undone).Contains(game.Id)) return false;
        undone.Value = string.Concat(Read(undone).Where(id => id != game.Id).Select(static id => $"{id},"));
        done.Value += $"{game.Id},";
        Log.InEditor($"仅在编辑器上输出，未完成：{undone.Value}，已完成：{done.Value}");
        PlayerDataManager.Instance.Grant(Goods.Of(coins: SmallGameEntry.Coins), ItemChangeReason.minigame, CoinGainSource.minigame);
        if (WonEvents.ElementAtOrDefault(game.Id) is { } name) AdjustEventTable.TrackEvent(name);
        return true;
    }

    /// <summary>Out of the game that is played; a designer comes back to the editor.</summary>
    public void ToMap() => LevelManager.Instance.SwitchScene(
        Current?.Scene ?? SceneId.level_GamePlay,
        LevelManager.Instance.sourceScene == SceneId.level_Editor ? SceneId.level_Editor : SceneId.level_Main);

    // ---- one that waits has a place on the home screen

    bool IStandsOnHome.IsOffer => true;
    HomeSign? IStandsOnHome.Sign => GetFirstUndone() == null || Managers.All<ITakesPlaceOfGames>().Any(static other => other.IsValid) ? null : new("timed/watch", null) { Calls = true };
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<SmallGamePreviewWindow>();
}
