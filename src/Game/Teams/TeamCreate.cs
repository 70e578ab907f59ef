namespace Cubegrove.Game.Teams;

/// <summary>Where the player founds a team.</summary>
public sealed class TeamCreate : Element
{
    readonly Tabs pages = Tabs("Join", "Search", "Create");
    readonly TeamIcon mTeamIcon = new(Huge);
    readonly TextButton mButtonBrowse = Button(Blue, "Browse");
    readonly InputField mInputField_Name = Input("PleaseEnterTeamName", limit: 11).ForNames(), mInputField_Desc = Input("Description", limit: 30).ForTexts();
    readonly Stepper mTextType = new("TeamType"), mTextLevel = new("RequiredLevel");
    readonly CoinButton mButtonCreate = CoinButton("Create");

    public TeamCreate()
    {
        Tall = true;
        Fill(Column(
            pages,
            new Picture("ui/panel") { Wide = true }.With(Column(
                new Picture("ui/rays") { Width = 190 }.With(mTeamIcon), mButtonBrowse,
                mInputField_Name, mInputField_Desc,
                Grid(2, mTextType, mTextLevel),
                Buttons(mButtonCreate)).Wide())).Wide().In(Top));
        pages.Selected = 2;
        mTextType.Value.Say("TeamOpen");
        mTextLevel.Value.Show(50);
        mButtonCreate.Price.Show(50);
        mTeamIcon.Show(21);
    }

    protected override void OnCreated() => mTeamIcon.Attach(new Floating());
}
