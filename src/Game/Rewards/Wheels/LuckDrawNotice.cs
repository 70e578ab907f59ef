using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rewards;

/// <summary>Announces the jackpot wheel on the days before the event.</summary>
public sealed class LuckDrawNoticeManager()
    : NoticeManager("LuckDrawNoticeManager", new("zvq_LuckDrawNotice_2021_3_29_to_4_1", new(2021, 3, 29), new(2021, 4, 1)))
{
    protected override int FirstLevel => 50;
}

/// <summary>Shows the dates of the event and the largest jackpot. Opened while the event isn't running.</summary>
public sealed class LuckDrawNoticeWindow() : NoticeWindow(
    "Jackpot", "JackpotDesc", Column(Wheel(), Label(Violet, "BiggestPrize", Large)), LuckDrawManager.Instance.Days, Paragraph("50LvUnlock"))
{
    protected override void OnShown() => RunningGame.Get<LuckDrawNoticeManager>().AddShowing();

    static Node Wheel()
    {
        const float side = 330;
        var jackpot = Row(Picture("ui/coin"), Golden(Huge).Show(LuckDrawManager.LargestJackpot));
        return new Node { Width = side, Height = side }.With(
            new Picture("luck/wheel-10") { Width = .866f * side },
            new Picture("luck/wheel-rim") { Width = side },
            new Picture("luck/wheel-lamps-1") { Width = side },
            Picture("luck/hub", Normal),
            new Picture("luck/jackpot") { Width = 380 }.With(jackpot).At(Bottom, over: 10));
    }
}
