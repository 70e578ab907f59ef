namespace Cubegrove.Game.Map;

/// <summary>A page of the home screen. Only pages that can be seen are open; nothing runs in the others.</summary>
public abstract class MainGroup_SubUI : Node
{
    /// <summary>Pages set them when they are created.</summary>
    protected Action? mAc_Open, mAc_Close;

    protected MainGroup_SubUI() => (Wide, Tall, Active) = (true, true, false);

    /// <summary>What is scrolled by drags that don't turn the page.</summary>
    public virtual IDraggable? Scrolled => null;

    public void Open()
    {
        if (!Active) Active = true;
    }

    public void Close()
    {
        if (Active) Active = false;
    }

    protected override void OnShown() => mAc_Open?.Invoke();
    protected override void OnHidden() => mAc_Close?.Invoke();
}
