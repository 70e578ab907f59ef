namespace Cubegrove.Game.LevelFlow;

/// <summary>Pause menu of a level, which unfolds from the pause button: quit, sound, music and continue.</summary>
public sealed partial class GamePauseWindow : WindowBase
{
    const float DarkAlpha = .8f, FoldSeconds = .2f, Step = ButtonSize + Between;

    Button[] FoldedButtons => [mButtonMusic, mButtonSound, mButtonRePlay];

    protected override void OnCreated()
    {
        mButtonRePlay.OnTap(OnQuitClicked);
        mButtonSound.Clicked += () => Change(AudioManager.Instance.ToggleSound);
        mButtonMusic.Clicked += () => Change(AudioManager.Instance.ToggleMusic);
        mButtonContinue.Clicked += OnContinueClicked;
        ButtonListener.Get(mBlackBG, scaleOnPress: false).onClick = _ => OnContinueClicked();
    }

    protected override void PopIn() { }

    protected override void OnShown()
    {
        (mUI.IgnoresTaps, mMenu.Active, mBlackBG.Alpha) = (false, true, 0);
        mBlackBG.FadeTo(DarkAlpha, FoldSeconds);
        mImageBG.Height = Folded;
        GrowTo(Unfolded);
        foreach (var (place, button) in FoldedButtons.Index())
        {
            (button.Position.Y, button.Scale) = (-Step * (place + 1), new(.8f));
            button.MoveYTo(0, FoldSeconds).Ease(Ease.OutSine);
            button.ScaleTo(1, FoldSeconds).Ease(Ease.OutSine);
        }
        ShowSwitches();
    }

    protected override void OnUpdate() => mUI.Pad = DisplayEdges.Now;

    void GrowTo(float height)
    {
        var grow = Tween.To(mImageBG, FoldSeconds, float.Lerp, () => mImageBG.Height, value => mImageBG.Height = value, height);
        grow.Ease(Ease.OutSine);
    }

    void ShowSwitches()
    {
        var settings = AudioManager.Instance.GetSettings();
        Show(mButtonSound, settings.soundMuted);
        Show(mButtonMusic, settings.musicMuted);

        static void Show(Button button, bool isMuted) => button.Image = isMuted ? "ui/round-grey" : "ui/round-blue";
    }

    /// <summary>Changes a setting. Plays the click first, because it couldn't be heard after the sound has been switched off.</summary>
    void Change(Action toggle)
    {
        PlayClick();
        toggle();
        ShowSwitches();
    }

    void OnQuitClicked()
    {
        mUI.IgnoresTaps = true;
        After(.1f, () => mMenu.Active = false);
        After(.3f, () => Active = false);                    // the next window has darkened the stage by then
        QuitConfirmWindow.Ask();
    }

    void OnContinueClicked()
    {
        PlayClick();
        mUI.IgnoresTaps = true;
        mBlackBG.FadeTo(0, FoldSeconds);
        GrowTo(Folded);
        foreach (var (place, button) in FoldedButtons.Index())
        {
            button.MoveYTo(-Step * (place + 1), FoldSeconds).Ease(Ease.OutSine);
            button.ScaleTo(.8f, FoldSeconds).Ease(Ease.OutSine);
        }
        After(.3f, () => Active = false);
    }
}
