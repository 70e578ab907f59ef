namespace Cubegrove.Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly Scroll list = new() { Wide = true, Tall = true };

    public ScrollTests()
    {
        game.Screen.Add(list.Add(new Node { Width = 100, Height = 20_000 }));
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Pulls it upwards, 30 units in each step, and lets go.</summary>
    void Flick(int stepsInFrame = 1, int stepsOfRest = 0)
    {
        var pointer = game.Screen.Pointer;
        pointer.Down(new(300, 1200));
        for (var moved = 0; moved < 360; moved += 30 * stepsInFrame)
        {
            pointer.Move(pointer.Position - new System.Numerics.Vector2(0, 30 * stepsInFrame));
            game.Step(stepsInFrame);
        }
        game.Step(stepsOfRest);
        pointer.Up(pointer.Position);
        game.Step();
    }

    float Glided(int steps)
    {
        var before = list.Offset;
        game.Step(steps);
        return list.Offset - before;
    }

    /// <summary>Slow screens tell of the finger in lumps, and no hand lets go while it is fastest.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    public void It_glides_on_when_it_is_let_go(int stepsInFrame, int stepsOfRest)
    {
        Flick(stepsInFrame, stepsOfRest);
        Assert.InRange(Glided(steps: 120), 250, 500);
    }

    [Fact]
    public void A_finger_that_has_come_to_rest_leaves_it_there()
    {
        Flick(stepsOfRest: 8);
        Assert.Equal(0, Glided(steps: 120));
    }

    [Fact]
    public void A_finger_that_stops_it_taps_nothing()
    {
        var taps = 0;
        var button = new Button("ui/blank") { Width = 100, Height = 20_000 };
        button.Clicked += () => taps++;
        list.Add(button);
        Flick();
        game.Step(10);

        game.Tap(new System.Numerics.Vector2(50, 600));
        Assert.Equal((0, 0), (taps, Glided(steps: 10)));
        game.Tap(new System.Numerics.Vector2(50, 600));
        Assert.Equal(1, taps);
    }
}
