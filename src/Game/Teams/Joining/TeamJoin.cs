using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Page with teams that accept new members. The list is requested each time the page is shown.</summary>
public sealed class TeamJoin : Element
{
    readonly TeamOffers mWarpContent = new();

    public TeamJoin()
    {
        Tall = true;
        Fill(mWarpContent);
    }

    public IDraggable Scrolled => mWarpContent.Scrolled;

    protected override void OnShown()
    {
        mWarpContent.Await();
        VantrelHelper.Instance.QueryTeam(isKnown => mWarpContent.Take(isKnown ? VantrelHelper.Instance.TeamList : null));
    }
}
