using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>From the home screen: the way to three crowns, and how far the player is on it.</summary>
public sealed class PushLvTipWindow_Prize : WindowBase
{
    const float Pause = .5f, Moves = .2f;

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

    /// <summary>By the opener. Without something to play the window is just closed.</summary>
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
        Stand(0);
        var crowns = PushLevelManager.Instance.Crowns;
        After(Pause, () => Tween.To(this, Moves, float.Lerp, static () => 0, Stand, PlaceOf(crowns)).Ease(Ease.OutBack).Then(() => mBgList.Show(crowns)));
    }

    /// <summary>Over the middle of what that crown brings.</summary>
    static float PlaceOf(int crowns) => crowns == 0 ? 0 : (2 * crowns - 1) / (2f * PushLevelManager.MostCrowns);

    void Stand(float place)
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
