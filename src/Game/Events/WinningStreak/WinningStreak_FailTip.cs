using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Part of windows in which the player can give up a level. Shows the steps around the player and the next gifts.</summary>
public sealed class WinningStreak_FailTip : Node
{
    readonly WinningStreak_FailTip_Element[] mElementList = Many<WinningStreak_FailTip_Element>(5);

    public WinningStreak_FailTip() => Add(Column(Well(Row(mElementList).Gap(Small)), Paragraph("WinStreakTip")).Wide());

    static WinningStreakDataManager Streak => WinningStreakDataManager.Instance;

    /// <summary>Called by the surrounding window whenever it is shown. Hides the node if there is no streak to lose.</summary>
    public void Refresh()
    {
        Active = Streak.IsValid && Streak.Progress > 0 && Streak.Progress < Streak.MaxProgress;
        if (!Active) return;
        var first = Math.Clamp(Streak.Progress - 2, 1, Streak.MaxProgress - mElementList.Length + 1);
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Show(first + i);
    }
}

/// <summary>Shows a step: the player, a gift or the number of the step.</summary>
public sealed class WinningStreak_FailTip_Element : Node
{
    const float Size = 96;

    readonly Portrait mImageIcon = Portrait(Large);
    readonly Picture mBox = new("streak/gift-1") { Width = Size };
    readonly WinningStreakLvPoint mProgressGroup = new();

    public WinningStreak_FailTip_Element()
    {
        (Width, Height, mImageIcon.Width) = (Size, Size, Size);
        Add(mProgressGroup, mBox, mImageIcon);
    }

    public void Show(int step)
    {
        var streak = WinningStreakDataManager.Instance;
        var unclaimed = WinningStreakDataManager.Prizes.Skip(streak.GetPrizeCount);
        var prize = step > streak.Progress ? unclaimed.FirstOrDefault(prize => prize.Step == step) : null;
        mImageIcon.Active = step == streak.Progress;
        mBox.Active = prize != null;
        mProgressGroup.Active = !mImageIcon.Active && !mBox.Active;
        if (prize != null) mBox.Image = $"streak/gift-{prize.BoxLook}";
        mProgressGroup.Show(step);
        mProgressGroup.SetPassed(step < streak.Progress);
        mImageIcon.ShowPlayer();
    }
}
