using Cubegrove.Engine.Figures;
namespace Cubegrove.Engine.Tests;

public sealed class FigureTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly World world = new(.01f);
    readonly Figure figure = new("pip");

    public FigureTests()
    {
        game.Screen.Add(world);
        world.Add(figure);
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Distance of the hat from the top of the screen. It changes clearly only when the figure cheers and the hat rises.</summary>
    float HatY()
    {
        var list = new DrawList(game.Running.Assets.Letters);
        game.Screen.FillDrawList(list);
        return list.Quads[^1].TopLeft.Y;
    }

    [Fact]
    public void A_queued_animation_starts_after_the_current_one()
    {
        var calm = HatY();
        figure.Play("idle");
        figure.Queue("cheer");
        game.Step(161);                                      // idle takes 2.667 seconds
        var hatAtStart = HatY();
        game.Step(29);

        Assert.InRange(hatAtStart, calm - 10, calm + 10);
        Assert.True(HatY() < calm - 30);
    }

    [Fact]
    public void A_queued_animation_with_a_delay_counts_from_the_start_of_the_current_one()
    {
        var calm = HatY();
        figure.Play("idle", loops: true);
        figure.Queue("cheer", delay: .5f);
        game.Step(60);

        Assert.True(HatY() < calm - 30);
    }

    [Fact]
    public void A_loop_goes_on_after_the_game_has_run_for_a_week()
    {
        figure.Play("cheer", loops: true);
        game.Running.TimeScale = TimeSpan.FromDays(7).TotalSeconds * 60;
        game.Step();
        game.Running.TimeScale = 1;
        var places = new HashSet<float>();
        for (var i = 0; i < 100; i++)
        {
            game.Step();
            places.Add(HatY());
        }
        Assert.True(places.Count > 50);
    }

    [Fact]
    public void The_next_animation_begins_with_the_pose_that_a_loop_has_reached()
    {
        var calm = HatY();
        figure.Play("cheer", loops: true);
        game.Step(200);
        while (HatY() > calm - 30) game.Step();
        var high = HatY();

        figure.Play("idle");

        Assert.Equal(high, HatY(), tolerance: 1);
    }

    [Fact]
    public void An_unknown_animation_or_figure_is_ignored()
    {
        figure.Play("fly");
        world.Add(new Figure("nobody"));
        game.Step(10);

        Assert.False(figure.HasAnimation("fly"));
        Assert.Empty(game.Lines);
    }
}
