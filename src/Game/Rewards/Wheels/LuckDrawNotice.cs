using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rewards;

/// <summary>Whether players are told that the wheel with the jackpot is coming.</summary>
public sealed class LuckDrawNoticeManager() : NoticeManager("LuckDrawNoticeManager", new("zvq_LuckDrawNotice_2021_3_29_to_4_1", new(2021, 3, 29), new(2021, 4, 1)))
{
    protected override int FirstLevel => 50;
}

/// <summary>What can be won on it, and when, for who comes while it stands still.</summary>
public sealed class LuckDrawNoticeWindow() : NoticeWindow("Jackpot", "JackpotDesc", Column(Wheel(), Label(Violet, "BiggestPrize", Large)), LuckDrawManager.Instance.Days, Paragraph("50LvUnlock"))
{
    protected override void OnShown() => RunningGame.Get<LuckDrawNoticeManager>().CountShowing();

    static Node Wheel()
    {
        const float side = 330;
        return new Node { Width = side, Height = side }.With(
            new Picture("luck/wheel-10") { Width = .866f * side }, new Picture("luck/wheel-rim") { Width = side }, new Picture("luck/wheel-lamps-1") { Width = side }, Picture("luck/hub", Normal),
            new Picture("luck/jackpot") { Width = 380 }.With(Row(Picture("ui/coin"), Golden(Huge).Show(LuckDrawManager.LargestJackpot))).At(Bottom, over: 10));
    }
}
