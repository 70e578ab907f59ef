using System.Text.Json.Nodes;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Backend;

/// <summary>The player's copy on the servers. It is never sent again: the next one brings the newer values.</summary>
partial class VantrelHelper
{
    readonly HashSet<string> scoresUnderWay = [];

    /// <summary>Changes some fields of the copy, by the names of <see cref="VantrelData"/>.</summary>
    public void SaveData(JsonObject fields) => SaveDataWithCallback(fields, null);

    public void SaveDataWithCallback(JsonObject fields, Action<bool>? over)
    {
        if (!TestUserManager.Instance.EnableSaveData) return;
        var text = JsonUtil.Serialize(new JsonObject { ["userData"] = fields });
        Log.InEditor($"保存数据:{text}");
        Ask(servers => servers.UserSaveData(userId, text), over: over);
    }

    public void SaveFullProfile() => SaveData(RemoteDataFieldBuilder.BuildFullProfileFields());

    /// <summary>What was won for the team since the last time. The servers add it up, so no second one sets out before the first is answered.</summary>
    public void SendScore(IAddsToTeam score)
    {
        var count = score.Pending;
        if (servers == null || count <= 0 || TeamId == "" || !TestUserManager.Instance.EnableSaveData || !scoresUnderWay.Add(score.Field)) return;
        SaveDataWithCallback(new() { [score.Field] = count }, isSaved =>
        {
            scoresUnderWay.Remove(score.Field);
            if (isSaved) score.OnSent(count);
        });
    }
}
