using System.Text.Json.Nodes;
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

    /// <summary>
    /// What was won for the team since the last time. The servers add it up, so no second one sets out before the first is answered. When an answer gets lost,
    /// they hear it once more under the same name, and add only what is new.
    /// </summary>
    public void SendScore(IAddsToTeam score)
    {
        var count = score.Pending;
        if (servers == null || count <= 0 || TeamId == "" || !TestUserManager.Instance.EnableSaveData || !scoresUnderWay.Add(score.Field)) return;
        var name = new Saved<string>($"Vantrel_{score.Field}_Name");
        if (name == "") name.Value = $"{Guid.NewGuid():N}";
        SaveDataWithCallback(new() { [score.Field] = count, [$"{score.Field}Name"] = name.Value }, isSaved =>
        {
            scoresUnderWay.Remove(score.Field);
            if (!isSaved) return;
            name.Value = "";
            score.OnSent(count);
        });
    }
}
