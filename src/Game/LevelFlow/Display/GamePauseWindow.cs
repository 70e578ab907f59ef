namespace Cubegrove.Game.LevelFlow;

/// <summary>Folds out of the pause button: quit, sound, music, and back into the game.</summary>
public sealed partial class GamePauseWindow : WindowBase
{
    const float Dark = .8f, Fold = .2f, Step = ButtonSize + Between;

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
        (mUI.IsNumb, mMenu.Active, mBlackBG.Alpha) = (false, true, 0);
        mBlackBG.FadeTo(Dark, Fold);
        mImageBG.Height = Folded;
        GrowTo(Unfolded);
        foreach (var (place, button) in FoldedButtons.Index())
        {
            (button.Position.Y, button.Scale) = (-Step * (place + 1), new(.8f));
            button.MoveYTo(0, Fold).Ease(Ease.OutSine);
            button.ScaleTo(1, Fold).Ease(Ease.OutSine);
        }
        ShowSwitches();
    }

    protected override void OnUpdate() => mUI.Pad = DisplayEdges.Now;

    void GrowTo(float height) => Tween.To(mImageBG, Fold, float.Lerp, () => mImageBG.Height, value => mImageBG.Height = value, height).Ease(Ease.OutSine);

    void ShowSwitches()
    {
        var settings = AudioManager.Instance.GetSettings();
        Show(mButtonSound, settings.soundMuted);
        Show(mButtonMusic, settings.musicMuted);

        static void Show(Button button, bool isMuted) => button.Image = isMuted ? "ui/round-grey" : "ui/round-blue";
    }

    /// <summary>The click comes first: whoever switches the sound off hears it once more.</summary>
    void Change(Action toggle)
    {
        PlayClick();
        toggle();
        ShowSwitches();
    }

    void OnQuitClicked()
    {
        mUI.IsNumb = true;
        After(.1f, () => mMenu.Active = false);
        After(.3f, () => Active = false);                    // by then the question has brought its own darkness
        QuitConfirmWindow.Ask();
    }

    void OnContinueClicked()
    {
        PlayClick();
        mUI.IsNumb = true;
        mBlackBG.FadeTo(0, Fold);
        GrowTo(Folded);
        foreach (var (place, button) in FoldedButtons.Index())
        {
            button.MoveYTo(-Step * (place + 1), Fold).Ease(Ease.OutSine);
            button.ScaleTo(.8f, Fold).Ease(Ease.OutSine);
        }
        After(.3f, () => Active = false);
    }
}
