using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tutorials;

/// <summary>Unlocks the boosters that are used during levels. On the map, a window presents each new booster once.</summary>
public sealed class GamePropGuideManager : IMapPopUpSource
{
    const int GiftCount = 3;

    static readonly PrizeKind[] Boosters = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];
    /// <summary>Zero-based index of the level that unlocks each booster.</summary>
    static readonly int[] UnlockLevels = [9, 11, 15], UnlockLevelsOfGroupB = [9, 12, 18];

    readonly Saved<bool>[] isDone =
    [
        new("_Key_Hammer_GamePropGuideManager"),
        new("_Key_CrossRoocket_GamePropGuideManager"),
        new("_Key_FerrisWheel_GamePropGuideManager"),
    ];

    public static GamePropGuideManager Instance => RunningGame.Get<GamePropGuideManager>();

    static int[] Levels => GameConfigTypeManager.Instance.GetGroupName() == "B" ? UnlockLevelsOfGroupB : UnlockLevels;

    public static int GetUnlockLevel(PrizeKind booster) => Levels[Array.IndexOf(Boosters, booster)];

    /// <summary>Returns the booster that is unlocked at the player's current level, or null.</summary>
    public static PrizeKind? FindNewBooster()
    {
        var place = Array.IndexOf(Levels, ProgressManager.Instance.currentLevelIndex);
        return place < 0 ? null : Boosters[place];
    }

    bool HasUnclaimedBooster => FindNewBooster() is { } booster && !isDone[Array.IndexOf(Boosters, booster)];

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [
            new(nameof(GamePropGuideWindow), () => HasUnclaimedBooster)
            {
                SetUp = static (window, _) => ((GamePropGuideWindow)window).Setup(FindNewBooster()!.Value),
            },
        ];

    /// <summary>Gives the player enough boosters to have three. A player who already has more keeps them.</summary>
    public void Claim(PrizeKind booster)
    {
        PlayerDataManager.Instance.inventory.FillUp(booster, GiftCount);
        isDone[Array.IndexOf(Boosters, booster)].Value = true;
    }
}
