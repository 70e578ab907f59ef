using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Row of the season pass: a stage with its two prizes, or the bank after the last stage.</summary>
public sealed partial class PassElement : Element
{
    /// <summary>Distance to which the bars of the frame move to be outside every screen.</summary>
    const float OffScreen = 1200;
    const float SlideSeconds = .5f;

    public int Stage { get; private set; }
    public Node FreePrize => mFree;

    protected override void OnCreated() => mIndexBG.Clicked += () => Nearest<PassWindow>()!.OnStageTapped(mIndexBG);

    /// <param name="shownStage">Stage at which the window shows the player, with a fraction during the move to the next stage.</param>
    /// <param name="isFramed">True for the current stage, which has a frame.</param>
    public void Show(int stage, float shownStage, bool isFramed)
    {
        Stage = stage;
        mTextIndex.Show(stage);
        var isBank = stage == PassStage.Count;
        mBonusBankElement.Active = isBank;
        (mFree.Active, mCash.Active, mIndexBG.Active) = (!isBank, !isBank, !isBank);
        if (!isBank)
        {
            mFree.Show(stage, isReached: stage < (int)shownStage);
            mCash.Show(stage, isReached: stage < (int)shownStage);
        }
        mPlayer.ShowPlayer();
        ShowFrame(isFramed);
        ShowPlayerAt(shownStage);
    }

    /// <summary>Shows the bank, in the row after the last stage.</summary>
    public void ShowBank(int coins, float shownStage)
    {
        Show(PassStage.Count, shownStage, isFramed: false);
        mBonusBankElement.RefreshState(coins);
    }

    /// <summary>Fills the rail between the stages up to the player's position, and moves the portrait there.</summary>
    public void ShowPlayerAt(float shownStage)
    {
        var part = Math.Clamp(shownStage - Stage, 0, 1);
        mImage_V_Progress.Height = part * (RowHeight + 4);
        mPlayer.Active = part < 1 && shownStage >= Stage;
        mPlayer.Position.Y = (Stage == PassStage.Count ? PlayerHeightOnBank : PlayerWidth / 2) - part * RowHeight;
        mIndexBG.IgnoresTaps = shownStage > Stage;           // there is nothing to explain about a passed stage
        mIndexBG.Image = part >= .5f ? "pass/stage" : mImage_Back.Active ? "pass/stage-now" : "pass/stage-dark";
    }

    // ---- the frame around the player's current stage: a bar above the row and one below it

    void ShowFrame(bool isFramed)
    {
        foreach (var part in (Node[])[mImage_Back, mLine_Top, mLine_Bottom])
        {
            part.KillTweens();
            (part.Active, part.Alpha, part.Position.X) = (isFramed, 1, 0);
        }
    }

    /// <summary>Lets the two bars slide apart, out of the screen.</summary>
    public void OpenFrame()
    {
        SlideFrame(0, OffScreen, alpha: 0);
        SoundThrottle.Instance.Play("sound_lock_open", .1f);
    }

    public void CloseFrame()
    {
        ShowFrame(true);
        mImage_Back.Alpha = 0;
        SlideFrame(OffScreen, 0, alpha: 1);
        SoundThrottle.Instance.Play("sound_lock_close", .1f);
    }

    void SlideFrame(float from, float to, float alpha)
    {
        (mLine_Top.Position.X, mLine_Bottom.Position.X) = (-from, from);
        mLine_Top.MoveXTo(-to, SlideSeconds).Ease(Ease.OutSine);
        mLine_Bottom.MoveXTo(to, SlideSeconds).Ease(Ease.OutSine);
        mImage_Back.FadeTo(alpha, SlideSeconds).Ease(Ease.OutSine);
    }
}
