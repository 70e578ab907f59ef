namespace Cubegrove.Game.Events;

sealed class TipSamples : Samples
{
    public TipSamples()
    {
        Window<AchievementTipWindow>(static window => window.After(.2f, () =>          // when the layout knows the size of the screen
        {
            foreach (var (place, kind) in Enum.GetValues<CollectTipKind>().Index())
                window.ShowTip(new(kind, place, new(120 + place % 3 * 220, 300 + place / 3 * 110)));
        }));
        Window<BellCollectWindow>(static window =>
            window.After(.2f, () => window.Launch(CollectTipKind.bell, 3, [new(360, 900), new(120, 600), new(600, 200)], null)));
        Scene("RisingBubbles", static _ => RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"), new BubbleEffectWidget(40)));
    }
}
