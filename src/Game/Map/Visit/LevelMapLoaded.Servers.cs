using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Requests to the servers at every visit to the map. The visit doesn't wait for the answers.</summary>
partial class LevelMapLoaded
{
    /// <summary>
    /// True once a server has confirmed the time during this visit. Events against other players start and end only then.
    /// </summary>
    public bool IsTimeValid { get; private set; }

    static VantrelHelper Servers => VantrelHelper.Instance;

    void TellServers()
    {
        Servers.QueryEmail();
        if (TeamDataManager.Instance.HasJoined) Servers.QueryTeamMsg();
        Servers.Login();
        if (Servers.HasLogin) Servers.SaveFullProfile();
        Log.InEditor(Servers.HasLogin ? "已登录，上传全部数据" : "还没有登录，不上传数据");
        Managers.Notify<IGroupEvent>(SyncGroup);
        Managers.Notify<ITeamPointsSource>(Servers.SendScore);
        Servers.ValidateTime(OnTimeValidated);
        QueryTeamData();
    }

    /// <summary>
    /// Joins a group of an event, or sends the player's score to it. The other players' scores are requested afterwards, or, if
    /// won tokens still have to fly to a running event, after their flight.
    /// </summary>
    static void SyncGroup(IGroupEvent manager)
    {
        if (!manager.TakesPart) return;
        if (!manager.HasGroup)
        {
            if (manager.BuildJoinFields() is { } introduction)
                Servers.JoinGroup(manager.Category, manager.StartTime, manager.EndTime, introduction);
            return;
        }
        Servers.SyncGroup(manager, queries: manager.IsEnded || GamePlay.mGameStatus.TokensWon(manager.Token) == 0);
    }

    public void OnTimeValidated(bool isValid)
    {
        IsTimeValid = isValid;
        Log.InEditor($"时间验证回调：{isValid}");
        if (!isValid) return;
        MapUpkeep.Run(MapUpkeep.ByServerTime);
        MainGroup_Home.Instance?.UpdatePlayButton();
    }

    /// <summary>Requests the current state of the team. Also called after a team was founded or joined.</summary>
    public void QueryTeamData() => Servers.RefreshUserTeamData();
}
