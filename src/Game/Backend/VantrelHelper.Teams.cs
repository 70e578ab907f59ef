using System.Runtime.CompilerServices;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Backend;

/// <summary>Teams that the player could join, and the own one.</summary>
partial class VantrelHelper
{
    /// <summary>The price of a new team, in coins. It is paid when the team is there.</summary>
    public const int TeamPrice = 50;

    readonly Saved<string> teamId = new("Vantrel_TeamId"), teamLogo = new("Vantrel_TeamLogo"), teamName = new("Vantrel_TeamName");
    bool isMoving;

    /// <summary>Empty for who is in no team.</summary>
    public string TeamId => teamId;
    public string TeamLogo => teamLogo;
    public string TeamName => teamName;

    /// <summary>The own team, once a server has described it since the start of the game.</summary>
    public Team? MyTeamData { get; private set; }
    /// <summary>Whichever a server has described last.</summary>
    public Team? TempTeamData { get; private set; }
    /// <summary>The teams that were offered or found last.</summary>
    public IReadOnlyList<TeamBaseInfo> TeamList { get; private set; } = [];

    /// <summary>The player has come into another team, or is in none any more.</summary>
    public event Action? TeamChanged;
    /// <summary>There is more to tell of the team that was asked for, or of the own one.</summary>
    public event Action? TeamInfoReceived;

    // ---- looking around

    /// <summary>Teams that take new members.</summary>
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

    /// <summary>Who is listed there as a member is one.</summary>
    void Take(Team? team)
    {
        if (team == null) return;
        TempTeamData = team;
        if (team.memberDictionary.ContainsKey(UserIdMD5)) Enter(team);
        TeamInfoReceived?.Invoke();
    }

    // ---- coming and going: one step at a time, whatever is tapped meanwhile

    /// <param name="logo">The number of its emblem.</param>
    /// <param name="status">1 is open to everybody.</param>
    public void CreateTeam(string logo, string name, string description, int status, int minLevel, Action<bool>? answer = null)
    {
        Log.InEditor($"创建社团，logo:{logo} name:{name} desc:{description} status:{status} minLevel:{minLevel}");
        Move(servers => servers.TeamCreate(userId, new(logo, name, description, status, minLevel)), team =>
        {
            Enter(team);
            var player = PlayerDataManager.Instance;
            player.Pay(Math.Min(TeamPrice, player.inventory.gold), CoinCostUseType.other, ItemChangeReason.other);
        }, answer, otherwise: (code, team) =>
        {
            if (code != Codes.InTeamAlready || team == null) return null;
            Enter(team);                                     // it costs nothing
            return true;
        });
    }

    public void JoinTeam(string id, Action<bool>? answer = null)
    {
        Log.InEditor($"加入社团，ID:{id}");
        Move(servers => servers.TeamJoin(userId, id), Enter, answer, otherwise: (code, team) =>
        {
            if (code == Codes.TeamIsFull) SimpleInfoTipWindow.Tell("JoinTeamFull");
            if (code != Codes.InThisTeam) return code == Codes.TeamIsFull ? false : null;
            if (team != null) Enter(team);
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
        Move(servers => servers.TeamLeave(userId), _ => LoseTeam(), answer);
    }

    void Move<T>(
        Func<VantrelSdk, Task<Answer<T>?>> question, Action<T> take, Action<bool>? answer, Func<int, T?, bool?>? otherwise = null, [CallerArgumentExpression(nameof(question))] string asked = "")
    {
        if (isMoving || servers == null) return;
        isMoving = true;
        Ask(question, value => take(value!), isDone =>
        {
            isMoving = false;
            answer?.Invoke(isDone);
        }, otherwise, asMember: otherwise == null, isAwaited: true, asked: asked);
    }

    void Enter(Team team)
    {
        var isNew = team.id != TeamId;
        (MyTeamData, TempTeamData) = (team, team);
        SetTeam(team.id, team.logo, team.name);
        if (!isNew) return;
        messages.Value = [];
        underWay.Clear();
        StartAnew();
    }

    /// <summary>Also when the servers say that the player is in none: the captain may have thought so.</summary>
    void LoseTeam()
    {
        if (TeamId == "") return;
        if (TempTeamData?.id == TeamId) TempTeamData = null;
        MyTeamData = null;
        SetTeam("", "", "");
        ClearUserTeamData();
        StartAnew();
    }

    /// <summary>Remembers the player's team. It also comes with the player's copy from a server.</summary>
    public void SetTeam(string id, string logo, string name)
    {
        (teamId.Value, teamLogo.Value, teamName.Value) = (id, logo, name);
        TeamDataManager.Instance.SetHasJoinedTeam(id != "");
    }

    /// <summary>Forgets what was won with the old team: it doesn't count in the new one.</summary>
    void StartAnew()
    {
        SaveData(RemoteDataFieldBuilder.BuildTeamFields());
        (teamBattleId.Value, teamTreasureId.Value) = ("", "");
        Managers.Tell<IPlaysForTeam>(static manager => manager.OnTeamChanged());
        TeamChanged?.Invoke();
        RefreshUserTeamData();
    }

    // ---- what the captain may do

    public void EditTeam(string logo, string description, int status, int minLevel, Action<bool>? answer = null)
    {
        Log.InEditor($"编辑社团，logo:{logo} desc:{description} status:{status} minLevel:{minLevel} ");
        Ask(servers => servers.TeamEdit(userId, new(logo, description, status, minLevel)), _ =>
        {
            teamLogo.Value = logo;
            if (MyTeamData != null) Take(MyTeamData with { logo = logo, description = description, status = status, minJoinLevel = minLevel });
        }, answer, asMember: true, isAwaited: true);
    }

    public void KickTeamMember(string md5, Action<bool>? answer = null)
    {
        Log.InEditor($"踢出成员:{md5}");
        Ask(servers => servers.TeamKickMember(userId, md5), _ => QueryTeamInfo(TeamId), answer, asMember: true, isAwaited: true);
    }
}
