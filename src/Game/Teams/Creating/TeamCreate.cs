using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Form in which the player creates a team.</summary>
public sealed class TeamCreate : Element
{
    readonly TeamIcon mTeamIcon = new(Huge);
    readonly TextButton mButtonBrowse = Button(Blue, "Browse");
    readonly InputField mInputField_Name = Input("TeamName", UserNameManager.LongestName).ForNames();
    readonly TeamTerms terms = new();
    readonly CoinButton mButtonCreate = CoinButton("Create");

    public TeamCreate() => Fill(new Picture("ui/panel") { Wide = true }.With(Column(
        Text("TeamLogo"), new Picture("ui/rays") { Width = 190 }.With(mTeamIcon), mButtonBrowse,
        mInputField_Name, terms,
        Buttons(mButtonCreate)).Wide()));

    protected override void OnCreated()
    {
        mTeamIcon.Attach(new Floating());
        mButtonCreate.Price.Show(VantrelHelper.TeamPrice);
        mButtonCreate.OnTap(OnCreate);
        mButtonBrowse.OnTap(() => PanelHelper.ShowPanel<TeamIconSelectWindow>(window => window.SetOnClosed(ShowIcon)));
    }

    protected override void OnShown() => ShowIcon();

    void ShowIcon() => mTeamIcon.Show(TeamIconManager.Instance.SelectedIconId);

    /// <summary>Checks the form and creates the team. The coins are taken only when the server has created it.</summary>
    void OnCreate()
    {
        var name = mInputField_Name.Value.Trim();
        if (UserNameManager.FindNameError(name, ifEmpty: "NameCanNotBeEmpty") is { } fault) SimpleInfoTipWindow.Tell(fault);
        else if (!terms.Check()) return;
        else if (PlayerDataManager.Instance.inventory.gold < VantrelHelper.TeamPrice) MainGroupWindow.Instance?.ShowShopTab();
        else
        {
            var icon = $"{TeamIconManager.Instance.SelectedIconId}";
            MainGroup_Loading.Await(answer =>
                VantrelHelper.Instance.CreateTeam(icon, name, terms.Description, terms.Status, terms.MinLevel, answer));
        }
    }
}
