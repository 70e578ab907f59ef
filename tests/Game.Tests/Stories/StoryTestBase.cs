using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

/// <summary>Base class for tests that play a story by swipes and taps, after the opening camera move.</summary>
public abstract class StoryTestBase : IDisposable
{
    protected const int Second = 60;

    protected readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    /// <param name="number">Index of the mini game, or -1 for an empty scene.</param>
    /// <param name="story">Story to play instead of the one with that index.</param>
    protected Story Begin(int number, Story? story = null)
    {
        SmallGameManager.Instance.Current = new(number, 0, 0) { Scene = SceneId.level_SmallGame };
        GameStart.BeginIn(SceneId.level_SmallGame);
        game.Step();
        if (story != null) Stories.StartStory(story);
        game.Step(2 * Second + 5);
        return Story;
    }

    protected static SmallGameRunningManager Stories => SmallGameRunningManager.Instance!;
    protected static Story Story => Stories.Story!;
    protected T[] All<T>() where T : Node => [.. Story.Children.ToArray().OfType<T>()];

    /// <summary>Swipes by a distance, with Y pointing upwards.</summary>
    /// <param name="at">
    /// Start of the swipe, as a distance along the stick from its position. If null, it starts at the stick's middle.
    /// </param>
    protected void Swipe(Stick stick, float x, float y, float? at = null)
    {
        game.Screen.Layout();
        var from = stick.OnStage;
        if (at is { } height)
        {
            var radians = stick.Turn * MathF.PI / 180;
            from += new Vector2(-MathF.Sin(radians), -MathF.Cos(radians)) * height * Stories.StageUnitsPerUnit;
        }
        game.Screen.Pointer.Down(from);
        game.Screen.Pointer.Move(from + new Vector2(x, -y));
        game.Screen.Pointer.Up(from + new Vector2(x, -y));
        game.Step();
    }

    protected void Tap(Stick stick, float? at = null) => Swipe(stick, 0, 0, at);
}
