using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show the progress to five wins in a row. Each win adds a part to a picture, and lights a lamp.</summary>
public abstract partial class SeriesWindow : PrizeWindow
{
    const float TwinkleSeconds = 1;

    /// <summary>Filled fraction of the bar after each number of wins. Above each of these positions is a lamp.</summary>
    static readonly float[] FillAfterWins = [0, .16f, .35f, .544f, .735f, 1];

    readonly SeriesManager series;
    readonly string picture, desc, done;

    public static float PartAfter(int wins) => FillAfterWins[Math.Clamp(wins, 0, SeriesManager.WinsForPrize)];

    protected override void OnCreated() => mBox.OnTap(() => mBubble.ShowPrizes(mBox, series.Prize.ToPrizes()));

    protected override void OnShown()
    {
        base.OnShown();
        Run(TwinkleLamps());
    }

    protected override RewardBundle ClaimPrize() => series.ClaimPrize();

    protected override void Refresh()
    {
        base.Refresh();
        var wins = Math.Min(series.Progress, SeriesManager.WinsForPrize);
        mScene.Image = $"series/{picture}-{wins}";
        mTextDesc.Localise(wins < SeriesManager.WinsForPrize ? desc : done);
        mImageProgress.PartTo(PartAfter(wins), .6f);
        mHasGet.Active = series.IsPrizeClaimed;
        mMarker.ShowPlayer();
        mMarker.Anchor = new(PartAfter(wins), 0);
        ShowLamps(areBright: true);
    }

    IEnumerator<Wait> TwinkleLamps()
    {
        for (var areBright = false; ; areBright = !areBright)
        {
            yield return Wait.Seconds(TwinkleSeconds);
            ShowLamps(areBright);
        }
    }

    /// <summary>Lights a lamp for each level that was won.</summary>
    void ShowLamps(bool areBright)
    {
        var lit = areBright ? "series/lamp-bright" : "series/lamp-on";
        foreach (var (i, lamp) in mNodes.Index()) lamp.Image = i < series.Progress ? lit : "series/lamp-off";
    }
}
