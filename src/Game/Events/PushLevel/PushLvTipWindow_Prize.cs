using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Opened from the home screen: shows which free bombs crowns bring, and how many crowns the player has.</summary>
public sealed class PushLvTipWindow_Prize : WindowBase
{
    const float SecondsBeforeMove = .5f, MoveSeconds = .2f;

    readonly CrownSteps mBgList = new();
    readonly Bar mFG = Bar();
    readonly Portrait mSign = Portrait();
    readonly Button mButtonPlay = Button(Green, "Play", size: Large), mButtonContinue = Button(Green, "Continue", size: Large);
    Action? onPlay, onContinue;

    public PushLvTipWindow_Prize() : base("MysteriousTreasure")
    {
        (mSign.Floats, mSign.Width, mSign.Height) = (true, 78, 78);
        Fill(
            mFG.With(mSign),
            mBgList,
            Paragraph("pushLvText", Large),
            Buttons(mButtonPlay, mButtonContinue));
    }

    /// <summary>Sets what happens when the player leaves the window. Without <paramref name="onPlay"/> there is no play button.</summary>
    public void SetCallbacks(Action? onPlay, Action? onContinue = null)
    {
        (this.onPlay, this.onContinue) = (onPlay, onContinue);
        (mButtonPlay.Active, mButtonContinue.Active) = (onPlay != null, onPlay == null);
    }

    protected override void OnCreated()
    {
        mButtonPlay.OnTap(() => Close(onPlay));
        mButtonContinue.Clicked += OnClose;
    }

    protected override void OnShown()
    {
        mSign.ShowPlayer();
        mBgList.Show(0);
        MovePlayer(0);
        var crowns = PushLevelManager.Instance.Crowns;
        After(SecondsBeforeMove, () =>
            Tween.To(this, MoveSeconds, float.Lerp, static () => 0, MovePlayer, PositionOf(crowns)).Ease(Ease.OutBack)
                .Then(() => mBgList.Show(crowns)));
    }

    /// <summary>
    /// Position of the player's portrait on the bar, from 0 to 1. It is above the middle of the step for that number of crowns.
    /// </summary>
    static float PositionOf(int crowns) => crowns == 0 ? 0 : (2 * crowns - 1) / (2f * PushLevelManager.MaxCrowns);

    void MovePlayer(float place)
    {
        mFG.PartTo(place, 0);
        mSign.Anchor = new(place, .5f);
    }

    protected override void OnClose()
    {
        PlayClick();
        Close(onContinue);
    }
}
