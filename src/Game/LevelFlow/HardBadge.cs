using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Says how hard a level is. An ordinary one doesn't need it.</summary>
public sealed class HardBadge : Node
{
    readonly Badge hard = Badge(Violet, "HardLevel", "ui/flame"), veryHard = Badge(Red, "SuperHard", "ui/flame");

    public HardBadge() => Add(hard, veryHard);

    public void Show(LevelDifficulty difficulty)
    {
        (hard.Active, veryHard.Active) = (difficulty == LevelDifficulty.hard, difficulty == LevelDifficulty.veryHard);
        Active = hard.Active || veryHard.Active;
    }
}
