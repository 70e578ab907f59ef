using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.MiniGames;

partial class SmallGamePreviewWindow
{
    readonly Showcase mPicList = Showcase(Orange, "timed/watch");
    readonly Actor mDog = new("pip", width: 170, height: 170) { Active = false };
    /// <summary>Goals of the game's level.</summary>
    readonly GoalRow mPiece = new();
    readonly TextButton mButtonPlay = Button(Green, "FlowerGo", size: Large);

    public SmallGamePreviewWindow() : base("SmallGameName") => Fill(
        mPicList.With(mDog.At(BottomLeft, over: 0), mPiece.At(BottomRight, over: -14)),
        Paragraph("SmallGameDesc", Large),
        Plate(Violet, Label(Violet, "Prize", Large).Wide(), Picture("ui/coin"), Golden(Huge).Show(SmallGameEntry.Coins)),
        Buttons(mButtonPlay));
}

/// <summary>Opened from the home screen: shows the next small game, with a button to play it.</summary>
public sealed partial class SmallGamePreviewWindow : WindowBase
{
    protected override void OnCreated() => mButtonPlay.OnTap(OnPlay);

    /// <summary>Animates the mascot and the goals into the picture.</summary>
    protected override void OnShown()
    {
        After(.3f, () =>
        {
            (mDog.Active, mDog.Position.X) = (true, -400);
            mDog.MoveXTo(0, .2f).Ease(Ease.OutSine);
        });
        var game = SmallGameManager.Instance.GetFirstUndone();
        if (game != null && TimeLimitedLevelManager.Instance.GetLevel(game.Level) is { } level) mPiece.Show(LevelGoals.Read(level));
        mPiece.Scale = default;
        mPiece.ScaleTo(1, .2f).Delay(.5f).Ease(Ease.OutSine);
    }

    protected override void OnHidden() => mDog.Active = false;

    void OnPlay()
    {
        var games = SmallGameManager.Instance;
        if (games.GetFirstUndone() is not { } game) return;
        (games.Current, GamePlay.mLevelInfo) = (game, TimeLimitedLevelManager.Instance.GetLevel(game.Level));
        IsBlocked = true;                                    // stays open until the loading screen covers it
        LevelManager.Instance.SwitchScene(SceneId.level_Main, game.Scene);
    }
}
