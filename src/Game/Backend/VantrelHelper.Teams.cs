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

    /// <summary>The player's team, or null until a server has described it since the start of the game.</summary>
    public Team? MyTeamData { get; private set; }
    /// <summary>Team that a server has described last.</summary>
    public Team? TempTeamData { get; private set; }
    /// <summary>Teams that were suggested or found last.</summary>
    public IReadOnlyList<TeamBaseInfo> TeamList { get; private set; } = [];

    /// <summary>Raised when the player has joined another team, or is in no team any more.</summary>
    public event Action? TeamChanged;
    /// <summary>Raised when a server has described the requested team or the player's own one.</summary>
    public event Action? TeamInfoReceived;

    // ---- finding teams

    /// <summary>Requests teams that accept new members.</summary>
    public void QueryTeam(Action<bool>? answer = null)
    {
        Log.InEditor("查询推荐社团");
        TeamList = [];
        Ask(servers => servers.TeamQuery(userId), teams => TeamList = teams ?? [], answer, isAwaited: true);
    }

    public void SearchTeam(string name, Action<bool>? answer = null)
    {
        Log.InEditor($"搜索社团:{name}");
        TeamList = [];
        Ask(servers => servers.TeamSearch(name), teams => TeamList = teams ?? [], answer, needsLogin: false, isAwaited: true);
    }

    public void QueryTeamInfo(string id, Action<bool>? answer = null)
    {
        Log.InEditor($"查询社团信息:{id}");
        Ask(servers => servers.TeamQueryInfo(id), team => Take(team), isKnown =>
        {
            if (!isKnown) SimpleInfoTipWindow.Tell("QueryTeamInfoFailed");
            answer?.Invoke(isKnown);
        });
    }

    /// <summary>Stores the description of a team. The player is in this team if its list of members says so.</summary>
    void Take(Team? team)
    {
        if (team == null) return;
        TempTeamData = team;
        if (team.memberDictionary.ContainsKey(UserIdMD5)) SetMyTeam(team);
        TeamInfoReceived?.Invoke();
    }

    // ---- joining and leaving; only one of these requests runs at a time

    /// <param name="logo">Number of the emblem.</param>
    /// <param name="status">1 if everybody may join the team.</param>
    public void CreateTeam(string logo, string name, string description, int status, int minLevel, Action<bool>? answer = null)
    {
        Log.InEditor($"创建社团，logo:{logo} name:{name} desc:{description} status:{status} minLevel:{minLevel}");
        ChangeTeam(servers => servers.TeamCreate(userId, new(logo, name, description, status, minLevel)), team =>
        {
            SetMyTeam(team);
            var player = PlayerDataManager.Instance;
            player.Pay(Math.Min(TeamPrice, player.inventory.gold), CoinCostUseType.other, ItemChangeReason.other);
        }, answer, otherwise: (code, team) =>
        {
            if (code != Codes.InTeamAlready || team == null) return null;
            SetMyTeam(team);                                     // the team existed already, so nothing is paid
            return true;
        });
    }

    public void JoinTeam(string id, Action<bool>? answer = null)
    {
        Log.InEditor($"加入社团，ID:{id}");
        ChangeTeam(servers => servers.TeamJoin(userId, id), SetMyTeam, answer, otherwise: (code, team) =>
        {
            if (code == Codes.TeamIsFull) SimpleInfoTipWindow.Tell("JoinTeamFull");
            if (code != Codes.InThisTeam) return code == Codes.TeamIsFull ? false : null;
            if (team != null) SetMyTeam(team);
            else
            {
                SetTeam(id, "", "");
                QueryTeamInfo(id);
            }
            return true;
        });
    }

    public void LeaveTeam(Action<bool>? answer = null)
    {
        Log.InEditor("离开社团");
        ChangeTeam(servers => servers.TeamLeave(userId), _ => LoseTeam(), answer);
    }

    /// <summary>Sends a request that changes the player's team, unless another one is still running.</summary>
    void ChangeTeam<T>(
        Func<VantrelSdk, Task<Answer<T>?>> question,
        Action<T> take,
        Action<bool>? answer,
        Func<int, T?, bool?>? otherwise = null,
        [CallerArgumentExpression(nameof(question))] string asked = "")
    {
        if (isChangingTeam || servers == null) return;
        isChangingTeam = true;
        Ask(question, value => take(value!), isDone =>
        {
            isChangingTeam = false;
            answer?.Invoke(isDone);
        }, otherwise, asMember: otherwise == null, isAwaited: true, asked: asked);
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
        ResetTeamEvents();
    }

    /// <summary>
    /// Clears the player's team. Also called when a server says that the player is in none, because the leader may have removed
    /// the player.
    /// </summary>
    void LoseTeam()
    {
        if (TeamId == "") return;
        if (TempTeamData?.id == TeamId) TempTeamData = null;
        MyTeamData = null;
        SetTeam("", "", "");
        ClearUserTeamData();
        ResetTeamEvents();
    }

    /// <summary>Saves the player's team. Also called when a log-in has brought it.</summary>
    public void SetTeam(string id, string logo, string name)
    {
        (teamId.Value, teamLogo.Value, teamName.Value) = (id, logo, name);
        TeamDataManager.Instance.SetHasJoinedTeam(id != "");
    }

    /// <summary>Resets the team events, because points for the old team don't count for the new one, and reports the change.</summary>
    void ResetTeamEvents()
    {
        SaveData(RemoteDataFieldBuilder.BuildTeamFields());
        (teamBattleId.Value, teamTreasureId.Value) = ("", "");
        Managers.Notify<ITeamListener>(static manager => manager.OnTeamChanged());
        TeamChanged?.Invoke();
        RefreshUserTeamData();
    }

    // ---- actions of the leader

    public void EditTeam(string logo, string description, int status, int minLevel, Action<bool>? answer = null)
    {
        Log.InEditor($"编辑社团，logo:{logo} desc:{description} status:{status} minLevel:{minLevel} ");
        Ask(servers => servers.TeamEdit(userId, new(logo, description, status, minLevel)), _ =>
        {
            teamLogo.Value = logo;
            if (MyTeamData == null) return;
            Take(MyTeamData with { logo = logo, description = description, status = status, minJoinLevel = minLevel });
        }, answer, asMember: true, isAwaited: true);
    }

    public void KickTeamMember(string md5, Action<bool>? answer = null)
    {
        Log.InEditor($"踢出成员:{md5}");
        Ask(servers => servers.TeamKickMember(userId, md5), _ => QueryTeamInfo(TeamId), answer, asMember: true, isAwaited: true);
    }
}
