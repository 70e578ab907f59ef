using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Cubes send their power to the big rocket of their colour. Once it has enough, it flies.</summary>
partial class GamePlay
{
    /// <summary>One unit, kept for the highest rocket that needs it before it flies there.</summary>
    void SendRocketPowerFrom(EColorType colour, Vector2 from, float delay)
    {
        BoardPieceInfo? rocket = null;
        foreach (var piece in pieces)
            if (piece is { type: EItemType.big_rocket, layers: > 0 } && piece.color == colour && (rocket == null || piece.y > rocket.y)) rocket = piece;
        if (rocket == null) return;
        rocket.layers--;
        var power = new FlyingItemRecord { pieceIndex = rocket.index, color = colour, from = from, to = ElementOf(rocket)?.GetSlotWorldPosition(0) ?? default, delay = delay };
        if (BigRocketPowerCollectWindow.Instance is { } layer) layer.Enqueue(power);
        else AddRocketPower(rocket.index);
    }

    public void AddRocketPower(int index)
    {
        if (pieces[index] is not { } rocket) return;
        rocket.power++;
        RefreshPieceView(index);
    }

    /// <summary>One in a step, once all power has arrived. Yes: it has started.</summary>
    bool BigRocketStep()
    {
        if (PowerFlies) return false;
        foreach (var rocket in pieces)
        {
            if (rocket is not { type: EItemType.big_rocket, layers: < 1 }) continue;
            var from = ElementOf(rocket)?.GetSlotWorldPosition(0) ?? rocket.GetLocalPosition();
            TakeOff(rocket)?.Destroy();
            mContent.Add(new BigRocketEffect(rocket.color, rocket.direction, from));
            return true;
        }
        return false;
    }
}
