using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>What the servers hear at every visit. Nothing here waits for an answer.</summary>
partial class LevelMapLoaded
{
    /// <summary>A server has confirmed the time on this visit: what is played against others may start and end.</summary>
    public bool IsTimeValid { get; private set; }

    static VantrelHelper Servers => VantrelHelper.Instance;

    void TellServers()
    {
        Servers.QueryEmail();
        if (TeamDataManager.Instance.HasJoined) Servers.QueryTeamMsg();
        Servers.Login();
        if (Servers.HasLogin) Servers.SaveFullProfile();
        Log.InEditor(Servers.HasLogin ? "已登录，上传全部数据" : "还没有登录，不上传数据");
        Managers.Tell<IPlaysInGroup>(SyncGroup);
        Managers.Tell<IAddsToTeam>(Servers.SendScore);
        Servers.ValidateTime(OnTimeValidated);
        QueryTeamData();
    }

    /// <summary>The other players' scores come later, if new tokens have to fly in first.</summary>
    static void SyncGroup(IPlaysInGroup manager)
    {
        if (!manager.TakesPart) return;
        if (!manager.HasGroup)
        {
            if (manager.BuildJoinFields() is { } introduction) Servers.JoinGroup(manager.Category, manager.StartTime, manager.EndTime, introduction);
            return;
        }
        var isNewsFlying = GamePlay.mGameStatus.TokensWon(manager.Token) > 0;
        Servers.SaveGroupData(manager.Category, manager.BuildScoreFields(), _ =>
        {
            if (!isNewsFlying) Servers.QueryGroupMember(manager.Category);                 // not before: a question can overtake what was told
        });
    }

    public void OnTimeValidated(bool isValid)
    {
        IsTimeValid = isValid;
        Log.InEditor($"时间验证回调：{isValid}");
        if (!isValid) return;
        MapUpkeep.Run(MapUpkeep.ByServerTime);
        MainGroup_Home.Instance?.UpdatePlayButton();
    }

    /// <summary>Asks how the team stands; also after one was made or joined.</summary>
    public void QueryTeamData() => Servers.RefreshUserTeamData();
}
