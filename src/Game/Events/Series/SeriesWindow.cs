using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show five wins in a row: each lights up more of a picture, and brings the player nearer to the present.</summary>
public abstract partial class SeriesWindow : PrizeWindow
{
    const float Twinkle = 1;

    /// <summary>How full the way is after each win. A lamp stands there.</summary>
    static readonly float[] Way = [0, .16f, .35f, .544f, .735f, 1];

    readonly SeriesManager series;
    readonly string picture, desc, done;

    public static float PartAfter(int wins) => Way[Math.Clamp(wins, 0, SeriesManager.Wins)];

    protected override void OnCreated() => mBox.OnTap(() => mBubble.ShowPrizes(mBox, series.Prize.ToPrizes()));

    protected override void OnShown()
    {
        base.OnShown();
        Run(TwinkleOn());
    }

    protected override RewardBundle ClaimPrize() => series.ClaimPrize();

    protected override void Refresh()
    {
        base.Refresh();
        var wins = Math.Min(series.Progress, SeriesManager.Wins);
        mScene.Image = $"series/{picture}-{wins}";
        mTextDesc.Say(wins < SeriesManager.Wins ? desc : done);
        mImageProgress.PartTo(PartAfter(wins), .6f);
        mHasGet.Active = series.IsTaken;
        mMarker.ShowPlayer();
        mMarker.Anchor = new(PartAfter(wins), 0);
        ShowLamps(areBright: true);
    }

    IEnumerator<Wait> TwinkleOn()
    {
        for (var areBright = false; ; areBright = !areBright)
        {
            yield return Wait.Seconds(Twinkle);
            ShowLamps(areBright);
        }
    }

    /// <summary>Lights a lamp for each level that was won.</summary>
    void ShowLamps(bool areBright)
    {
        foreach (var (i, lamp) in mNodes.Index()) lamp.Image = i >= series.Progress ? "series/lamp-off" : areBright ? "series/lamp-bright" : "series/lamp-on";
    }
}
