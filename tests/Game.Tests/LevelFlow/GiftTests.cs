using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class GiftTests : FlowTests
{
    int Specials => ((EItemType[])[EItemType.rocket, EItemType.bomb, EItemType.colorBall]).Sum(type => game.Board.CountPiecesOfType(type, includeMoving: true));

    [Fact]
    public void A_gift_jumps_to_its_button_and_a_video_opens_it()
    {
        Play(index: 20, "r r g y\ny g b r");
        var display = Open<GameWindow>();
        display.ShowInGameGift(46, 78);
        Wait(2);
        Assert.True(display.ShowsGift);

        game.Tap(new System.Numerics.Vector2(60, 1220));
        Assert.Equal(0, Specials);
        WatchVideo();
        Wait(2);
        Assert.Equal((1, true, false), (Specials, game.Status.videoGiftPlayed, display.ShowsGift));
    }
}

public sealed class RocketPowerTests : FlowTests
{
    [Fact]
    public void Sparks_that_start_together_land_one_after_the_other()
    {
        var sky = new Space(1);
        game.Screen.Add(sky);
        var landed = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            var spark = new RocketPowerCollectElement(unit => landed.Add(unit.pieceIndex));
            sky.Add(spark);
            spark.FlyTo(new() { pieceIndex = i }, new(0, 450), order: i);
        }
        Wait(.69f);                                          // 300 down and 750 up, at 1500 a second
        Assert.Empty(landed);
        Wait(.05f);
        Assert.Equal([0], landed);
        Wait(.2f);
        Assert.Equal([0, 1, 2], landed);
    }
}
