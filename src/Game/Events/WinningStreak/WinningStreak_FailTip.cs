using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>For windows in which a player may give up: the piece of the way on which he stands, and what lies just before him.</summary>
public sealed class WinningStreak_FailTip : Node
{
    readonly WinningStreak_FailTip_Element[] mElementList = Many<WinningStreak_FailTip_Element>(5);

    public WinningStreak_FailTip() => Add(Column(Well(Row(mElementList).Gap(Small)), Paragraph("WinStreakTip")).Wide());

    static WinningStreakDataManager Streak => WinningStreakDataManager.Instance;

    /// <summary>Whoever carries it calls this when shown. Without a streak to lose nothing is there.</summary>
    public void Refresh()
    {
        Active = Streak.IsValid && Streak.Progress > 0 && Streak.Progress < Streak.MaxProgress;
        if (!Active) return;
        var first = Math.Clamp(Streak.Progress - 2, 1, Streak.MaxProgress - mElementList.Length + 1);
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Show(first + i);
    }
}

/// <summary>One step: the player on it, a gift that waits there, or its number.</summary>
public sealed class WinningStreak_FailTip_Element : Node
{
    const float Wideness = 96;

    readonly Portrait mImageIcon = Portrait(Large);
    readonly Picture mBox = new("streak/gift-1") { Width = Wideness };
    readonly WinningStreakLvPoint mProgressGroup = new();

    public WinningStreak_FailTip_Element()
    {
        (Width, Height, mImageIcon.Width) = (Wideness, Wideness, Wideness);
        Add(mProgressGroup, mBox, mImageIcon);
    }

    public void Show(int step)
    {
        var streak = WinningStreakDataManager.Instance;
        var prize = step > streak.Progress ? WinningStreakDataManager.Prizes.Skip(streak.GetPrizeCount).FirstOrDefault(prize => prize.Step == step) : null;
        mImageIcon.Active = step == streak.Progress;
        mBox.Active = prize != null;
        mProgressGroup.Active = !mImageIcon.Active && !mBox.Active;
        if (prize != null) mBox.Image = $"streak/gift-{prize.BoxLook}";
        mProgressGroup.Show(step);
        mProgressGroup.SetPassed(step < streak.Progress);
        mImageIcon.ShowPlayer();
    }
}
