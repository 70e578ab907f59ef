using System.Runtime.CompilerServices;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Backend;

/// <summary>The player's team, and teams that the player can join.</summary>
partial class VantrelHelper
{
    /// <summary>Price of a new team in coins. Taken when the team has been created.</summary>
    public const int TeamPrice = 50;

    readonly Saved<string> teamId = new("Vantrel_TeamId"), teamLogo = new("Vantrel_TeamLogo"), teamName = new("Vantrel_TeamName");
    /// <summary>True while a request to create, join or leave a team is running.</summary>
    bool isChangingTeam;

    /// <summary>Empty if the player is in no team.</summary>
    public string TeamId => teamId;
    public string TeamLogo => teamLogo;
    public string TeamName => teamName;

    /// <summary>Description of the player's team. Null until a server has sent it after the start of the game.</summary>
    public Team? MyTeamData { get; private set; }
    /// <summary>Description of the team that was requested last, or of the player's own one.</summary>
    public Team? TempTeamData { get; private set; }
    /// <summary>Result of the last request for suggestions, or of the last search.</summary>
    public IReadOnlyList<TeamBaseInfo> TeamList { get; private set; } = [];

    /// <summary>Raised when the player has joined another team, or is in no team any more.</summary>
    public event Action? TeamChanged;
    /// <summary>Raised when the description of a team has arrived, which is then in <see cref="TempTeamData"/>.</summary>
    public event Action? TeamInfoReceived;

    // ---- finding teams

    /// <summary>Requests suggestions: teams that accept new members.</summary>
    public void QueryTeam(Action<bool>? onDone = null)
    {
        Log.InEditor("查询推荐社团");
        TeamList = [];
        Ask(servers => servers.TeamQuery(userId), teams => TeamList = teams ?? [], onDone, isAwaited: true);
    }

    public void SearchTeam(string name, Action<bool>? onDone = null)
    {
        Log.InEditor($"搜索社团:{name}");
        TeamList = [];
        Ask(servers => servers.TeamSearch(name), teams => TeamList = teams ?? [], onDone, needsLogin: false, isAwaited: true);
    }

    public void QueryTeamInfo(string id, Action<bool>? onDone = null)
    {
        Log.InEditor($"查询社团信息:{id}");
        var ownId = TeamId;
        // a late answer may still list a player who has left the team in the meantime
        Ask(servers => servers.TeamQueryInfo(id), team => Take(team, canBeOwn: ownId == TeamId), isKnown =>
        {
            if (!isKnown) SimpleInfoTipWindow.Tell("QueryTeamInfoFailed");
            onDone?.Invoke(isKnown);
        });
    }

    /// <summary>
    /// Asks the server which team the player is in. The game may not know it, because the answer to a request to create or join a team was
    /// lost, or because the player has joined it on another device.
    /// </summary>
    public void QueryMyTeam() => Ask(servers => servers.QueryUserData(userId), user => TakeTeam(Read(user)));

    void TakeTeam(VantrelData? copy)
    {
        if (copy?.TeamId is { Length: > 0 } id && id != TeamId) QueryTeamInfo(id);
    }

    /// <summary>Stores the description of a team. If the player is one of the members, it becomes the player's team.</summary>
    void Take(Team? team, bool canBeOwn = true)
    {
        if (team == null) return;
        TempTeamData = team;
        if (canBeOwn && team.memberDictionary.ContainsKey(UserIdMD5)) SetMyTeam(team);
        TeamInfoReceived?.Invoke();
    }

    // ---- joining and leaving

    /// <summary>Creates a team. Its price is paid when the server has confirmed it.</summary>
    /// <param name="logo">Number of the emblem.</param>
    /// <param name="status">1 if everybody may join the team.</param>
    public void CreateTeam(string logo, string name, string description, int status, int minLevel, Action<bool>? onDone = null)
    {
        Log.InEditor($"创建社团，logo:{logo} name:{name} desc:{description} status:{status} minLevel:{minLevel}");
        ChangeTeam(servers => servers.TeamCreate(userId, new(logo, name, description, status, minLevel)), team =>
        {
            SetMyTeam(team);
            var player = PlayerDataManager.Instance;
            player.Pay(Math.Min(TeamPrice, player.inventory.gold), CoinCostUseType.other, ItemChangeReason.other);
        }, onDone, onOtherCode: (code, team) =>
        {
            if (code != Codes.InTeamAlready || team == null) return null;
            SetMyTeam(team);                                     // the player was in this team already, so nothing is paid
            return true;
        });
    }

