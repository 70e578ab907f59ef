using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>A stage of the pass with its two prizes; at the very end, the bank.</summary>
public sealed partial class PassElement : Element
{
    /// <summary>Out of sight on every screen.</summary>
    const float Away = 1200;
    const float Seconds = .5f;

    public int Stage { get; private set; }
    public Node FreePrize => mFree;

    protected override void OnCreated() => mIndexBG.Clicked += () => Nearest<PassWindow>()!.OnStageTapped(mIndexBG, Stage);

    /// <param name="climbed">How far the player has come, as far as it was shown: stages, and a part of the next.</param>
    /// <param name="isMarked">Here the player is.</param>
    public void Show(int stage, float climbed, bool isMarked)
    {
        Stage = stage;
        mTextIndex.Show(stage);
        var isBank = stage == PassStage.Count;
        mBonusBankElement.Active = isBank;
        (mFree.Active, mCash.Active, mIndexBG.Active) = (!isBank, !isBank, !isBank);
        if (!isBank)
        {
            mFree.Show(stage, isReached: stage < (int)climbed);
            mCash.Show(stage, isReached: stage < (int)climbed);
        }
        mPlayer.ShowPlayer();
        ShowMarker(isMarked);
        ShowClimbed(climbed);
    }

    /// <summary>Behind the last stage.</summary>
    public void ShowBank(int coins, float climbed)
    {
        Show(PassStage.Count, climbed, isMarked: false);
        mBonusBankElement.RefreshState(coins);
    }

    /// <summary>The rail between the stages is lit up to where the player stands: half way to the next.</summary>
    public void ShowClimbed(float climbed)
    {
        var part = Math.Clamp(climbed - Stage, 0, 1);
        mImage_V_Progress.Height = part * (Tallness + 4);
        mPlayer.Active = part < 1 && climbed >= Stage;
        mPlayer.Position.Y = (Stage == PassStage.Count ? OnBank : PlayerWidth / 2) - part * Tallness;
        mIndexBG.Image = part >= .5f ? "pass/stage" : mImage_Back.Active ? "pass/stage-now" : "pass/stage-dark";
    }

    // ---- the marker: two bolts hold the stage that is played for now

    void ShowMarker(bool isHere)
    {
        foreach (var part in (Node[])[mImage_Back, mLine_Top, mLine_Bottom])
        {
            part.KillTweens();
            (part.Active, part.Alpha, part.Position.X) = (isHere, 1, 0);
        }
    }

    public void OpenMarker()
    {
        SlideMarker(0, Away, alpha: 0);
        SoundThrottle.Instance.Play("sound_lock_open", .1f);
    }

    public void CloseMarker()
    {
        ShowMarker(true);
        mImage_Back.Alpha = 0;
        SlideMarker(Away, 0, alpha: 1);
        SoundThrottle.Instance.Play("sound_lock_close", .1f);
    }

    void SlideMarker(float from, float to, float alpha)
    {
        (mLine_Top.Position.X, mLine_Bottom.Position.X) = (-from, from);
        mLine_Top.MoveXTo(-to, Seconds).Ease(Ease.OutSine);
        mLine_Bottom.MoveXTo(to, Seconds).Ease(Ease.OutSine);
        mImage_Back.FadeTo(alpha, Seconds).Ease(Ease.OutSine);
    }
}
