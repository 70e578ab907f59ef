namespace Cubegrove.Game.App;

/// <summary>Question with the answers "yes" and "no". Only "yes" has an effect.</summary>
public sealed partial class YesNoDialog : WindowBase
{
    Action? onYes;

    public void SetOnYes(string question, Action call)
    {
        mText.Show(question);
        onYes = call;
    }

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonYes.OnTap(OnYes);
        mButtonNo.Clicked += OnClose;
    }

    void OnYes()
    {
        Active = false;
        onYes?.Invoke();
    }
}
