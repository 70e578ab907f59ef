namespace Cubegrove.Game.App;

public enum InfoTipButtonMode { one_button, two_button }

/// <summary>Shows a message with one button, or a question with two.</summary>
public sealed partial class InfoTipWindow : WindowBase
{
    Action? onConfirm, onCancel;

    /// <summary>Sets the content. Title and captions are keys of the text table. An empty title hides the title ribbon.</summary>
    public void Setup(
        InfoTipButtonMode mode, Action? onConfirm, Action? onCancel, string titleKey, string text, string confirmKey, string cancelKey)
    {
        (this.onConfirm, this.onCancel) = (onConfirm, onCancel);
        HasTitle = titleKey != "";
        if (HasTitle) mTextTitle.Localise(titleKey);
        mTextDesc.Show(text);
        mButtonConfirm.Caption.Localise(confirmKey);
        mButtonCancel.Caption.Localise(cancelKey);
        mButtonCancel.Active = mode == InfoTipButtonMode.two_button;
    }

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonConfirm.Clicked += () => Answer(onConfirm);
        mButtonCancel.Clicked += OnClose;
    }

    /// <summary>Called by the back key, which only works if there is a "Cancel" button.</summary>
    protected override void OnClose()
    {
        if (mButtonCancel.Active) Answer(onCancel);
    }

    void Answer(Action? call)
    {
        PlayClick();
        Active = false;
        call?.Invoke();
    }
}
