using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Exchanges data with the servers at every visit to the map, without waiting for the answers.</summary>
partial class LevelMapLoaded
{
    static VantrelHelper Servers => VantrelHelper.Instance;

    /// <summary>Time of the last exchange, in UTC.</summary>
    public DateTime LastSync { get; private set; }

    void SyncWithServers()
    {
        LastSync = Clock.UtcNow;
        Servers.QueryEmail();
        if (TeamDataManager.Instance.HasJoined) Servers.QueryTeamMsg();
        Servers.Login();
        Servers.LinkAccount();
        if (Servers.HasLogin) Servers.SaveFullProfile();
        Log.InEditor(Servers.HasLogin ? "已登录，上传全部数据" : "还没有登录，不上传数据");
        Managers.Notify<IGroupEvent>(SyncGroup);
        Managers.Notify<ITeamPointsSource>(Servers.SendScore);
        Servers.ValidateTime(OnTimeValidated);
        QueryTeamData();
    }

    /// <summary>
    /// Lets the player join a group of an event. If the player is already in a group, sends the player's score and requests the scores of
    /// the others. If won tokens have yet to fly to the event, these scores are requested only after the flight.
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
        Servers.SyncGroup(manager, requestsScores: manager.IsEnded || GamePlay.mGameStatus.TokensWon(manager.Token) == 0);
    }

    /// <summary>
    /// Begins and ends races and team events. That waits until a server has confirmed the time, because players could change the clock of
    /// their device.
    /// </summary>
    public void OnTimeValidated(bool isValid)
    {
        Log.InEditor($"时间验证回调：{isValid}");
        if (isValid) MapUpkeep.RenewByServerTime();
    }

    /// <summary>Requests the current state of the player's team.</summary>
    public void QueryTeamData()
    {
        Servers.QueryMyTeam();
        Servers.RefreshUserTeamData();
    }
}
