namespace Cubegrove.Game.Rewards;

/// <summary>Twelve prizes around a chest; a light runs over them. Does not run yet.</summary>
[Draft]
public sealed partial class LuckTreasureBoxWindow : WindowBase
{
    public void Show(int luck, int of, int selected, IReadOnlyList<Prize> prizes)
    {
        mImageProgress.Show(luck, of);
        mTextLuckyValueNum.Show("");
        mButtonGold.Price.Show(100);
        mButtonContinue.Active = false;
        for (var i = 0; i < prizes.Count; i++) mElementList[i].Show(prizes[i], i == selected);
    }
}

public sealed partial class LuckTreasureBoxElement : Element
{
    public void Show(Prize prize, bool isSelected)
    {
        (mBG.Image, mIcon.Image) = (isSelected ? "luck/slot-lit" : prize.Picture == "icon_lucky_value" ? "ui/slot-green" : "ui/slot-blue", prize.Picture);
        mTextNum_1.Show(prize.Count);
    }
}
