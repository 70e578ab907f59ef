using System.Numerics;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>How much of the board is seen, and where.</summary>
partial class GamePlay
{
    Tween? cameraShakeTween;
    Vector2 cameraHome;

    /// <summary>Small boards come nearer on tall screens. Also when the stage changes.</summary>
    public void FitCameraToBoard()
    {
        if (cells.Count == 0) return;
        var stage = RunningGame.Current.Screen.Stage;
        var ratio = stage.Height / stage.Width;
        int columns = mBorder.maxX - mBorder.minX + 1, rows = mBorder.maxY - mBorder.minY + 1;
        Camera.Size = (ratio < 2 ? Math.Max(columns, rows) : columns) < 9 ? 5.688889f : 6.4f;
        status.itemScale = Math.Max(columns, rows) < 9 ? 1.125f : 1;

        cameraShakeTween?.Kill();
        Camera.Position = cameraHome = new((mBorder.minX + mBorder.maxX + 1) * Scale_X / 2, (mBorder.minY + mBorder.maxY + 1) * Scale_Y / 2 + Lift);
    }

    /// <summary>A banner needs the room below.</summary>
    static float Lift => IsTimed ? 2.58f : NativeSdkBridge.BannerAllowed ? 0 : .28f;

    /// <summary>A point of the board, as it is seen on the stage.</summary>
    public Vector2 StagePointOf(Vector2 point) => mContent.OnStage + (point + Shaken) * new Vector2(1, -1) * UnitsPerStep;

    /// <summary>How far a shake has moved the camera. That is chance, and the way of what flies from the board must not depend on it.</summary>
    Vector2 Shaken => Camera.Position - cameraHome;

    /// <summary>The middle of a cell on the stage: for what flies there out of a window.</summary>
    public Vector2 GetCellOnStage(int x, int y) => StagePointOf(CentreOf(x, y));

    /// <summary>One shake at a time; the next one takes its place.</summary>
    public void ShakeCamera()
    {
        cameraShakeTween?.Kill();
        Camera.Position = cameraHome;
        cameraShakeTween = Camera.Shake(.5f, .5f, vibrato: 100);
    }

    /// <summary>Jolted by a blast.</summary>
    protected override void DrawChildren(DrawList list)
    {
        var jolt = Tremors.Any ? Tremors.Jolt * UnitsPerStep : default;
        var outside = list.Enter(Matrix3x2.CreateTranslation(jolt.X, -jolt.Y), 1);
        base.DrawChildren(list);
        list.Leave(outside);
    }
}
