namespace Cubegrove.Game.Editor;

/// <summary>How evenly the game draws, measured over seconds. Nobody asks it yet.</summary>
public sealed class FpsCounter
{
    const float Slow = 50, Possible = 100;
    const int MostSeconds = 3600;

    readonly List<float> rates = [];
    float elapsed;
    int frames;

    /// <summary>In each frame; while time stands still, all begins anew.</summary>
    public void Sample(float seconds)
    {
        if (seconds == 0 || rates.Count == MostSeconds) rates.Clear();
        (elapsed, frames) = seconds == 0 ? (0, 0) : (elapsed + seconds, frames + 1);
        if (elapsed < 1) return;
        rates.Add(frames / elapsed);
        (elapsed, frames) = (0, 0);
    }

    public float GetMinFps() => Plausible(rates.DefaultIfEmpty().Min());
    public float GetMaxFps() => Plausible(rates.DefaultIfEmpty().Max());
    public float GetAverageFps() => Plausible(rates.DefaultIfEmpty().Average());
    public int GetLowFpsCount() => rates.Count(static rate => rate < Slow);

    static float Plausible(float rate) => rate <= Possible ? rate : 0;
}
