using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>The player's own team: what its members say to each other, and lives that they ask for and give.</summary>
public sealed partial class TeamMessage : Element
{
    /// <summary>After so many seconds the game asks the server again.</summary>
    const double AskAgainAfter = 30;
    /// <summary>Who has so many lives waiting has to take those before asking for more.</summary>
    const int MostLives = 10;

    /// <summary>Whose lines are known, and since when. Whoever comes to the map has asked for them there.</summary>
    (string Team, double Time) asked = (Servers.TeamId, Clock.Time);
    bool isAskingForLives;

    static VantrelHelper Servers => VantrelHelper.Instance;

    public IDraggable Scrolled => mScrollRect;

    protected override void OnCreated()
    {
        mButtonTeamInfo.OnTap(static () => TeamInfoWindow.Open(Servers.TeamId));
        mButton_RequestLive.OnTap(OnRequest);
        mButton_RequestLive_Interval.OnTap(static () => SimpleInfoTipWindow.Tell("RequestWait"));
        mInputField_Desc.Edited += OnWritten;
    }

    protected override void OnShown()
    {
        Servers.MessagesChanged += ShowNews;
        Servers.TeamChanged += ShowTeam;
        Servers.TeamInfoReceived += ShowTeam;
        ShowTeam();
        ShowAll();
        Every(1, Tick);
    }

    protected override void OnHidden()
    {
        Servers.MessagesChanged -= ShowNews;
        Servers.TeamChanged -= ShowTeam;
        Servers.TeamInfoReceived -= ShowTeam;
    }

    void ShowTeam()
    {
        mTeamIcon.Show(Servers.TeamLogo);
        mTextTeamName.Show(Servers.TeamName);
    }

    void Tick()
    {
        if (asked.Team != Servers.TeamId || Clock.Time > asked.Time + AskAgainAfter)
        {
            asked = (Servers.TeamId, Clock.Time);
            Servers.QueryTeamMsg();
            Servers.QueryEmail();                            // lives that were given meanwhile
        }
        foreach (var row in rows) row.Refresh();
        var wait = TeamLifeRequestManager.Instance.GetCooldownSecondsLeft();
        (mButton_RequestLive.Active, mButton_RequestLive_Interval.Active) = (wait < 1, wait >= 1);
        mText_CountDown.Show(GameUtils.FormatSeconds(wait));
    }

    // ---- what the player says

    void OnWritten(string text)
    {
        text = text.Trim();
        mInputField_Desc.Value = "";
        if (text == "") return;
        if (NameBlackList.Instance.FilterText(text)) SimpleInfoTipWindow.Tell("SensitiveWordsTip");
        else Servers.TeamChat(text, isSent =>
        {
            if (!isSent && mInputField_Desc.Value == "") mInputField_Desc.Value = text;            // for another try: the next answer won't know it
        });
    }

    void OnRequest()
    {
        if (PlayerDataManager.WaitingGifts >= MostLives) SimpleInfoTipWindow.Tell("LifeBoxFull", MostLives);
        else if (!isAskingForLives)
        {
            isAskingForLives = true;
            Servers.RequestTeamHelp(_ =>
            {
                isAskingForLives = false;
                if (!Shown) return;
                Tick();
                Shield.Raise(this);                          // the button that tells to wait has come under the finger
            });
        }
    }
}
