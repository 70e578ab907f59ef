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

    /// <summary>Pulls it upwards, 30 units in each step, and says how far it glides then.</summary>
    float Flick(int stepsInFrame, int stepsOfRest)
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
        var letGo = list.Offset;
        game.Step(120);
        return list.Offset - letGo;
    }

    /// <summary>Slow screens tell of the finger in lumps, and no hand lets go while it is fastest.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    public void It_glides_on_when_it_is_let_go(int stepsInFrame, int stepsOfRest) => Assert.InRange(Flick(stepsInFrame, stepsOfRest), 250, 500);

    [Fact]
    public void A_finger_that_has_come_to_rest_leaves_it_there() => Assert.Equal(0, Flick(1, stepsOfRest: 8));
}
