namespace Cubegrove.Game.Services;

/// <summary>Shown when the player wants to watch a video and none is available.</summary>
public sealed partial class NoAdsTipWindow : WindowBase
{
    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;
}
