namespace Cubegrove.Game.Rewards;

/// <summary>A gift for each of seven days in a row.</summary>
public sealed partial class SignInWindow : WindowBase
{
    public void Show(int today, params ReadOnlySpan<Prize> gifts)
    {
        for (var day = 0; day < gifts.Length; day++) mElementList[day].Show(day + 1, today, gifts[day]);
    }
}

public sealed partial class DayElement : Element
{
    public void Show(int day, int today, Prize gift)
    {
        mBG.Image = day == today ? "ui/plate-gold" : "ui/plate-cream";
        mTextDay.Say("Day", day);
        mIcon.Image = gift.Picture;
        mTextNum.Show(gift.Count);
        mHasGet.Active = day < today;
    }
}
