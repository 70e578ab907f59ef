namespace Cubegrove.Game.Events;

/// <summary>Explains how the tree is watered, and what it brings.</summary>
public sealed class PlantTreeDetailWindow() : InvitationWindow("LetUsPlantTrees", "plant/invitation", PlantTreeManager.Instance)
{
    protected override string Rules => "TreeActivityDesc";
}
