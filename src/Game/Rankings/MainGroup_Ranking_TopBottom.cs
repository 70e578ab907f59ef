using Cubegrove.Game.Map;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Buttons that scroll a long list to its top or bottom. They appear when the player scrolls the list, and fade some seconds
/// afterwards.
/// </summary>
public sealed class MainGroup_Ranking_TopBottom : Node
{
    const double SecondsShown = 3;

    readonly Scroll mScrollRect;
    readonly TextButton mButtonTop = Button(Violet, "Top"), mButtonBottom = Button(Violet, "Bottom");
    double fadesAt = double.MaxValue;

    public MainGroup_Ranking_TopBottom(Scroll list)
    {
        (mScrollRect, Wide, Tall) = (list, true, true);
        Add(mButtonTop.In(Top), mButtonBottom.In(Bottom));
        HideButtons();
    }

    protected override void OnCreated()
    {
        mButtonTop.Clicked += () => JumpTo(0, mButtonTop);
        mButtonBottom.Clicked += () => JumpTo(mScrollRect.MaxOffset, mButtonBottom);
        mScrollRect.Moved += OnScrolled;
    }

    protected override void OnHidden() => HideButtons();

    public void HideButtons() => mButtonTop.Active = mButtonBottom.Active = false;

    void OnScrolled()
    {
        if (MainGroupWindow.Instance is not { dragAxis: DragAxis.vertical }) return;
        mScrollRect.KillTweens();                            // the drag stops a jump
        RefreshButtons();
    }

    void RefreshButtons()
    {
        Show(mButtonTop, mScrollRect.Offset > 0);
        Show(mButtonBottom, mScrollRect.Offset < mScrollRect.MaxOffset);
        fadesAt = Clock.Time + SecondsShown;
    }

    static void Show(Node button, bool isUseful)
    {
        button.KillTweens();
        (button.Active, button.Alpha) = (isUseful, 1);
    }

    protected override void OnUpdate()
    {
        if (Clock.Time <= fadesAt) return;
        fadesAt = double.MaxValue;
        foreach (var button in Children) button.FadeTo(0, .25f).Then(() => button.Active = false);
    }

    void JumpTo(float offset, Node button)
    {
        PlayClick();
        button.Active = false;
        mScrollRect.Speed = 0;
        Tween.To(mScrollRect, .5f, float.Lerp, () => mScrollRect.Offset, value => mScrollRect.Offset = value, offset)
            .Ease(Ease.OutSine)
            .Then(RefreshButtons);
    }
}
