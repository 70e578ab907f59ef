namespace Cubegrove.Game.Services;

/// <summary>A video was asked for, and there is none.</summary>
public sealed partial class NoAdsTipWindow : WindowBase
{
    protected override void OnCreated() => mButtonContinue.Clicked += OnClose;
}
