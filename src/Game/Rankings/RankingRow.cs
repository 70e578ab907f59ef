namespace Cubegrove.Game.Rankings;

/// <summary>Base of the rows on the ranking page. Shows a medal for the first three places and the rank for all others.</summary>
public abstract class RankingRow : Element
{
    readonly Medal mMedal = new();
    Picture mBG = null!;
    Node popUpAnchor = null!;
    string teamId = "";

    protected void FillPlate(params ReadOnlySpan<Node> parts) => Fill(mBG = Plate(Cream, [mMedal, .. parts]));

    protected override void OnCreated()
    {
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ =>
        {
            if (teamId != "") Nearest<MainGroup_Ranking>()?.ShowViewTeamPopup(popUpAnchor, teamId);
        };
    }

    protected void ShowPlace(int place, string text, bool isMine)
    {
        mBG.Image = isMine ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(place, text);
    }

    /// <summary>Sets the team to which a tap on the row leads, and the node at which the button for it appears.</summary>
    protected void SetTeam(Node anchor, string teamId) => (popUpAnchor, this.teamId) = (anchor, teamId);
}
