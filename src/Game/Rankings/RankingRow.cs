namespace Cubegrove.Game.Rankings;

/// <summary>Base of the rows of the ranking page: a medal for the first three, a place for the others, and a way to a team.</summary>
public abstract class RankingRow : Element
{
    readonly Medal mMedal = new();
    Picture mBG = null!;
    Node pointedAt = null!;
    string teamId = "";

    protected void FillPlate(params ReadOnlySpan<Node> parts) => Fill(mBG = Plate(Cream, [mMedal, .. parts]));

    protected override void OnCreated()
    {
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ =>
        {
            if (teamId != "") Nearest<MainGroup_Ranking>()?.ShowViewTeamPopup(pointedAt, teamId);
        };
    }

    protected void ShowPlace(int place, string text, bool isMine)
    {
        mBG.Image = isMine ? "ui/plate-gold" : "ui/plate-cream";
        mMedal.Show(place, text);
    }

    /// <summary>A tap on the row offers to show that team.</summary>
    protected void Lead(Node from, string teamId) => (pointedAt, this.teamId) = (from, teamId);
}
