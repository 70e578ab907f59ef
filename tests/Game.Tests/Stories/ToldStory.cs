using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

/// <summary>A story that a test plays with its finger, once the camera has looked round.</summary>
public abstract class ToldStory : IDisposable
{
    protected const int Second = 60;

    protected readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    /// <param name="number">That of its small game; none brings an empty scene.</param>
    protected Story Begin(int number, Story? other = null)
    {
        SmallGameManager.Instance.Current = new(number, 0, 0) { Scene = SceneId.level_SmallGame };
        GameStart.BeginIn(SceneId.level_SmallGame);
        game.Step();
        if (other != null) Stories.Tell(other);
        game.Step(2 * Second + 5);
        return Story;
    }

    protected static SmallGameRunningManager Stories => SmallGameRunningManager.Instance!;
    protected static Story Story => Stories.Story!;
    protected T[] All<T>() where T : Node => [.. Story.Children.ToArray().OfType<T>()];

    /// <summary>From a point of the stick, its middle or one upwards from its position; y grows upwards.</summary>
    protected void Swipe(Stick stick, float x, float y, float? at = null)
    {
        game.Screen.Layout();
        var from = at is { } up ? stick.OnStage + new Vector2(-MathF.Sin(stick.Turn * MathF.PI / 180), -MathF.Cos(stick.Turn * MathF.PI / 180)) * up * Stories.UnitsPerStep : stick.OnStage;
        game.Screen.Pointer.Down(from);
        game.Screen.Pointer.Move(from + new Vector2(x, -y));
        game.Screen.Pointer.Up(from + new Vector2(x, -y));
        game.Step();
    }

    protected void Tap(Stick stick, float? at = null) => Swipe(stick, 0, 0, at);

    /// <summary>Until it is so, for a minute at most.</summary>
    protected void StepUntil(Func<bool> isSo)
    {
        for (var steps = 0; !isSo(); steps++)
        {
            Assert.True(steps < 60 * Second, "It never comes to that.");
            game.Step();
        }
    }
}
