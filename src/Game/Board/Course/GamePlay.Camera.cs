using System.Numerics;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>Position, zoom and shaking of the camera.</summary>
partial class GamePlay
{
    Tween? cameraShakeTween;
    Vector2 cameraHome;

    /// <summary>Centres the camera on the board and enlarges small boards. Called for each level and when the stage is resized.</summary>
    public void FitCameraToBoard()
    {
        if (cells.Count == 0) return;
        var stage = RunningGame.Current.Screen.Stage;
        var ratio = stage.Height / stage.Width;
        int columns = mBorder.maxX - mBorder.minX + 1, rows = mBorder.maxY - mBorder.minY + 1;
        Camera.Size = (ratio < 2 ? Math.Max(columns, rows) : columns) < 9 ? 5.688889f : 6.4f;
        status.itemScale = Math.Max(columns, rows) < 9 ? 1.125f : 1;

        cameraShakeTween?.Kill();
        var centre = new Vector2((mBorder.minX + mBorder.maxX + 1) * Scale_X / 2, (mBorder.minY + mBorder.maxY + 1) * Scale_Y / 2);
        Camera.Position = cameraHome = centre with { Y = centre.Y + Lift };
    }

    /// <summary>Vertical offset of the camera in board units. It leaves room for the timer or for an advertising banner.</summary>
    static float Lift => IsTimed ? 2.58f : NativeSdkBridge.BannerAllowed ? 0 : .28f;

    /// <summary>Converts a position from board units to stage units.</summary>
    public Vector2 StagePointOf(Vector2 point) => mContent.OnStage + (point + ShakeOffset) * new Vector2(1, -1) * StageUnitsPerUnit;

    /// <summary>Offset of a shaking camera. It is random, so positions at which flights start or end must not contain it.</summary>
    Vector2 ShakeOffset => Camera.Position - cameraHome;

    /// <summary>Returns the centre of a cell in stage units, for items that fly between a window and the board.</summary>
    public Vector2 GetCellOnStage(int x, int y) => StagePointOf(CentreOf(x, y));

    /// <summary>Shakes the camera. A new shake replaces a running one.</summary>
    public void ShakeCamera()
    {
        cameraShakeTween?.Kill();
        Camera.Position = cameraHome;
        cameraShakeTween = Camera.Shake(.5f, .5f, vibrato: 100);
    }

    /// <summary>Draws the board with an offset while blasts shake it.</summary>
    protected override void DrawChildren(DrawList list)
    {
        var jolt = ShockWaves.Any ? ShockWaves.Jolt * StageUnitsPerUnit : default;
        var previous = list.Enter(Matrix3x2.CreateTranslation(jolt.X, -jolt.Y), 1);
        base.DrawChildren(list);
        list.Leave(previous);
    }
}
