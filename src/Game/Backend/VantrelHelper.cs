using System.Text.Json.Nodes;
namespace Cubegrove.Game.Backend;

/// <summary>The game's servers. Nobody can log in yet, so nothing is sent.</summary>
public sealed class VantrelHelper
{
    public static VantrelHelper Instance => RunningGame.Get<VantrelHelper>();

    /// <summary>Changes some fields of the player's copy, by the names of <see cref="VantrelData"/>.</summary>
    public void SaveData(JsonObject fields) { }
}
