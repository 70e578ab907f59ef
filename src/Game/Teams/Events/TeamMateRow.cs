using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>A member in the list of an event, or a line above the next ones.</summary>
public sealed record TeamMateLine(TeamMate? Mate, string Heading = "");

public sealed class TeamMateRow : Element
{
    readonly RankingElement row = new();
    readonly Text mTextHeading = Label(Violet);
    readonly Picture mHeading;

    public TeamMateRow() => Fill(row, mHeading = Toast(mTextHeading));

    /// <param name="onPrize">It was tapped, which is handed over.</param>
    public void Show(TeamMateLine line, TeamEventManager owner, Action<Node, PlacePrize> onPrize)
    {
        (row.Seen, mHeading.Active) = (line.Mate != null, line.Mate == null);
        if (line.Mate is { } mate) row.Show(mate, owner.TokenPicture, mate.Status == TeamEventStatus.normal ? owner.GetPlacePrize(mate.Place) : null, onPrize);
        else mTextHeading.Say(line.Heading);
    }
}
