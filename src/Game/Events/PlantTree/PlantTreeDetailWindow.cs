namespace Cubegrove.Game.Events;

/// <summary>How the tree gets its water, and what for.</summary>
public sealed class PlantTreeDetailWindow() : InvitationWindow("LetUsPlantTrees", "plant/invitation", PlantTreeManager.Instance)
{
    protected override string Rules => "TreeActivityDesc";
}
