using Cubegrove.Engine.Figures;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Shows the snowman that the player builds. With each claimed prize the snowman gets another part.
/// After the last prize he jumps to the map.
/// </summary>
public sealed partial class SnowmanActivityWindow : PrizeWindow, IHidesCoins
{
    const float EffectDelay = .34f, JumpSeconds = 1, JumpHeight = 500, ScaleOnMap = .4f, FadeSeconds = .3f;

    /// <summary>Duration of the growing animation for each stage.</summary>
    static readonly float[] GrowSeconds = [0, 1, .867f, .7f, .7f, .933f, 1.233f, 1, .9f, 1.233f, 1.233f];

    /// <summary>
    /// True if the last prize can be claimed or was claimed in this window. The snowman then jumps to the map when the window closes.
    /// </summary>
    bool jumpsToMap;

    static SnowmanManager Snowman => SnowmanManager.Instance;

    protected override void OnCreated() => mButtonBox.OnTap(() =>
    {
        if (Snowman.StagePrize is { } prize) mBubble.ShowPrizes(mButtonBox, prize.ToPrizes());
    });

    protected override void OnShown()
    {
        base.OnShown();
        Snowman.ShowCounter.Add();
        mSnowman.IsVisible = true;
        mSnowman.Figure.Play($"normal_stage{Snowman.CurStage}", loops: true);
        PrepareMove();
    }

    /// <summary>If the last prize can be claimed, scrolls the map behind the window to the place to which the snowman will jump.</summary>
    void PrepareMove()
    {
        if (!CanClaim || Snowman.CurStage < SnowmanManager.StageCount - 1) return;
        jumpsToMap = true;
        LevelMap.Instance?.ScrollToSnowman();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var target = Snowman.StageTarget;
        if (Snowman.IsDone) mText_2.Localise("Congratulations"); else mText_2.Localise("SnowManDesc_2", target);
        mProgressFG.Show(Snowman.IsDone ? target : Snowman.ProgressInCurStage, target);
        mButtonBox.Active = !Snowman.IsDone;
        mButtonBox.Image = $"streak/gift-{Snowman.CurStage + 1}";
    }

    // ---- claiming the prize of a stage

    protected override RewardBundle ClaimPrize() => Snowman.ClaimStagePrize();

    protected override void OnClaim()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        ShowPrize(ClaimPrize().ToItems(), coinsBefore, Grow);
    }

    void Grow()
    {
        PrepareMove();
        Refresh();
        mSnowman.Figure.Play($"grew_stage{Snowman.CurStage}");
        mSnowman.Figure.Queue($"normal_stage{Snowman.CurStage}", loops: true, delay: GrowSeconds[Snowman.CurStage]);
        After(EffectDelay, () =>
        {
            mOverlay.Burst("snowman-grows", on: mSnowman);
            AudioManager.Instance.PlaySound("sound_create");
        });
    }

    // ---- moving to the map

    protected override bool IsDone => Snowman.IsDone;

    /// <summary>Closes the window. If the snowman jumps to the map, nothing is left to play, and <paramref name="then"/> is null.</summary>
    protected override void Leave(Action? then)
    {
        if (jumpsToMap && LevelMap.Instance is { } map) JumpTo(map); else base.Leave(then);
    }

    /// <summary>Fades out the window, while the snowman jumps to his place on the map.</summary>
    void JumpTo(LevelMap map)
    {
        IsBlocked = true;
        var jumper = new Figure("snowman") { Scale = new(FigureScale) };
        mOverlay.Add(jumper);
        jumper.Position = jumper.PositionOn(mSnowman.Figure);
        jumper.Play(mSnowman.Figure.CurrentAnimation, loops: true);
        mSnowman.IsVisible = false;
        mUI.FadeTo(0, FadeSeconds);
        mBG.FadeTo(0, FadeSeconds);
        new Sequence(jumper)
            .Append(jumper.JumpTo(jumper.PositionAt(map.GetSnowmanScreenPos()), JumpHeight, JumpSeconds))
            .Join(jumper.ScaleTo(FigureScale * ScaleOnMap, JumpSeconds))
            .Then(() => Active = false);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        jumpsToMap = false;
        mOverlay.Clear();
        LevelMap.Instance?.RefreshSnowman();
    }
}
