namespace Cubegrove.Game.Events;

/// <summary>A hundred friends cross the lava, from stone to stone with each won level. Who arrives shares the treasure.</summary>
[Draft]
public sealed partial class LavaActivityWindow : WindowBase
{
    protected override void OnCreated() => mTextDesc.Lines = 2;

    /// <summary>Those who still take part stand on one of the stones; the ones behind it are gone.</summary>
    public void Show(int progress, int players, IReadOnlyList<int> friends)
    {
        for (var place = 0; place < mStoneElement.Length; place++)
        {
            mStoneElement[place].Active = place >= progress;
            mStoneElement[place].LookFrom(place - progress, LavaActivityManager.Stages - progress);
        }
        mStoneElement[progress].Place(friends);
        mTextProgress.Caption.Show($"{progress}/{LavaActivityManager.Stages}");
        mText_Player_Num.Caption.Show($"{players}/100");
        mTextDesc.Say("LavaActivityDesc", LavaActivityManager.Stages - progress);
    }

    /// <summary>So many of those who stand on the stone fall from it.</summary>
    public void Drop(int progress, int count) => mStoneElement[progress].Drop(count);
}
