using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Teams that take new members. The servers are asked anew whenever the page is shown.</summary>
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
