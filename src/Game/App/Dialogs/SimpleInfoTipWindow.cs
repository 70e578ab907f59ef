namespace Cubegrove.Game.App;

/// <summary>A line that pops up, rises and goes by itself. It stops no taps.</summary>
public sealed partial class SimpleInfoTipWindow : WindowBase
{
    const float Start = -60, Popped = -44, Risen = 36;

    Sequence? rise;

    /// <summary>In the player's language. A text that is missing tells nothing.</summary>
    public static void Tell(string key, params object[] values)
    {
        if (LocalizationManager.Instance.GetText(key) != null) Say(RunningGame.Current.Assets.Words.Say(key, values));
    }

    /// <summary>Text for designers, who all read Chinese.</summary>
    public static void Say(string text)
    {
        if (PanelHelper.Instance != null) PanelHelper.ShowPanel<SimpleInfoTipWindow>(window => window.ShowTip(text));
    }

    /// <summary>These very letters; a tip that is still there starts anew.</summary>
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
