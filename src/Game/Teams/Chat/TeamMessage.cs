using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Page of the player's team: a chat, in which members can also ask for lives and give them.</summary>
public sealed partial class TeamMessage : Element
{
    /// <summary>The player can't ask for more lives while this many wait in the mailbox.</summary>
    const int MostLives = 10;

    readonly RequestThrottle throttle = new(Clock.UtcNow, Servers.TeamId);       // the map sends the first request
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
        if (throttle.TryAcquire(Servers.TeamId))
        {
            Servers.QueryTeamMsg();
            Servers.QueryEmail();                            // fetches lives that team mates have sent
        }
        foreach (var row in rows) row.Refresh();
        var wait = TeamLifeRequestManager.Instance.GetCooldownSecondsLeft();
        (mButton_RequestLive.Active, mButton_RequestLive_Interval.Active) = (wait < 1, wait >= 1);
        mText_CountDown.Show(GameUtils.FormatSeconds(wait));
    }

    // ---- messages and requests of the player

    void OnWritten(string text)
    {
        text = text.Trim();
        mInputField_Desc.Value = "";
        if (text == "") return;
        if (NameBlackList.Instance.FilterText(text)) SimpleInfoTipWindow.Tell("SensitiveWordsTip");
        else Servers.TeamChat(text, isSent =>
        {
            // allows another attempt, because the next answer of the server won't contain the text
            if (!isSent && mInputField_Desc.Value == "") mInputField_Desc.Value = text;
        });
    }

    void OnRequest()
    {
        if (PlayerDataManager.WaitingGifts is >= MostLives and var waiting) SimpleInfoTipWindow.Tell("LifeBoxFull", waiting);
        else if (!isAskingForLives)
        {
            isAskingForLives = true;
            Servers.RequestTeamHelp(_ =>
            {
                isAskingForLives = false;
                if (Shown) Tick();
            });
        }
    }
}
