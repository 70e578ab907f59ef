namespace Cubegrove.Game.App;

/// <summary>Limits the view of a camera to 16 : 9 in height. On taller stages the areas above and below remain free.</summary>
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
