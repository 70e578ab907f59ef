namespace Cubegrove.Game.App;

/// <summary>Limits the height of a camera's view to 16 : 9. On taller screens there is free space above and below it.</summary>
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
