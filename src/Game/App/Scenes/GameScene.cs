using Cubegrove.Game.Editor;
namespace Cubegrove.Game.App;

/// <summary>Base of the game's scenes. The windows of a scene are shown in front of its parts.</summary>
public abstract class GameScene : Node
{
    protected GameScene() => (Wide, Tall) = (true, true);

    /// <summary>Sets the parts of the scene, from back to front. Called once, in the constructor.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts) => Add(parts).Add(new PanelHelper());

    protected override void OnStarted() => FpsDisplaySwitch.ShowIfWanted();
}
