namespace Cubegrove.Game.MiniGames;

/// <summary>Keeps the picture of a camera from growing taller than 16 : 9. On a taller stage the rest stays free above and below.</summary>
public sealed class CameraViewPort : Behaviour
{
    const float Tallest = 16 / 9f;

    protected override void OnShown()
    {
        Apply();
        RunningGame.Current.Screen.Resized += Apply;
    }

    protected override void OnHidden() => RunningGame.Current.Screen.Resized -= Apply;

    void Apply()
    {
        var stage = RunningGame.Current.Screen.Stage;
        var height = MathF.Min(1, Tallest * stage.Width / stage.Height);
        ((Camera)Node).Viewport = new(0, (1 - height) / 2, 1, height);
    }
}
