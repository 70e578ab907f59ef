using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Big rockets get a unit of power from each removed cube of their colour, and are launched when they are fully charged. The layers of a
/// rocket are the units that haven't been sent to it yet; its power is the number of units that have arrived.
/// </summary>
partial class GamePlay
{
    /// <summary>Sends a unit of power to the highest rocket of this colour that needs one.</summary>
    void SendRocketPowerFrom(EColorType colour, Vector2 from, float delay)
    {
        BoardPieceInfo? rocket = null;
        foreach (var piece in pieces)
        {
            if (piece is not { type: EItemType.big_rocket, layers: > 0 } || piece.color != colour) continue;
            if (rocket == null || piece.y > rocket.y) rocket = piece;
        }
        if (rocket == null) return;
        rocket.layers--;
        var power = new FlyingItemRecord
        {
            pieceIndex = rocket.index,
            color = colour,
            from = from,
            to = ElementOf(rocket)?.GetSlotWorldPosition(0) ?? default,
            delay = delay,
        };
        if (BigRocketPowerCollectWindow.Instance is { } overlay) overlay.Enqueue(power);
        else AddRocketPower(rocket.index);
    }

    /// <summary>Counts a unit of power that has arrived at a rocket.</summary>
    public void AddRocketPower(int index)
    {
        if (pieces[index] is not { } rocket) return;
        rocket.power++;
        RefreshPieceView(index);
    }

    /// <summary>Launches a charged rocket. Waits until no power is in flight. Returns true if a rocket was launched.</summary>
    bool BigRocketStep()
    {
        if (PowerFlies) return false;
        foreach (var rocket in pieces)
        {
            if (rocket is not { type: EItemType.big_rocket, layers: < 1 }) continue;
            var from = ElementOf(rocket)?.GetSlotWorldPosition(0) ?? rocket.GetLocalPosition();
            DetachPiece(rocket)?.Destroy();
            mContent.Add(new BigRocketEffect(rocket.color, rocket.direction, from));
            return true;
        }
        return false;
    }
}
