using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>Players for developers: new ones, who exist only on the servers.</summary>
partial class VantrelHelper
{
    /// <summary>Somebody for the rankings.</summary>
    public void AddFakeData() => AddFake(userId =>
    {
        var now = VantrelData.Dt2Str(Clock.Now);
        JsonObject player = new() { ["PortraitId"] = 0, ["Name"] = RandomPlayerName.Generate(), ["CurLevel"] = 1 + Dice.Game.Below(199), ["GoldPortrait"] = now, ["Life"] = 3, ["Life_Infinite"] = now };
        Ask(servers => servers.UserSaveData(userId, JsonUtil.Serialize(new JsonObject { ["userData"] = player })));
    });

    /// <summary>Somebody for a group.</summary>
    public void AddFakeDataOfGroup(int category, DateTime start, DateTime end, int level) => AddFake(userId =>
        Ask(servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), JsonUtil.Serialize(new JsonObject { ["PortraitId"] = 0, ["Name"] = RandomPlayerName.Generate() }), category, level)));

    void AddFake(Action<string> go) => Ask(static servers => servers.UserUidLogin($"{Guid.NewGuid()}", "deviceId"), user =>
    {
        if (user != null) go(user.userId);
    }, needsLogin: false);
}
