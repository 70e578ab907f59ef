using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Halloween trail. After claiming a prize the player can watch a video for extra coins.</summary>
public sealed class MotherDayPushLvWindow() : TrailWindow(
    "HallowPushLvTitle", "HallowPushLvDesc", "trail/pumpkins", MotherDayPushLvManager.Instance, stones: 26, turns: 4,
    new(VideoPlacement.mother_day_push_level, "leveldouble"))
{
    const int Coins = 20;

    protected override string PlayTextKey => "MotherDayPushLvPlay";

    /// <summary>It takes two won levels from one stone to the next.</summary>
    protected override int StoneOfPlayer(int levelsWon) => Math.Clamp((levelsWon - 1) / 2, 0, 25);
    protected override int StoneOfPrize(int step) => StoneOfPlayer(MotherDayPushLvManager.Instance.Steps[step].Levels);
    protected override string NumberOn(int stone) => $"{2 * stone + 1}";

    protected override IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed)
    {
        PlayerDataManager.Instance.Grant(Goods.Of(coins: Coins), ItemChangeReason.ad, CoinGainSource.ad);
        return ItemsOf(claimed + Goods.Of(coins: Coins));
    }
}

/// <summary>Easter trail with three large prizes.</summary>
public sealed class EasterPushLvWindow() : TrailWindow(
    "EasterPushLvTitle", "EasterPushLvDesc", "trail/easter", EasterPushLvManager.Instance, stones: 13, turns: 3)
{
    const int StonesPerPrize = 4;

    static EasterPushLvManager Trail => EasterPushLvManager.Instance;

    protected override int StoneOfPrize(int step) => (step + 1) * StonesPerPrize;
    protected override int? LevelOf(int step) => Trail.LevelOf(step);

    /// <summary>There are always four stones from one prize to the next, however many levels lie between them.</summary>
    protected override int StoneOfPlayer(int levelsWon)
    {
        var from = 0;
        foreach (var (step, (to, _)) in Trail.Steps.Index())
        {
            if (levelsWon < to) return step * StonesPerPrize + Math.Max(0, levelsWon - from) * StonesPerPrize / (to - from);
            from = to;
        }
        return Trail.Steps.Count * StonesPerPrize;
    }
}
