using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The display above the board: goals, moves, boosters. Not built yet; the board tells it what happens.</summary>
public sealed class GameWindow : Node
{
    public static GameWindow? Instance => RunningGame.Find<GameWindow>();

    public bool ShowsGift => false;

    public void RequestCharacterReaction(CharacterReaction reaction) { }
    public void ShowLast5MovesTip() { }
    public void ShowInGameGift(int x, int y) { }
    public void HideInGameGift() { }
    /// <summary>Where items of a goal fly to, on the stage.</summary>
    public Vector2 GetTargetScreenPosition(int goal) => default;
    public void PlayTargetCollectEffect(CollectedTargetRecord item) { }
    /// <summary>Takes the booster from the player; a hammer flies to the place and strikes the cell.</summary>
    public void OnBoosterUsed(InLevelBoosterKind booster, Vector2 place, GridPoint cell) { }
}

/// <summary>Faces of the little figure. A later one outdoes an earlier one.</summary>
public enum CharacterReaction { none, idle, say_hello, smile, nervous, sad, victory }
