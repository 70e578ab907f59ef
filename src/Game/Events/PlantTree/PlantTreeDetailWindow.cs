namespace Cubegrove.Game.Events;

/// <summary>Explains how to water the tree, and what the player gets for it.</summary>
public sealed class PlantTreeDetailWindow() : InvitationWindow("LetUsPlantTrees", "plant/invitation", PlantTreeManager.Instance)
{
    protected override string Rules => "TreeActivityDesc";
}
