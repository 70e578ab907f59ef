using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Tutorials;

/// <summary>Presents a booster that the player has just unlocked. Does not hand it over yet.</summary>
[Draft]
public sealed partial class GamePropGuideWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonClaim.Clicked += OnClose;
        mProp.Attach(new Breathing());
        mSpeech.Pip.Figure.Play("cheer", loops: true);
    }

    public void Setup(PrizeKind booster)
    {
        var (picture, name, says) = booster switch
        {
            PrizeKind.prop_rocket_cross => ("guide/rocket-cross", "CrossRemove", "CrossRocketGuideText"),
            PrizeKind.prop_ferrisWheel => ("guide/ferris", "Lollipop", "FerrisWheelGuideText"),
            _ => ("guide/hammer", "Hammer", "HammerGuideText"),
        };
        mProp.Image = picture;
        mTextName.Say(name);
        mTextDesc.Say(says);
    }
}
