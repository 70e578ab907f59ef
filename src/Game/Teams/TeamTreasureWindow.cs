using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

/// <summary>A team collects together, and opens three chests.</summary>
[Draft]
public sealed partial class TeamTreasureWindow : WindowBase
{
    public void Show(string name, int icon, int progress, int all, IReadOnlyList<Ranked> members)
    {
        mTeamIcon.Show(icon);
        mTextTeamName.Show(name);
        mImageProgress.Show(progress, all);
        for (var i = 0; i < mBoxList.Length; i++) mBoxList[i].Show(all * (i + 1) / mBoxList.Length, progress);
        mScrollRect.Show(members);
        ShowClaim(false);
    }

    /// <summary>When it is over and something waits, there is no other way out.</summary>
    public void ShowClaim(bool waits)
    {
        (mBottomGroup.Active, mButtonClose.Active) = (waits, !waits);
        if (waits) GameUtils.SlideIn(mBottomGroup, new(0, -500), delay: .3f);
    }
}

/// <summary>One of the chests, over the point of the bar at which it opens.</summary>
public sealed class TeamTreasureBoxElement : Node
{
    readonly Picture mRays = new("ui/rays") { Width = 210, Floats = true };
    readonly Button mButtonBox;
    readonly Badge mTextRequireNum = Badge(Gold);

    public TeamTreasureBoxElement(string chest, float place)
    {
        Anchor = new(place, 0);
        Add(mRays, mButtonBox = PictureButton(chest, Large).With(mTextRequireNum.At(Bottom, over: 20)));
    }

    protected override void OnCreated() => mRays.Attach(new LightSelfRotate());

    public void Show(int needed, int progress)
    {
        mTextRequireNum.Caption.Show(needed);
        mRays.Active = progress >= needed;
        if (mRays.Active && mButtonBox.Get<FreeAnimation>() == null) mButtonBox.Attach(new FreeAnimation());
    }
}
