namespace Cubegrove.Game.Events;

sealed class WinningStreakSamples : Samples
{
    public WinningStreakSamples()
    {
        Window<WinningStreakWindow>(static window => window.Show(Steps, progress: 8, claimed: 5));
        Window<WinningStreakWindow>(static window => window.Show(Steps, progress: 27, claimed: 25), "Clouds");
        Window<WinningStreakWindow>(static window => window.Show(Steps, progress: 48, claimed: 45), "Top");
        Window<WinningStreakWindow>(static window => window.Show([.. Steps, .. Steps[1..], .. Steps[1..21]], progress: 72, claimed: 70), "Weekend");
    }

    static readonly int[] Steps = [.. Enumerable.Range(0, 51).Select(static step => step == 3 || step > 0 && step % 5 == 0 ? 1 + Math.Min(3, step / 15) : 0)];
}
