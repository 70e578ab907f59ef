using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Lets the phone tremble, if it can and the player wants that. However many pieces break at once, it does so once.</summary>
public sealed class ShakeManager
{
    /// <summary>The usual rest after a tremble.</summary>
    public const float Pause = .1f;

    readonly Saved<bool> enabled = new("_KeyShakeIsEnable_ShakeManager");
    readonly Dictionary<ShakeKind, double> lastShake = [];

    public static ShakeManager Instance => RunningGame.Get<ShakeManager>();

    /// <summary>Once, at the start: from then on every tap that does something is felt.</summary>
    public void Load() => RunningGame.Current.Screen.Pointer.Clicked += () => Shake(ShakeKind.small, Pause);

    public bool IsSupported() => NativeSdkBridge.CanVibrate();
    public bool IsEnabled() => enabled;
    public void SetEnabled(bool on) => enabled.Value = on;

    /// <summary>Small and big ones rest each by itself.</summary>
    public void Shake(ShakeKind kind, float minInterval)
    {
        if (!IsSupported() || !enabled || lastShake.TryGetValue(kind, out var last) && Clock.Time <= last + minInterval) return;
        lastShake[kind] = Clock.Time;
        NativeSdkBridge.Vibrate((int)kind);
        if (RunningGame.Current.IsInsideEditor) AudioManager.Instance.PlaySound($"shake_{kind}");
    }
}

public enum ShakeKind { small, big }
