using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

sealed class LuckSamples : Samples
{
    public LuckSamples()
    {
        Window<TurnTableWindow>();
        Window<TurnTableWindow>(variant: "Later", before: static () =>
        {
            for (var videos = 0; videos < 3; videos++) AdsPlayManager.Instance.CountPlayed(VideoPlacement.turn_table);
            TurnTableManager.Instance.DrawForVideo();
        });
        Window<LuckDrawWindow>(before: static () =>
        {
            LuckDrawManager.Instance.BeginNow(days: 3);
            for (var i = 0; i < 13; i++) LuckDrawManager.Instance.AddProgress();
        });
        Window<LuckDrawWindow>(
            static window => window.Winners.Show("JackpotDesc", "LuckDrawDetail_2"),
            "Winners",
            static () => LuckDrawManager.Instance.BeginNow(days: 3));
        Window<LuckDrawDetailWindow>();
        Window<LuckDrawNoticeWindow>();
        Window<LuckTreasureBoxWindow>(before: static () => DrawLuck(.8, .35));
        Window<LuckTreasureBoxWindow>(before: static () => DrawLuck(.59), variant: "full");
    }

    /// <summary>Draws a prize for each random value. The values .8, .35 and .59 give 500, 200 and 1000 lucky points.</summary>
    static void DrawLuck(params double[] randomValues)
    {
        Dice.Game.Load(randomValues);
        foreach (var _ in randomValues) LuckTreasureBoxManager.Instance.DrawForVideo();
    }
}
