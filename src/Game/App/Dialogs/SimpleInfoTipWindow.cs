namespace Cubegrove.Game.App;

/// <summary>Short message that pops up, rises and disappears by itself. Taps pass through it.</summary>
public sealed partial class SimpleInfoTipWindow : WindowBase
{
    const float Start = -60, Popped = -44, Risen = 36;

    Sequence? rise;

    /// <summary>Shows an entry of the text table in the player's language. Shows nothing if there is no such entry.</summary>
    public static void Tell(string key, params object[] values)
    {
        if (LocalizationManager.Instance.GetText(key) != null) ShowText(RunningGame.Current.Assets.Words.Localise(key, values));
    }

    /// <summary>Shows a text as it is. Used for the Chinese messages to designers.</summary>
    public static void ShowText(string text)
    {
        if (PanelHelper.Instance != null) PanelHelper.ShowPanel<SimpleInfoTipWindow>(window => window.ShowTip(text));
    }

    /// <summary>Shows a text as it is. Restarts the animation if another message is still visible.</summary>
    public void ShowTip(string text)
    {
        rise?.Kill();
        mTextTip.Show(text);
        (mTip.Active, mTip.Position, mTip.Scale) = (true, new(0, Start), new(.1f));
        rise = new Sequence(this)
            .Append(mTip.ScaleTo(1, .2f).Ease(Ease.OutBack)).Join(mTip.MoveYTo(Popped, .2f).Ease(Ease.Linear))
            .Append(mTip.MoveYTo(Risen, 1).Ease(Ease.Linear))
            .Pause(1);
        rise.Then(EndTip);
    }

    void EndTip() => mTip.Active = false;

    protected override void OnHidden()
    {
        rise?.Kill();
        EndTip();
    }
}
