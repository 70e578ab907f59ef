namespace Cubegrove.Game.Events;

/// <summary>Base of windows that say what an event will be about, and when. They invite; who wants to play waits for its first day.</summary>
public abstract class NoticeWindow : ReadingWindow
{
    /// <param name="picture">Stands in a showcase.</param>
    protected NoticeWindow(string title, string description, string picture, string days = "") : this(title, description, Showcase(Blue, picture), days) { }

    /// <param name="postcard">A picture with a frame of its own.</param>
    /// <param name="more">Below what it is about.</param>
    protected NoticeWindow(string title, string description, Node postcard, string days = "", params ReadOnlySpan<Node> more)
        : base(title, "Continue", [postcard, Calendar(days), Paragraph(description, Large), .. more]) { }

    static Pill Calendar(string days)
    {
        var pill = Pill("ui/clock");
        pill.Caption.Show(days);
        pill.Active = days != "";
        return pill;
    }
}
