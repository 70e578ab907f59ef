using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tutorials;

/// <summary>Presents a newly unlocked booster and gives the player some of them. Can only be closed by claiming them.</summary>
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
        mTextName.Say(name);
        mTextDesc.Say(says);
    }

    /// <summary>
    /// Claims the boosters and closes the window. The call set for its closing follows after the boosters' flight to the play button.
    /// </summary>
    void OnClaim()
    {
        GamePropGuideManager.Instance.Claim(propKind);
        var then = TakeOnClosed();
        Close();
        if (GamePropCollectWidget.Instance is { Shown: true } sky) sky.Play(propKind, then); else then?.Invoke();
    }
}
