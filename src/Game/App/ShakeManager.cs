using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Lets the phone vibrate if the player has switched that on. Pieces that break together cause a single vibration.</summary>
public sealed class ShakeManager
{
    readonly Saved<bool> enabled = new("_KeyShakeIsEnable_ShakeManager");
    readonly Dictionary<ShakeKind, double> lastShake = [];

    public static ShakeManager Instance => RunningGame.Get<ShakeManager>();

    /// <summary>Called once at the start of the game. From then on, every effective tap causes a small vibration.</summary>
    public void Load() => RunningGame.Current.Screen.Pointer.Clicked += () => Shake();

    public bool IsSupported() => NativeSdkBridge.CanVibrate();
    public bool IsEnabled() => enabled;
    public void SetEnabled(bool on) => enabled.Value = on;

    /// <summary>Vibrates, unless the last vibration of this kind was less than <paramref name="minInterval"/> seconds ago.</summary>
    public void Shake(ShakeKind kind = ShakeKind.small, float minInterval = .1f)
    {
        if (!IsSupported() || !enabled || lastShake.TryGetValue(kind, out var last) && Clock.Time <= last + minInterval) return;
        lastShake[kind] = Clock.Time;
        NativeSdkBridge.Vibrate((int)kind);
        if (RunningGame.Current.IsInsideEditor) AudioManager.Instance.PlaySound($"shake_{kind}");
    }
}

public enum ShakeKind { small, big }
