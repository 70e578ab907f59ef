using System.Numerics;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Lists lives that team mates have sent. The player takes them one by one, and only while some are missing.</summary>
public sealed partial class TeamLivesWindow : WindowBase
{
    static VantrelHelper Servers => VantrelHelper.Instance;

    protected override void OnCreated()
    {
        mWarpContent.onInitializeItem = (row, place) => row.Bind(TeamLivesMailManager.Instance.GetRequests[place], Claim);
        mButtonRequest.OnTap(TeamDataManager.SwitchToTeamPage);
    }

    protected override void OnShown()
    {
        var hasTeam = TeamDataManager.Instance.HasJoined;
        mTextNoLives.Localise(hasTeam ? "TeamNoLives" : TeamDataManager.InvitationKey, TeamDataManager.TeamOpenLevel);
        mButtonRequest.Caption.Localise(hasTeam ? "Request" : "Join");
        // it leads to the team page, which a level doesn't have
        mButtonRequest.Active = GamePlay.Instance == null && (hasTeam || TeamDataManager.AreTeamsOpen);
        Servers.MailsChanged += ShowLives;
        Servers.QueryEmail();
        ShowLives();
    }

    protected override void OnHidden() => Servers.MailsChanged -= ShowLives;

    void ShowLives()
    {
        var count = TeamLivesMailManager.Instance.GetRequests.Count;
        mTextTotalFreeLivesNum.Show(count);
        mTextNoLives.Active = count == 0;
        mWarpContent.RefreshList(count);
    }

    void Claim(EmailData life, Vector2 from)
    {
        if (PlayerDataManager.Instance.inventory.live >= PlayerDataManager.GetMaxLives()) SimpleInfoTipWindow.Tell("YourLifeIsFull");
        else Servers.CompleteEmail(life.Id, isPaid =>
        {
            if (!isPaid) Servers.QueryEmail();               // checks whether the life is still there
            else if (Shown) new TeamLivesGet().RiseFrom(from, this);
        });
    }
}

/// <summary>Row of a life that a team mate has sent.</summary>
public sealed class TeamLivesElement : Element
{
    readonly Picture mHeart = Picture("ui/heart", Normal);
    readonly Text mTextName = Heading(size: Normal).Left(), mTextDesc = Text("SentYouALive", Small).Left();
    readonly TextButton mButtonAdd = Button(Green, "Add");

    Action onAdd = static () => { };

    public TeamLivesElement() => Fill(Plate(Cream, mHeart, Column(mTextName, mTextDesc).Gap(Small).Wide(), mButtonAdd));

    protected override void OnCreated() => mButtonAdd.OnTap(() => onAdd());

    public void Bind(EmailData life, Action<EmailData, Vector2> claim)
    {
        onAdd = () => claim(life, mHeart.OnStage);
        mTextName.Show(life.TeamGiveLifeData.nickname);
    }
}
