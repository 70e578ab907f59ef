using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Badge that marks a level as hard or very hard. Hidden for ordinary levels.</summary>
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
