using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

sealed class LevelFlowSamples : Samples
{
    public LevelFlowSamples()
    {
        Scene("LevelAgain", static number => Open(number, reached: 30));
        Scene("LevelWithGifts", static number =>
        {
            StartBoosters.Set([PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBall]);
            AddStreakBombs();
            GamePlay.mGameStatus.startedFromVideo = true;
            ProgressManager.Instance.levels[number - 1].difficulty = LevelDifficulty.veryHard;
            Open(number, reached: 30);
        });
        Scene("LevelWithSigns", static number =>
        {
            Open(number, reached: 30);
            RunningGame.Current.Screen.After(4.5f, static () =>
            {
                GameWindow.Instance!.ShowLast5MovesTip();
                GameWindow.Instance.ShowInGameGift(50, 82);
            });
        });
        Scene("Friend", static _ => RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"), Grid(3, [.. Movements.Select(Play)])));
        Window<GameWindow>(static _ => { });
        Window<MissionTargetWindow>(before: ShowBoard);
        Window<StartPropWindow>(before: static () =>
        {
            ShowBoard();
            StartBoosters.Set([]);
            AddStreakBombs();
        });
        Window<GamePauseWindow>(static _ => { });
        Window<QuitConfirmWindow>(static _ => { });
    }

    static void ShowBoard()
    {
        if (GamePlay.Instance == null) Gallery.Scenes["Board"](1);
    }

    /// <summary>Adds the free bombs of a winning streak. They arrive in a crate.</summary>
    static void AddStreakBombs()
    {
        var bomb = new StartBoosterRecord(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true);
        for (var i = 0; i < 3; i++) GamePlay.mGameStatus.startBoosters.Add(bomb);
    }

    /// <param name="reached">One-based number of the level that the player has reached. Decides which boosters are available.</param>
    static void Open(int number, int reached)
    {
        if (reached > 1) ProgressManager.Instance.UpdateLevelStars(reached - 2, 3);
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[number - 1];
        RunningGame.Current.Screen.Add(new LevelScene());
    }

    static readonly string[] Movements =
    [
        "idle", "idle2", "idle3", "click", "victory", "victory2", "nervous_1", "nervous_2", "fail1", "fail2",
    ];

    static Node Play(string movement)
    {
        var friend = new Actor("pip");
        friend.Figure.Play(movement, loops: true);
        return Column(friend, Label(Violet).Show(movement));
    }
}
