using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Tutorials;

sealed class TutorialsSamples : Samples
{
    public TutorialsSamples()
    {
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_hammer));
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_rocket_cross), look: "cross");
        Window<GamePropGuideWindow>(static window => window.Setup(PrizeKind.prop_ferrisWheel), look: "ferris");
        Window<GuideSheet>(static window => window.LightUp((4, 4), (3, 4), (5, 4), (3, 5), (4, 5)));
    }
}
