using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>Creates test players that exist only on the servers. Only used by developers.</summary>
partial class VantrelHelper
{
    /// <summary>Adds a player to the rankings.</summary>
    public void AddFakeData() => AddFake(userId =>
    {
        var now = VantrelData.Dt2Str(Clock.Now);
        JsonObject player = new()
        {
            ["PortraitId"] = 0,
            ["Name"] = RandomPlayerName.Generate(),
            ["CurLevel"] = 1 + Dice.Game.Below(199),
            ["GoldPortrait"] = now,
            ["Life"] = 3,
            ["Life_Infinite"] = now,
        };
        Ask(servers => servers.UserSaveData(userId, JsonUtil.Serialize(new JsonObject { ["userData"] = player })));
    });

    /// <summary>Adds a player to a group of an event.</summary>
    public void AddFakeDataOfGroup(int category, DateTime start, DateTime end, int level) => AddFake(userId =>
    {
        var player = JsonUtil.Serialize(new JsonObject { ["PortraitId"] = 0, ["Name"] = RandomPlayerName.Generate() });
        Ask(servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), player, category, level));
    });

    /// <summary>Creates an account on the servers, and calls <paramref name="use"/> with its id.</summary>
    void AddFake(Action<string> use) => Ask(static servers => servers.UserUidLogin($"{Guid.NewGuid()}", "deviceId"), user =>
    {
        if (user != null) use(user.userId);
    }, needsLogin: false);
}
