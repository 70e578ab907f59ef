namespace Cubegrove.Game.Events;

/// <summary>Base of windows that explain an event: a picture, the time left, a few sentences, and a button that leads into it.</summary>
public abstract class InvitationWindow : WindowBase
{
    readonly Text mTextGreeting = Heading(), mTextDesc = Paragraph(size: Large);
    readonly TextButton mButtonPlay = Button(Green, size: Large);
    readonly Picture mLoading = Loading();
    Action? onPlay;

    /// <param name="writeTime">Writes the time left; null for the usual way.</param>
    protected InvitationWindow(string title, string picture, EventManager owner, Func<int, string>? writeTime = null) : base(title) => Fill(
        new Picture(picture) { Width = 500 },
        Countdown.New(owner.GetRemainingSeconds, writeTime),
        mTextGreeting,
        mTextDesc,
        Buttons(mButtonPlay),
        mLoading);

    /// <summary>The text of the rules, which may change while the event runs.</summary>
    protected abstract string Rules { get; }
    /// <summary>The values in the text of the rules.</summary>
    protected virtual object[] RulesArguments => [];
    /// <summary>A line above the rules.</summary>
    protected virtual string Greeting => "";
    protected virtual string Play => onPlay == null ? "Continue" : "Play";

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
        if (mTextGreeting.Active) mTextGreeting.Say(Greeting);
        mTextDesc.Say(Rules, RulesArguments);
        mButtonPlay.Caption.Say(Play);
    }

    /// <summary>True while the window waits for an answer, and shows that in place of the button.</summary>
    protected bool IsWaiting
    {
        get => mLoading.Active;
        set => (mLoading.Active, mButtonPlay.Active) = (value, !value);
    }
}
