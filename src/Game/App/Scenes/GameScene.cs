using Cubegrove.Game.Editor;
namespace Cubegrove.Game.App;

/// <summary>Base of the large places of the game. Over what is in one stand its windows.</summary>
public abstract class GameScene : Node
{
    protected GameScene() => (Wide, Tall) = (true, true);

    /// <summary>The one call of its layout: what is in it, from back to front.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts) => Add(parts).Add(new PanelHelper());

    protected override void OnStarted() => FpsDisplaySwitch.ShowIfWanted();
}
