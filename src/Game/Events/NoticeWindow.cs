namespace Cubegrove.Game.Events;

/// <summary>Base of windows that say what an event will be about, and when. They invite; who wants to play waits for its first day.</summary>
public abstract class NoticeWindow : WindowBase
{
    /// <param name="picture">Stands in a showcase.</param>
    protected NoticeWindow(string title, string description, string picture, string days = "") : this(title, description, Showcase(Blue, picture), days) { }

    /// <param name="postcard">A picture with a frame of its own.</param>
    /// <param name="more">Below what it is about.</param>
    protected NoticeWindow(string title, string description, Node postcard, string days = "", params ReadOnlySpan<Node> more) : base(title)
    {
        var mTextTime = Pill("ui/clock");
        var mButtonContinue = Button(Green, "Continue", size: Large);
        mTextTime.Caption.Show(days);
        mTextTime.Active = days != "";
        mButtonContinue.Clicked += OnClose;
        Fill([postcard, mTextTime, Paragraph(description, Large), .. more, Buttons(mButtonContinue)]);
    }
}
