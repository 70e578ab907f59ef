namespace Cubegrove.Game.Board;

/// <summary>Removes pieces that have no hits left. Some kinds leave another piece behind or start an effect.</summary>
partial class GamePlay
{
    void DestroyPiece(BoardPieceInfo piece)
    {
        FreeCells(piece);
        if (piece.type == EItemType.ball && IsGoalTypeComplete(piece.type) && !IsGoalItem(piece.type, EColorType.none))
            PlayBallDestroyEffect(piece.GetLocalPosition());
        if (piece.hitMode == PieceHitMode.destroy) CollectGoalItem(piece);
        if (piece.scoreMode == PieceHitMode.destroy) status.score += piece.score;
        HandleDestruction(piece);
        var element = DetachPiece(piece);
        if (piece.destroyObjectOnRemove) element?.Destroy(); else element?.Refresh();
    }

    void HandleDestruction(BoardPieceInfo piece)
    {
        var (x, y, place) = (piece.x, piece.y, piece.GetLocalPosition());
        switch (piece.type)
        {
            case EItemType.cube:
                PopBubbleAt(x, y);
                SendRocketPowerFrom(piece.color, place, delay: -1);
                ReportCleared(piece);
                break;
            case EItemType.propBox:
                var special = EItemType.rocket + Dice.Game.Below(3);
                SpawnPieceAt(special, special == EItemType.colorBall ? PickColour() : EColorType.none, x, y, activatable: true);
                break;
            case EItemType.rocketBox: StartActivation(new RocketBoxLauncher(), x, y).Launch(x, y); break;
            case EItemType.bubbleContainer:
                for (var i = 0; i < 5; i++) BubbleCannonWindow.Instance?.SpawnBubbleScattered(place);
                break;
            case EItemType.ball_basket:
                ElementOf(piece)?.PlayHit();
                for (var i = 0; i < 2; i++) BallLauncherWindow.Instance?.LaunchBall(place, new(x, y));
                break;
            case EItemType.bubbleBox_2_2: SprayBubblesAround(x, y, place); break;
            case EItemType.grass_generator: LaunchGrassMissiles(x, y, place); break;
            case EItemType.virus: status.virusDestroyedThisMove = true; break;
            case EItemType.cementWall when !piece.exploded: ExplodeWallGroup(piece.index, x, y); break;
        }
    }

    /// <summary>Reports a removed cube, and the bell that it may carry, to the managers that collect them.</summary>
    static void ReportCleared(BoardPieceInfo cube)
    {
        if (cube.hasBell) Managers.Notify<IBellCollector>(manager => manager.OnBell(cube.x, cube.y));
        Managers.Notify<IBoardListener>(manager => manager.OnCleared(cube.type, cube.color, cube.x, cube.y));
    }
}
