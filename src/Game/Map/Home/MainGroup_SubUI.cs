using Cubegrove.Game.Player;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Map;

/// <summary>Base class of the pages of the home screen. Pages outside the screen are inactive, so that they cost no time.</summary>
public abstract class MainGroup_SubUI : Node
{
    const float Edge = 14;

    /// <summary>Called when the page becomes visible or hidden. Derived classes set them in OnCreated.</summary>
    protected Action? mAc_Open, mAc_Close;

    /// <summary>Container of the page's content. Its padding keeps the content clear of notches and of the tab bar.</summary>
    readonly Node mUI = new() { Wide = true, Tall = true };

    protected MainGroup_SubUI() => (Wide, Tall, Active) = (true, true, false);

    /// <summary>Adds the content of the page. Called once by the constructor of the derived class.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts)
    {
        Add(mUI.With(parts));
        foreach (var list in All<Scroll>().ToArray()) list.Attach(new PageDragForwarder());
    }

    /// <summary>List that vertical drags on the page scroll, or null if there is none.</summary>
    public virtual IDraggable? Scrolled => null;

    public void Open() => Active = true;
    public void Close() => Active = false;

    void FitToSafeArea()
    {
        var (top, bottom) = (SafeAreaManager.GetTopInset(), SafeAreaManager.GetBottomInset());
        mUI.Pad = new(Edge, Edge + top, Edge, TabBar.ReservedHeight + bottom);
    }

    protected override void OnShown()
    {
        FitToSafeArea();
        mAc_Open?.Invoke();
    }

    protected override void OnHidden() => mAc_Close?.Invoke();

    /// <summary>Asks once for the player's name, before a page shows other players. Waits until the player stays on the page.</summary>
    /// <param name="then">Called when the player has closed the name window.</param>
    /// <returns>True if the player has not been asked before.</returns>
    protected bool AskForName(MainTab page, Action then)
    {
        if (UserNameManager.Instance.HasInputName) return false;
        Run(Ask());
        return true;

        bool IsOnPage() => MainGroupWindow.Instance?.currentTab == page;

        IEnumerator<Wait> Ask()
        {
            do
            {
                yield return Wait.Until(IsOnPage);
                yield return Wait.Seconds(.3f);
            }
            while (!IsOnPage());
            UserNameManager.Instance.SetHasInputName(true);
            PanelHelper.ShowPanel<InputNameWindow>(window => window.SetOnClosed(then));
        }
    }
}
