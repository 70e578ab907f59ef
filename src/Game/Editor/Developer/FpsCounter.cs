namespace Cubegrove.Game.Editor;

/// <summary>Collects the frame rate of each second to measure how evenly the game draws. Not used yet.</summary>
public sealed class FpsCounter
{
    const float LowRate = 50, HighestPlausibleRate = 100;
    const int MostSeconds = 3600;

    readonly List<float> rates = [];
    float elapsed;
    int frames;

    /// <summary>Called in each frame.</summary>
    /// <param name="seconds">Time since the previous frame; 0 while the game is paused, which restarts the measurement.</param>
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
    public int GetLowFpsCount() => rates.Count(static rate => rate < LowRate);

    /// <summary>Returns 0 for a rate that is too high to be true.</summary>
    static float Plausible(float rate) => rate <= HighestPlausibleRate ? rate : 0;
}
