namespace Cubegrove.Game.App;

/// <summary>Lets the phone vibrate. Still yet.</summary>
public sealed class ShakeManager
{
    public static ShakeManager Instance => RunningGame.Get<ShakeManager>();

    public void Shake(ShakeKind kind, float minInterval) { }
}

public enum ShakeKind { small, big }
