using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The player on the way up, with the number of wins in a row.</summary>
public sealed class WinningStreakAin : Node
{
    readonly Picture mRays = new("ui/rays") { Width = 330, Floats = true };
    readonly Friend mImageIcon = new("friend/cup", width: 118, head: .86f);
    readonly Badge mTextProgress = Badge(Red);

    public WinningStreakAin()
    {
        (Floats, Height, Position) = (true, 180, new(0, 34));
        Add(mRays, mImageIcon, mTextProgress.At(Bottom, over: 4));
    }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mImageIcon.Attach(new Hopping());
    }

    public void Show(int progress)
    {
        mImageIcon.Show(UserPortraitManager.Instance.PortraitId);
        mTextProgress.Caption.Show(progress);
    }
}
