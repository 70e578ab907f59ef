namespace Cubegrove.Game.Rankings;

public readonly record struct Ranked(int Place, string Name, int Score, int Friend);

/// <summary>All players by score. The player's own row stays below the list, wherever the list is.</summary>
public sealed partial class RankingWindow : WindowBase
{
    public void Show(IReadOnlyList<Ranked> players, int own)
    {
        mList.Show(players.Count, (row, i) =>
        {
            row.Show(players[i], i == own);
            row.PrizeTapped = ShowPrizes;
        });
        mSelfElement.Show(players[own], own: true);
    }

    void ShowPrizes(RankElement row, int place) => mBubble.Show(row.Prize,
        Text().Say("PrizesForPlace", place),
        Row(Item("ui/coin", "500"), Item("board/bomb", "2"), Item("board/rocket-h", "2")).Gap(Large));
}

/// <summary>One player of a ranking: a medal for the first three, a chest for the first ten.</summary>
public sealed partial class RankElement : Element
{
    public Action<RankElement, int> PrizeTapped = (_, _) => { };
    public Node Prize => mButtonPrize;
    int place;

    public void Show(Ranked player, bool own = false)
    {
        place = player.Place;
        mBG.Image = own ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Image = place <= 3 ? $"ui/medal-{place}" : "ui/place";
        (mButtonPrize.Active, mButtonPrize.Image) = (place <= 10, place switch { 1 => "ui/chest-gold", <= 3 => "ui/chest-silver", _ => "ui/chest-wood" });
        mTextPlace.Show(place);
        mTextName.Show(player.Name);
        mTextScore.Show(player.Score);
        mPortrait.Show(player.Friend, own);
    }

    protected override void OnCreated() => mButtonPrize.Clicked += () => PrizeTapped(this, place);
}
