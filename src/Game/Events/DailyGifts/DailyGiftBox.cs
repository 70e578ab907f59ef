using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Present with a prize. It opens when the player taps it.</summary>
public sealed class DailyGiftBox : Node
{
    const float Side = 204, Larger = 1.6f, FallHeight = 900, FallSeconds = .2f;

    /// <summary>Invisible button over the whole present.</summary>
    public readonly Button TapArea = new("ui/blank") { Floats = true, Wide = true, Tall = true, Alpha = 0 };

    readonly Actor mGift;
    readonly Picture mIcon = new("ui/blank") { Width = 110 };
    readonly Text mTextNum = Golden(Huge);
    readonly Flow mElement;
    readonly Space mLight = Overlay();

    /// <param name="figure">Name of the animated figure. All presents of the window have the same.</param>
    /// <param name="skin">Skin of the figure, different for each present.</param>
    public DailyGiftBox(string figure, string skin)
    {
        (Width, Height, mGift) = (Side, Side + 150, new(figure, Side, Side, larger: Larger));
        mGift.Figure.Skin = skin;
        Add(mGift.In(Bottom), (mElement = Column(mIcon, mTextNum).Gap(Small)).In(Top), mLight, TapArea);
    }

    public void Hide() => (mGift.IsVisible, mElement.IsVisible, TapArea.IgnoresTaps) = (false, false, true);

    public void Appear()
    {
        mGift.IsVisible = true;
        mGift.Figure.Play("idle", loops: true);
    }

    public void Drop()
    {
        mGift.Position = new(0, FallHeight);
        mGift.MoveYTo(0, FallSeconds).Ease(Ease.InQuad).Then(() =>
        {
            AudioManager.Instance.PlaySound("sound_boxDropDown");
            mGift.ShakeScale(.3f, .15f);
        });
    }

    public void Open() => mGift.Figure.Play("open");

    /// <summary>Animates the prize as it comes out of the present.</summary>
    /// <param name="prize">Null if the present is empty, because the day of the event ended before it was opened.</param>
    public void Show(RewardBundle? prize, string sound)
    {
        AudioManager.Instance.PlaySound(sound);
        mLight.Burst("gift-opens", on: mGift);
        if (prize == null) return;
        var (picture, count) = prize.ToPrizes().First();
        mIcon.Image = picture;
        mTextNum.Show(count);
        (mElement.IsVisible, mElement.Scale, mElement.Position) = (true, new(.5f), new(0, -90));
        mElement.MoveYTo(0, .2f).Ease(Ease.OutSine);
        mElement.ScaleTo(1, .2f).Ease(Ease.OutBack).Delay(.2f);
    }
}
