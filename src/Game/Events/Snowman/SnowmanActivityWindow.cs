using Cubegrove.Engine.Figures;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The yard in which the snowman is built. Whoever takes the present of a stage sees him get the next thing; with the last one he leaves for the map.</summary>
public sealed partial class SnowmanActivityWindow : PrizeWindow, ICoversCoins
{
    const float Lands = .34f, JumpSeconds = 1, JumpHeight = 500, OnMap = .4f, Fades = .3f;

    /// <summary>How long the snowman grows, for each stage.</summary>
    static readonly float[] GrowSeconds = [0, 1, .867f, .7f, .7f, .933f, 1.233f, 1, .9f, 1.233f, 1.233f];

    /// <summary>He was finished before the player's eyes.</summary>
    bool movesToMap;

    static SnowmanManager Snowman => SnowmanManager.Instance;

    protected override void OnCreated() => mButtonBox.OnTap(() =>
    {
        if (Snowman.StagePrize is { } prize) mBubble.ShowPrizes(mButtonBox, prize.ToPrizes());
    });

    protected override void OnShown()
    {
        base.OnShown();
        Snowman.Showings.Add();
        mSnowman.Seen = true;
        mSnowman.Figure.Play($"normal_stage{Snowman.CurStage}", loops: true);
        LookAtMap();
    }

    /// <summary>Behind the window the map goes to where he will stand.</summary>
    void LookAtMap()
    {
        if (!CanClaim || Snowman.CurStage < SnowmanManager.StageCount - 1) return;
        movesToMap = true;
        LevelMap.Instance?.ScrollToSnowman();
    }

    protected override void Refresh()
    {
        base.Refresh();
        var target = Snowman.StageTarget;
        if (Snowman.IsDone) mText_2.Say("Congratulations"); else mText_2.Say("SnowManDesc_2", target);
        mProgressFG.Show(Snowman.IsDone ? target : Snowman.ProgressInCurStage, target);
        mButtonBox.Active = !Snowman.IsDone;
        mButtonBox.Image = $"streak/gift-{Snowman.CurStage + 1}";
    }

    // ---- a stage is done

    protected override RewardBundle ClaimPrize() => Snowman.ClaimStagePrize();

    protected override void OnClaim()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        ShowPrize(ClaimPrize().ToItems(), coinsBefore, Grow);
    }

    void Grow()
    {
        LookAtMap();
        Refresh();
        mSnowman.Figure.Play($"grew_stage{Snowman.CurStage}");
        mSnowman.Figure.Queue($"normal_stage{Snowman.CurStage}", loops: true, delay: GrowSeconds[Snowman.CurStage]);
        After(Lands, () =>
        {
            mSky.Burst("snowman-grows", on: mSnowman);
            AudioManager.Instance.PlaySound("sound_create");
        });
    }

    // ---- he leaves

    protected override bool IsDone => Snowman.IsDone;

    protected override void Leave(Action? then)
    {
        if (movesToMap && LevelMap.Instance is { } map) JumpTo(map); else base.Leave(then);
    }

    /// <summary>All else fades, and he leaps onto his place.</summary>
    void JumpTo(LevelMap map)
    {
        IsBlocked = true;
        var jumper = new Figure("snowman") { Scale = new(Larger) };
        mSky.Add(jumper);
        jumper.Position = jumper.PositionOn(mSnowman.Figure);
        jumper.Play(mSnowman.Figure.Does, loops: true);
        mSnowman.Seen = false;
        mUI.FadeTo(0, Fades);
        mBG.FadeTo(0, Fades);
        new Sequence(jumper).Append(jumper.JumpTo(jumper.PositionAt(map.GetSnowmanScreenPos()), JumpHeight, JumpSeconds)).Join(jumper.ScaleTo(Larger * OnMap, JumpSeconds)).Then(() => Active = false);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        movesToMap = false;
        mSky.Clear();
        LevelMap.Instance?.RefreshSnowman();
    }
}
