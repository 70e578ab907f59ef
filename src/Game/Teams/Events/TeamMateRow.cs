using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Content of a row in the list of members: a member or, if that is null, a heading.</summary>
public sealed record TeamMateLine(TeamMate? Mate, string Heading = "");

/// <summary>Row in the list of members in a team event.</summary>
public sealed class TeamMateRow : Element
{
    readonly RankingElement row = new();
    readonly Text mTextHeading = Label(Violet);
    readonly Picture mHeading;

    public TeamMateRow() => Fill(row, mHeading = Toast(mTextHeading));

    /// <param name="onPrize">Called with the tapped node and its prize.</param>
    public void Show(TeamMateLine line, TeamEventManager owner, Action<Node, PlacePrize> onPrize)
    {
        (row.IsVisible, mHeading.Active) = (line.Mate != null, line.Mate == null);
        if (line.Mate is not { } mate)
        {
            mTextHeading.Localise(line.Heading);
            return;
        }
        var prize = mate.Status == TeamEventStatus.normal ? owner.GetPlacePrize(mate.Place) : null;
        row.Show(mate, owner.TokenPicture, prize, onPrize);
    }
}
