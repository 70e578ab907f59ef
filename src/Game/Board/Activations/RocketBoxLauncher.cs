namespace Cubegrove.Game.Board;

/// <summary>Sends rockets to what the goals need. Does not fly yet.</summary>
public sealed class RocketBoxLauncher : Activation
{
    public void Launch(int x, int y) => Destroy();
}
