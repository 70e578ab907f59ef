using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Lists what the player would lose with the level, besides a life. Nobody loses a life while lives are unlimited.</summary>
public sealed class LossWarnings
{
    readonly Stake[] all = [.. Managers.All<IStakeSource>().SelectMany(static manager => manager.GetStakes())];

    /// <summary>Crowns for levels won in a row, and progress in events.</summary>
    public IEnumerable<Stake> Progress => all.Where(static stake => stake.Kind != StakeKind.prize);
    IEnumerable<Stake> Prizes => all.Where(static stake => stake.Kind == StakeKind.prize);

    /// <summary>Returns those of a window's two pages that have something to warn about.</summary>
    public Queue<Node> Choose(Node progress, Node prizes)
    {
        var pages = new Queue<Node>();
        if (Progress.Any()) pages.Enqueue(progress);
        if (Prizes.Any()) pages.Enqueue(prizes);
        return pages;
    }

    /// <summary>Key of the text that warns about crowns and progress. Prizes have a separate text in the windows.</summary>
    public string TextKey => (Has(StakeKind.crown), Has(StakeKind.achievement), CostsLife) switch
    {
        (true, true, true) => "loseCrownAchievement",
        (true, false, true) => "loseCrown",
        (false, true, true) => "loseAchievement",
        (false, false, true) => "YouWillLoseOneLife",
        (true, true, false) => "loseOnlyCrownAchievement",
        (true, false, false) => "loseOnlyCrown",
        (false, true, false) => "loseOnlyAchievement",
        (false, false, false) => "loseNoLife",
    };

    public static bool CostsLife => !PlayerDataManager.Instance.HasInfiniteLife;

    public void Show(Flow progress, Flow prizes)
    {
        Fill(progress, all.Where(static stake => stake.Kind == StakeKind.achievement));
        Fill(prizes, Prizes);

        static void Fill(Flow row, IEnumerable<Stake> stakes)
        {
            row.Clear();
            row.Active = stakes.Any();
            row.Add([.. stakes.Select(static stake => Item(stake.Picture, stake.Count, Large))]);
        }
    }

    bool Has(StakeKind kind) => all.Any(stake => stake.Kind == kind);
}
