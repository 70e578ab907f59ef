namespace Cubegrove.Game.Events;

partial class LavaCompleteWindow
{
    readonly Text mTextGoldNum_Ain = Golden(Huge), mTextDesc = Label(Violet, size: Large);
    readonly Node mAinPrize;

    public LavaCompleteWindow() : base("LavaCompleteTittle", "TapToClaim", rows: 3) => FillAround(
        mAinPrize = Plate(Violet, Label(Violet, "LavaCompleteWinDesc", Large).Wide(), Picture("ui/coin", Large), mTextGoldNum_Ain),
        mTextDesc, Middle);
}

/// <summary>
/// Shown after the player has crossed the lava: the winners, and the player's share of the coins, which has already been given.
/// </summary>
public sealed partial class LavaCompleteWindow : LavaCrowdWindow
{
    protected override void OnShown()
    {
        var lava = LavaActivityManager.Instance;
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        if (lava.Winners.Count > 1) mTextDesc.Localise("LavaCompleteShareDesc", lava.Winners.Count - 1);
        else mTextDesc.Localise("GetAllPrize");
        GameUtils.Reveal(mImage_Prize, mAinPrize, mTextDesc);

        var users = lava.GetUsers();
        var winners = mContent.Show(lava.Winners.Select(id => users[id]));
        foreach (var (i, winner) in winners.Index()) After(.5f + .05f * i, () => winner.Active = true);
        ShowCloseHint(after: 1 + .05f * winners.Count);
        Run(CountCoins(lava.Share));
    }

    IEnumerator<Wait> CountCoins(int share)
    {
        mTextGoldNum_Ain.Show(0);
        yield return Wait.Seconds(.5f);
        yield return Tween.To(this, 1.5f, float.Lerp, static () => 0f, coins => mTextGoldNum_Ain.Show((int)coins), share)
            .Ease(Ease.InCubic);
        new Sequence(mAinPrize)
            .Append(mAinPrize.ScaleTo(1.1f, .2f).Ease(Ease.OutSine))
            .Append(mAinPrize.ScaleTo(1, .2f).Ease(Ease.OutSine));
        mOverlay.Celebrate(mTextGoldNum_Ain, "sound_gold_collect");
    }
}
