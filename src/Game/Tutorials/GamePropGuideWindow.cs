using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tutorials;

/// <summary>Presents a newly unlocked booster and gives the player some of them. Only the "Claim" button closes the window.</summary>
public sealed partial class GamePropGuideWindow : WindowBase
{
    PrizeKind propKind = PrizeKind.prop_hammer;

    protected override void OnCreated()
    {
        (mButtonClose.Active, mAc_ESC) = (false, static () => { });
        mButtonClaim.OnTap(OnClaim);
        mProp.Attach(new Breathing());
        mSpeech.Pip.Figure.Play("cheer", loops: true);
    }

    public void Setup(PrizeKind booster)
    {
        propKind = booster;
        var (picture, name, says) = booster switch
        {
            PrizeKind.prop_rocket_cross => ("guide/rocket-cross", "CrossRemove", "CrossRocketGuideText"),
            PrizeKind.prop_ferrisWheel => ("guide/ferris", "FerrisWheel", "FerrisWheelGuideText"),
            _ => ("guide/hammer", "Hammer", "HammerGuideText"),
        };
        mProp.Image = picture;
        mTextName.Localise(name);
        mTextDesc.Localise(says);
    }

    /// <summary>
    /// Claims the boosters and closes the window. The boosters then fly to the play button. The callback for the closed window runs only
    /// after the flight, so that the next window doesn't cover it.
    /// </summary>
    void OnClaim()
    {
        GamePropGuideManager.Instance.Claim(propKind);
        var onClosed = TakeOnClosed();
        Close();
        if (GamePropCollectWidget.Instance is { Shown: true } overlay) overlay.Play(propKind, onClosed); else onClosed?.Invoke();
    }
}
