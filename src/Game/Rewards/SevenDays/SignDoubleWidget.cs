using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows a prize, and offers more of it for watching a video.</summary>
public sealed partial class SignDoubleWidget : Element
{
    /// <summary>Seconds after which the next item appears.</summary>
    public const float BetweenItems = .1f;

    public event Action? Double, NoThanks;

    protected override void OnCreated()
    {
        mButtonDouble.Attach(new Breathing());
        mButtonDouble.Clicked += () => Answer(Double);
        mButtonNoThanks.Clicked += () => Answer(NoThanks);
    }

    static void Answer(Action? answer)
    {
        PlayClick();
        answer?.Invoke();
    }

    /// <param name="untilNoThanks">Seconds after which the player can decline the offer.</param>
    public void Show(IReadOnlyList<PrizeShowItem> items, float untilNoThanks)
    {
        (mButtons.IsVisible, mButtonNoThanks.IsVisible) = (false, false);
        for (var i = 0; i < mElementList.Length; i++)
        {
            mElementList[i].Active = i < items.Count;
            if (i < items.Count) mElementList[i].Show(items[i], i * BetweenItems);
        }
        After(items.Count * BetweenItems, () =>
        {
            (mButtons.IsVisible, mButtons.Scale) = (true, default);
            mButtons.ScaleTo(1, .25f).Ease(Ease.OutBack);
            After(untilNoThanks, () => mButtonNoThanks.IsVisible = true);
        });
    }
}

public sealed partial class SignDoubleElement : Element
{
    public void Show(PrizeShowItem item, float delay)
    {
        mIcon.Image = item.IconName;
        mTextNum.Show(item.Label != "" ? item.Label : $"×{item.CountText}");
        Scale = default;
        After(delay, () =>
        {
            ScaleTo(1, .3f).Ease(Ease.OutBack);
            PlayClick();
            mLight.Burst("reward");
        });
    }
}
