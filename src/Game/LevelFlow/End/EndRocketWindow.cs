using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Celebration after a won level: each remaining move becomes a rocket on the board, then all special pieces explode. The window
/// closes when the board is at rest.
/// </summary>
public sealed partial class EndRocketWindow : WindowBase
{
    const float BetweenRockets = .2f, BetweenSpecials = .35f, FadeSeconds = .25f;

    readonly List<BoardPieceInfo> chosenCubes = [];
    readonly List<EndRocketPiece> flyingPieces = [];

    static GamePlay Board => GamePlay.Instance!;
    static GameStatus Status => GamePlay.mGameStatus;

    protected override void OnCreated() => mButtonSkip.OnTap(OnSkip);

    protected override void PopIn() { }

    protected override void OnShown()
    {
        (mButtonSkip.Active, mTextSkip.Active) = (false, false);
        mTextSkip.Position.Y = DisplayEdges.AboveBoosters;
        Run(Celebrate());
    }

    IEnumerator<Wait> Celebrate()
    {
        var left = Status.movesLeftAtWin = Status.MovesLeft;
        mImageBG.Alpha = 0;
        mImageBG.FadeTo(.6f, FadeSeconds);
        Cheer();
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlaySound("game_win");
        Managers.Notify<IBoardListener>(manager => manager.OnMovesLeft(left));
        yield return Wait.Seconds(1);

        (mButtonSkip.Active, mTextSkip.Active, mTextSkip.Scale) = (true, true, Vector2.One);
        mTextSkip.ScaleTo(1.2f, .5f).Swing();
        yield return Wait.Seconds(1 - FadeSeconds);
        mCheer.FadeTo(0, FadeSeconds);
        mImageBG.FadeTo(0, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);

        mOverlay.Clear();
        mCheer.Active = false;
        if (Status.MovesLeft > 0)
        {
            ChooseCubes(Status.MovesLeft);
            yield return Wait.For(LaunchRockets());
            yield return Wait.For(FireSpecials(inOrder: true));
        }
        else
        {
            yield return WaitForBoard();
            yield return Wait.For(FireSpecials(inOrder: false));
        }
        yield return WaitForBoard();
        Active = false;
    }

    void Cheer()
    {
        (mCheer.Active, mCheer.Alpha, mCheer.Scale) = (true, 1, default);
        mCheer.ScaleTo(1, .4f).Ease(Ease.OutBack);
        mRays.TurnBy(360, 10).Ease(Ease.Linear).Loop();
        mFriend.Figure.Play("victory2", loops: true);
        mOverlay.Add(new Effect("win-burst"));
        Run(LightFireworks());
    }

    IEnumerator<Wait> LightFireworks()
    {
        for (var i = 0; i < 7; i++)
        {
            yield return Wait.Seconds(.22f);
            var room = mOverlay.Box.Size * .4f;
            var position = new Vector2(Dice.Looks.Between(-room.X, room.X), Dice.Looks.Between(-room.Y, room.Y));
            mOverlay.Add(new Effect("star-burst") { Position = position });
        }
    }

    /// <summary>Chooses random cubes, or all cubes if there are fewer.</summary>
    void ChooseCubes(int count)
    {
        var cubes = Board.FindPiecesOfType(EItemType.cube, includeMoving: false, includeCovered: false, includeChained: false);
        chosenCubes.Clear();
        for (; count > 0 && cubes.Count > 0; count--)
        {
            var index = Dice.Game.Below(cubes.Count);
            chosenCubes.Add(cubes[index]);
            cubes.RemoveAt(index);
        }
    }

    /// <summary>Sends a star to each chosen cube. The counter of moves decreases with each star.</summary>
    IEnumerator<Wait> LaunchRockets()
    {
        foreach (var cube in chosenCubes)
        {
            var piece = new EndRocketPiece(this, cube);
            mOverlay.Add(piece);
            if (GameWindow.Instance is { } display) piece.Position = piece.PositionAt(display.GetMovesScreenPosition());
            piece.Launch(piece.PositionAt(Board.GetCellOnStage(cube.x, cube.y)));
            flyingPieces.Add(piece);
            AudioManager.Instance.PlaySound("sound_MoveNumToMissile");
            Status.movesLimit--;
            yield return Wait.Seconds(BetweenRockets);
        }
        yield return Wait.Seconds(1.5f);
    }

    public void OnPieceArrived(EndRocketPiece piece, BoardPieceInfo cube)
    {
        flyingPieces.Remove(piece);
        Board.DamageChainsAt(cube.x, cube.y, EItemType.rocket, EColorType.none, activatable: true, countGoals: false);
        AudioManager.Instance.PlaySound("sound_jichuxiaochu");
    }

    /// <summary>Fires the special pieces one after the other.</summary>
    /// <param name="inOrder">True to sort the pieces by position. Otherwise the rockets fire first, then bombs, then colour balls.</param>
    IEnumerator<Wait> FireSpecials(bool inOrder)
    {
        var specials = FindSpecials();
        if (inOrder) ColorBallBlastEffect.SortPiecesByDirection(specials, Status.gravity);
        List<int> indexes = [.. specials.Select(static piece => piece.index)];
        while (Board.TriggerFirstPiece(indexes)) yield return Wait.Seconds(BetweenSpecials);
    }

    static List<BoardPieceInfo> FindSpecials() =>
    [
        .. ((EItemType[])[EItemType.rocket, EItemType.bomb, EItemType.colorBall])
            .SelectMany(static type => Board.FindPiecesOfType(type, includeMoving: true, includeCovered: false, includeChained: false)),
    ];

    static Wait WaitForBoard() => Wait.Until(static () => Status is { settleHoldCount: 0, busyCount: 0 } && Board.IsBoardSettled());

    /// <summary>Skips the rest of the celebration, and adds the points that it would have brought.</summary>
    void OnSkip()
    {
        StopTasks();
        Status.score += GetRemainingScore(flyingPieces.Count);
        Status.movesLimit = Status.movesUsed;
        Active = false;
    }

    /// <summary>Returns the points for all special pieces on the board, and for a rocket for each remaining move.</summary>
    /// <param name="flying">Number of rockets that are on their way to the board.</param>
    public static int GetRemainingScore(int flying = 0)
    {
        var rocketScore = GameUtils.NewItemData(EItemType.rocket).score;
        return FindSpecials().Sum(static piece => piece.score) + rocketScore * (Status.MovesLeft + flying);
    }

    protected override void OnHidden()
    {
        mTextSkip.KillTweens();
        mRays.KillTweens();
        mOverlay.Clear();
        flyingPieces.Clear();
    }
}
