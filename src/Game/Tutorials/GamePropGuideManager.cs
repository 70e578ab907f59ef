using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tutorials;

/// <summary>Knows with which level each booster comes that is used in levels, and presents it on the map, once.</summary>
public sealed class GamePropGuideManager : IOpensOnMap
{
    const int Present = 3;

    static readonly PrizeKind[] Boosters = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];
    /// <summary>Indexes.</summary>
    static readonly int[] UnlockLevels = [9, 11, 15], UnlockLevelsOfGroupB = [9, 12, 18];

    readonly Saved<bool>[] isDone = [new("_Key_Hammer_GamePropGuideManager"), new("_Key_CrossRoocket_GamePropGuideManager"), new("_Key_FerrisWheel_GamePropGuideManager")];

    public static GamePropGuideManager Instance => RunningGame.Get<GamePropGuideManager>();

    static int[] Levels => GameConfigTypeManager.Instance.GetGroupName() == "B" ? UnlockLevelsOfGroupB : UnlockLevels;

    public static int GetUnlockLevel(PrizeKind booster) => Levels[Array.IndexOf(Boosters, booster)];

    /// <summary>The one that comes with the player's next level, if any does.</summary>
    public static PrizeKind? FindNewBooster() => Array.IndexOf(Levels, ProgressManager.Instance.currentLevelIndex) is >= 0 and var place ? Boosters[place] : null;

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
        [new(nameof(GamePropGuideWindow), () => FindNewBooster() is { } booster && !isDone[Array.IndexOf(Boosters, booster)]) { SetUp = static (window, _) => ((GamePropGuideWindow)window).Setup(FindNewBooster()!.Value) }];

    /// <summary>Fills the stock up to what the guide gives. Whoever has more keeps it.</summary>
    public void Claim(PrizeKind booster)
    {
        PlayerDataManager.Instance.inventory.FillUp(booster, Present);
        isDone[Array.IndexOf(Boosters, booster)].Value = true;
    }
}
