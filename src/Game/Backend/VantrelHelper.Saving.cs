using System.Text.Json.Nodes;
namespace Cubegrove.Game.Backend;

/// <summary>Copy of the player's data on the servers. A failed upload isn't repeated, because the next one contains newer values.</summary>
partial class VantrelHelper
{
    readonly HashSet<string> scoresBeingSent = [];

    /// <summary>Updates some fields of the copy, named as in <see cref="VantrelData"/>.</summary>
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
    /// Sends the points that were won for the team since the last time. The server adds them up, so only one upload runs at a
    /// time. If an answer is lost, the points are sent again under the same name, and the server adds only those that are new.
    /// </summary>
    public void SendScore(ITeamPointsSource score)
    {
        var count = score.Pending;
        if (servers == null || count <= 0 || TeamId == "" || !TestUserManager.Instance.EnableSaveData) return;
        if (!scoresBeingSent.Add(score.Field)) return;
        var name = new Saved<string>($"Vantrel_{score.Field}_Name");
        if (name == "") name.Value = $"{Guid.NewGuid():N}";
        SaveDataWithCallback(new() { [score.Field] = count, [$"{score.Field}Name"] = name.Value }, isSaved =>
        {
            scoresBeingSent.Remove(score.Field);
            if (!isSaved) return;
            name.Value = "";
            score.OnSent(count);
        });
    }
}
