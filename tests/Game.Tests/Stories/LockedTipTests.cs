using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

public sealed class LockedTipTests
{
    [Fact]
    public void The_tip_names_the_unlocking_level_and_closes_by_itself_once()
    {
        using var game = TestGame.Start();
        var tip = new SmallGameLockedTip();
        game.Screen.Add(tip);
        var gone = 0;
        tip.Show(() => gone++);
        game.Step(140);
        Assert.Contains(tip.Visible<Text>(), static text => text.Value.Replace('\u00a0', ' ') == "Finish level 3 to play.");
        Assert.Equal((true, 1f, 0), (tip.Active, tip.Alpha, gone));
        game.Step(300);
        Assert.Equal((false, 1), (tip.Active, gone));
    }
}
