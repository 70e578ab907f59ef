using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Player;

/// <summary>The portrait that the player has chosen.</summary>
public sealed class UserPortraitManager
{
    const int None = -1;

    readonly Saved<int> portraitId = new("_KeyPortrait_ID_UserPortraitManager", None);
    /// <summary>Not saved by earlier versions of the game, which sent the portrait at each visit to the map.</summary>
    readonly Saved<bool> isUnsent = new("_KeyIsPortraitUnsent_UserPortraitManager");

    public static UserPortraitManager Instance => RunningGame.Get<UserPortraitManager>();

    public IReadOnlyList<PortraitEntry> Entries { get; } =
        [.. Enumerable.Range(0, 9).Select(id => new PortraitEntry(id, $"random-avatar-{id}"))];

    public int PortraitId => portraitId;
    /// <summary>
    /// True if the server has got this portrait. It isn't sent again then, because the player may have chosen another one on another
    /// device.
    /// </summary>
    public bool IsSent => !isUnsent;

    public event Action? Changed;

    /// <summary>Gives a random portrait to a player who has none yet.</summary>
    public void Load()
    {
        if (portraitId == None) SetPortraitId(Dice.Game.Below(Entries.Count));
    }

    public void SetPortraitId(int id)
    {
        (portraitId.Value, isUnsent.Value) = (id, true);
        Changed?.Invoke();
        VantrelHelper.Instance.SaveData(new() { ["PortraitId"] = id });
    }

    /// <summary>Takes over the portrait on the server, unless the one of this device is newer.</summary>
    public void TakeOver(int id)
    {
        if (isUnsent || id == portraitId) return;
        portraitId.Value = id;
        Changed?.Invoke();
    }

    /// <summary>Called when the server has saved a portrait of this player.</summary>
    public void OnSaved(int id) => isUnsent.Value = id != portraitId;

    /// <summary>Called after a log-in to another account, which may have no portrait yet.</summary>
    public void SendAgain() => isUnsent.Value = true;

    /// <summary>Returns the portrait with this id, or the first one if there is none.</summary>
    public PortraitEntry GetPortrait(int id) => Entries.FirstOrDefault(entry => entry.id == id) ?? Entries[0];
}

public sealed record PortraitEntry(int id, string iconName);
