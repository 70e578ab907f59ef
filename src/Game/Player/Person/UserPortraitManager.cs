using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Player;

/// <summary>The portrait that the player has chosen.</summary>
public sealed class UserPortraitManager
{
    const int None = -1;

    readonly Saved<int> portraitId = new("_KeyPortrait_ID_UserPortraitManager", None);

    public static UserPortraitManager Instance => RunningGame.Get<UserPortraitManager>();

    public IReadOnlyList<PortraitEntry> Entries { get; } =
        [.. Enumerable.Range(0, 9).Select(id => new PortraitEntry(id, $"random-avatar-{id}"))];

    public int PortraitId => portraitId;

    public event Action? Changed;

    /// <summary>Gives a random portrait to a player who has none yet.</summary>
    public void Load()
    {
        if (portraitId == None) SetPortraitId(Dice.Game.Below(Entries.Count));
    }

    public void SetPortraitId(int id)
    {
        portraitId.Value = id;
        Changed?.Invoke();
        VantrelHelper.Instance.SaveData(new() { ["PortraitId"] = id });
    }

    /// <summary>Returns the portrait with this id, or the first one if there is none.</summary>
    public PortraitEntry GetPortrait(int id) => Entries.FirstOrDefault(entry => entry.id == id) ?? Entries[0];
}

public sealed record PortraitEntry(int id, string iconName);
