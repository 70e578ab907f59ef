namespace Cubegrove.Game.Events;

/// <summary>Base of windows that explain an event, with a picture, the remaining time, the rules, and a button to play.</summary>
public abstract class InvitationWindow : WindowBase
{
    protected readonly Picture mPicture;
    readonly Text mTextGreeting = Heading(), mTextDesc = Paragraph(size: Large);
    readonly TextButton mButtonPlay = Button(Green, size: Large);
    readonly Picture mLoading = Loading();
    Action? onPlay;

    /// <param name="formatTime">Formats the remaining seconds; null for the default format.</param>
    protected InvitationWindow(string title, string picture, EventManager owner, Func<int, string>? formatTime = null)
        : base(title) => Fill(
        mPicture = new Picture(picture) { Width = 500 },
        Countdown.New(owner.GetRemainingSeconds, formatTime),
        mTextGreeting,
        mTextDesc,
        Buttons(mButtonPlay),
        mLoading);

    /// <summary>Key of the text with the rules. It can change while the event runs.</summary>
    protected abstract string Rules { get; }
    /// <summary>Values for the placeholders in the text with the rules.</summary>
    protected virtual object[] RulesArguments => [];
    /// <summary>Key of a line above the rules; empty for none.</summary>
    protected virtual string Greeting => "";
    /// <summary>Key of the text on the play button.</summary>
    protected virtual string PlayTextKey => onPlay == null ? "Continue" : "Play";

    /// <summary>Sets what the play button does. Without this call it just closes the window.</summary>
    public void Setup(Action onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    protected override void OnCreated()
    {
        mTextGreeting.Lines = 2;
        mButtonPlay.OnTap(OnPlay);
    }

    protected virtual void OnPlay() => Close(onPlay);

    protected override void OnShown()
    {
        IsWaiting = false;
        Refresh();
    }

    protected override void OnHidden() => onPlay = null;

    protected override void Refresh()
    {
        mTextGreeting.Active = Greeting != "";
        if (mTextGreeting.Active) mTextGreeting.Localise(Greeting);
        mTextDesc.Localise(Rules, RulesArguments);
        mButtonPlay.Caption.Localise(PlayTextKey);
    }

    /// <summary>True while the window waits for an answer of the server. A loading symbol then replaces the button.</summary>
    protected bool IsWaiting
    {
        get => mLoading.Active;
        set => (mLoading.Active, mButtonPlay.Active) = (value, !value);
    }
}
