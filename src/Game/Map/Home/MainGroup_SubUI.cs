using Cubegrove.Game.Player;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Map;

/// <summary>A page of the home screen. Only pages that can be seen are open; nothing runs in the others.</summary>
public abstract class MainGroup_SubUI : Node
{
    const float Edge = 14;

    /// <summary>Pages set them when they are created.</summary>
    protected Action? mAc_Open, mAc_Close;

    /// <summary>Keeps clear of notches and of the bar below. What lies behind it fills the page.</summary>
    readonly Node mUI = new() { Wide = true, Tall = true };

    protected MainGroup_SubUI() => (Wide, Tall, Active) = (true, true, false);

    /// <summary>The one call of each layout: what is on the page.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts)
    {
        Add(mUI.With(parts));
        foreach (var list in All<Scroll>().ToArray()) list.Attach(new TurnsPage());
    }

    /// <summary>What is scrolled by drags that don't turn the page.</summary>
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

    /// <summary>Before the player meets others there, once. Whoever only passes by on the way to another page is not asked.</summary>
    /// <returns>Whether there is something to wait for.</returns>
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
