namespace Cubegrove.Game.Map;

/// <summary>A page of the home screen. Only pages that can be seen are open; nothing runs in the others.</summary>
public abstract class MainGroup_SubUI : Node
{
    protected Action? mAc_Open, mAc_Close;

    protected MainGroup_SubUI() => (Wide, Tall, Active) = (true, true, false);

    public bool IsOpen { get; private set; }

    /// <summary>What is scrolled by drags that don't turn the page.</summary>
    public virtual IDraggable? Scrolled => null;

    public void Open()
    {
        if (IsOpen) return;
        IsOpen = Active = true;
        mAc_Open?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = Active = false;
        mAc_Close?.Invoke();
    }
}
