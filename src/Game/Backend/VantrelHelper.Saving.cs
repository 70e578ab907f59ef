using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Copy of the player's data on the servers. If an update fails, it isn't repeated, because all data is sent again at the next
/// visit to the map.
/// </summary>
partial class VantrelHelper
{
    readonly HashSet<string> scoresBeingSent = [];
    /// <summary>A delayed update could otherwise replace a newer one on the server.</summary>
    readonly RequestQueue updates = new();

    /// <summary>Updates some fields of the copy, named as in <see cref="VantrelData"/>.</summary>
    public void SaveData(JsonObject fields) => SaveDataWithCallback(fields, null);

    public void SaveDataWithCallback(JsonObject fields, Action<bool>? onDone)
    {
        if (!TestUserManager.Instance.EnableSaveData) return;
        var text = JsonUtil.Serialize(new JsonObject { ["userData"] = fields });
        Log.InEditor($"保存数据:{text}");
        var player = userId.Value;                           // may change while the request waits
        Ask(servers => updates.Send(() => servers.UserSaveData(player, text)), onDone: isSaved =>
        {
            if (isSaved && logins.Count == 0) ConfirmLook(fields);
            onDone?.Invoke(isSaved);
        });
    }

    /// <summary>
    /// Remembers that the server has the player's name and portrait. Not called during a log-in, because its answer may still contain older
    /// ones, which would then replace those of this device.
    /// </summary>
    static void ConfirmLook(JsonObject fields)
    {
        if (fields["Name"] is { } name) UserNameManager.Instance.OnSaved($"{name}");
        if (fields["PortraitId"] is { } portrait) UserPortraitManager.Instance.OnSaved((int)portrait);
    }

    public void SaveFullProfile()
    {
        var fields = RemoteDataFieldBuilder.BuildFullProfileFields();
        if (UserNameManager.Instance.IsSent) fields.Remove("Name");
        if (UserPortraitManager.Instance.IsSent) fields.Remove("PortraitId");
        SaveData(fields);
    }

    /// <summary>
    /// Sends the points that the player has won for the team and that the server has not confirmed yet. The server adds them to
    /// earlier ones, so they must not be counted twice. Only one request runs at a time. If its answer is lost, the points are
    /// sent again under the same name, and the server adds only those that are new.
    /// </summary>
    public void SendScore(ITeamPointsSource source)
    {
        var count = source.Pending;
        if (servers == null || count <= 0 || TeamId == "" || !TestUserManager.Instance.EnableSaveData) return;
        if (!scoresBeingSent.Add(source.Field)) return;
        var name = new Saved<string>($"Vantrel_{source.Field}_Name");
        if (name == "") name.Value = $"{Guid.NewGuid():N}";
        SaveDataWithCallback(new() { [source.Field] = count, [$"{source.Field}Name"] = name.Value }, isSaved =>
        {
            scoresBeingSent.Remove(source.Field);
            if (!isSaved) return;
            name.Value = "";
            source.OnSent(count);
        });
    }
}
