namespace Cubegrove.Game.Rewards;

/// <summary>The prize of today, twice for a video.</summary>
public sealed partial class SignDoubleWidget : Element
{
    public void Show(Prize[] prizes)
    {
        for (var i = 0; i < mElementList.Length; i++)
        {
            mElementList[i].Active = i < prizes.Length;
            if (i < prizes.Length) mElementList[i].Show(prizes[i]);
        }
    }

    protected override void OnCreated() => mButtonDouble.Attach(new Breathing());
}

public sealed partial class SignDoubleElement : Element
{
    public void Show(Prize prize)
    {
        mIcon.Image = prize.Picture;
        mTextNum.Show(prize.Count);
    }
}