    public void JoinTeam(string id, Action<bool>? onDone = null)
    {
        Log.InEditor($"加入社团，ID:{id}");
        ChangeTeam(servers => servers.TeamJoin(userId, id), SetMyTeam, onDone, onOtherCode: (code, team) =>
        {
            if (code is Codes.TeamIsFull or Codes.Refused)   // the team has changed since the player opened its window
            {
                SimpleInfoTipWindow.Tell(code == Codes.TeamIsFull ? "JoinTeamFull" : "TeamIsClosed");
                return false;
            }
            if (code != Codes.InThisTeam) return null;
            if (team != null) SetMyTeam(team);
            else
            {
                SetTeam(id, "", "");
                QueryTeamInfo(id);
            }
            return true;
        });
    }

    public void LeaveTeam(Action<bool>? onDone = null)
    {
        Log.InEditor("离开社团");
        ChangeTeam(servers => servers.TeamLeave(userId), _ => LoseTeam(), onDone);
    }

    /// <summary>Sends a request that creates, joins or leaves a team. Does nothing while another one is running.</summary>
    void ChangeTeam<T>(
        Func<VantrelSdk, Task<Answer<T>?>> request,
        Action<T> onSuccess,
        Action<bool>? onDone,
        Func<int, T?, bool?>? onOtherCode = null,
        [CallerArgumentExpression(nameof(request))] string requestText = "")
    {
        if (isChangingTeam || servers == null) return;
        isChangingTeam = true;
        Ask(request, value => onSuccess(value!), isDone =>
        {
            isChangingTeam = false;
            onDone?.Invoke(isDone);
        }, onOtherCode, asMember: onOtherCode == null, isAwaited: true, requestText: requestText);
    }

    void SetMyTeam(Team team)
    {
        var isNew = team.id != TeamId;
        (MyTeamData, TempTeamData) = (team, team);
        SetTeam(team.id, team.logo, team.name);
        if (!isNew) return;
        messages.Value = [];
        unconfirmed.Clear();
        helped.Clear();
        ReportTeamChange();
    }

    /// <summary>
    /// Clears the player's team. Also called when a server says that the player is in no team: the leader may have removed the
    /// player.
    /// </summary>
    void LoseTeam()
    {
        if (TeamId == "") return;
        if (TempTeamData?.id == TeamId) TempTeamData = null;
        MyTeamData = null;
        SetTeam("", "", "");
        ClearUserTeamData();
        ReportTeamChange();
    }

    /// <summary>Saves the player's team, or that there is none if the id is empty.</summary>
    public void SetTeam(string id, string logo, string name)
    {
        (teamId.Value, teamLogo.Value, teamName.Value) = (id, logo, name);
        TeamDataManager.Instance.SetHasJoinedTeam(id != "");
    }

    /// <summary>Tells the server and the game that the player's team has changed. The team events start anew for the player.</summary>
    void ReportTeamChange()
    {
        SaveData(RemoteDataFieldBuilder.BuildTeamFields());
        (teamBattleId.Value, teamTreasureId.Value) = ("", "");
        Managers.Notify<ITeamListener>(static manager => manager.OnTeamChanged());
        TeamChanged?.Invoke();
        RefreshUserTeamData();
    }

    // ---- actions of the leader

    public void EditTeam(string logo, string description, int status, int minLevel, Action<bool>? onDone = null)
    {
        Log.InEditor($"编辑社团，logo:{logo} desc:{description} status:{status} minLevel:{minLevel} ");
        Ask(servers => servers.TeamEdit(userId, new(logo, description, status, minLevel)), _ =>
        {
            teamLogo.Value = logo;
            if (MyTeamData == null) return;
            Take(MyTeamData with { logo = logo, description = description, status = status, minJoinLevel = minLevel });
        }, onDone, asMember: true, isAwaited: true);
    }

    public void KickTeamMember(string md5, Action<bool>? onDone = null)
    {
        Log.InEditor($"踢出成员:{md5}");
        Ask(servers => servers.TeamKickMember(userId, md5), _ => QueryTeamInfo(TeamId), onDone, onOtherCode: (code, _) =>
        {
            if (code != Codes.Refused) return null;
            QueryTeamInfo(TeamId);                           // the member has left in the meantime
            return false;
        }, asMember: true, isAwaited: true);
    }
}
