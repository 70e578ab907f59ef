namespace Cubegrove.Game.Teams;

/// <summary>Shown until the player has reached the level from which teams are available.</summary>
public sealed class Team_Locking : Element
{
    readonly Text
        mTextTitle = Label(Violet, size: Huge).Localise("TeamOpenLevelDesc", TeamDataManager.TeamOpenLevel),
        mTextDesc = Heading("TeamOpenBenifitDesc");

    public Team_Locking()
    {
        mTextTitle.Lines = 2;
        Fill(new Picture("ui/panel") { Wide = true }.With(
            new Picture("ui/ribbon-red") { Width = 520 }.With(mTextTitle).At(Top, over: 50),
            Column(
                new Node { Height = 46 },
                new Picture("team/invitation") { Width = 500 }.With(new Picture("ui/lock") { Width = 110 }),
                mTextDesc,
                new TeamBenefits()).Wide()));
    }
}

/// <summary>Shown while there is no connection to the servers.</summary>
public sealed class Team_NoNet : Element
{
    readonly Text mText_NoNet = Heading("TeamNoInternetDesc1"), mTextCheckNet = Paragraph("TeamNoInternetDesc2");

    public Team_NoNet() => Fill(new Picture("ui/panel") { Width = 560 }.With(Column(
        new Picture("ui/globe") { Width = 130, Alpha = .6f },
        mText_NoNet,
        mTextCheckNet).Wide()));
}
