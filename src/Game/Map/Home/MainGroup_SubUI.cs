using Cubegrove.Game.Player;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Map;

/// <summary>Base class of the pages of the home screen. Only visible pages are active; the others run no updates.</summary>
public abstract class MainGroup_SubUI : Node
{
    const float Edge = 14;

    /// <summary>Called when the page becomes visible or hidden. Set by the derived class in OnCreated.</summary>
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

    /// <summary>List on the page that receives vertical drags, or null.</summary>
    public virtual IDraggable? Scrolled => null;

    public void Open() => Active = true;
    public void Close() => Active = false;

    void FitToSafeArea() => mUI.Pad = new(Edge, Edge + SafeAreaManager.GetTopInset(), Edge, TabBar.Room + SafeAreaManager.GetBottomInset());

    protected override void OnShown()
    {
        FitToSafeArea();
        mAc_Open?.Invoke();
    }

    protected override void OnHidden() => mAc_Close?.Invoke();

    /// <summary>Asks for the player's name, once, before a page shows other players. Waits until the player stays on the page.</summary>
    /// <returns>True if the name is still missing. <paramref name="then"/> is called when the name window closes.</returns>
    protected bool AskForName(MainTab page, Action then)
    {
        if (UserNameManager.Instance.HasInputName) return false;
        Run(Ask());
        return true;

        bool IsStillThere() => MainGroupWindow.Instance?.currentTab == page;

        IEnumerator<Wait> Ask()
        {
            do
            {
                yield return Wait.Until(IsStillThere);
                yield return Wait.Seconds(.3f);
            }
            while (!IsStillThere());
            UserNameManager.Instance.SetHasInputName(true);
            PanelHelper.ShowPanel<InputNameWindow>(window => window.SetOnClosed(then));
        }
    }
}
