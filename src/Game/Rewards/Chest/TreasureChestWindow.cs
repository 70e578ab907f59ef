using System.Numerics;
namespace Cubegrove.Game.Rewards;

/// <summary>A chest falls; opened, it gives one card after the other. So far somebody else says what is on them, and nothing is given.</summary>
[Draft]
public sealed partial class TreasureChestWindow : WindowBase
{
    const float Falls = .9f, UntilSound = .2f, BetweenCards = 1, UntilButtons = .25f;

    IReadOnlyList<(string Name, Prize Prize)> cards = [];

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };                          // it is left with its prizes
        mButtonOpen.Clicked += Open;
        mButtonClaim.Clicked += OnClose;
        mButtonAds.Attach(new Breathing());
    }

    protected override void OnShown()
    {
        (mButtonOpen.Active, mButtonAds.Active, mButtonClaim.Active) = (false, false, false);
        foreach (var element in mElementList) element.Seen = false;
        mPrefab_TreasureBox.Figure.Play("drop");
        mPrefab_TreasureBox.Figure.Queue("idle", loops: true);
        After(UntilSound, static () => AudioManager.Instance.PlaySound("sound_boxDropDown"));
        After(Falls, () => mButtonOpen.Active = true);
    }

    /// <summary>Two or three.</summary>
    public void Setup(params (string Name, Prize Prize)[] cards)
    {
        this.cards = cards;
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Active = i < cards.Length;
    }

    public void Open()
    {
        PlayClick();
        mButtonOpen.Active = false;
        Run(Reveal());
    }

    IEnumerator<Wait> Reveal()
    {
        for (var i = 0; i < cards.Count; i++)
        {
            mElementList[i].SetSlot(cards[i].Name, cards[i].Prize);
            mElementList[i].FlyFrom(mPrefab_TreasureBox);
            mPrefab_TreasureBox.Figure.Play(i == 0 ? "animation2" : "animation3");
            yield return Wait.Seconds(BetweenCards);
        }
        yield return Wait.Seconds(UntilButtons);
        (mButtonAds.Active, mButtonClaim.Active) = (true, true);
    }
}

public sealed partial class TreasureChestElement : Element
{
    const float Nearer = 1.2f;

    public void SetSlot(string name, Prize prize)
    {
        mBG.Image = prize.Picture == "zvq_shopItem_Coin" ? "chest/card-gold" : "chest/card";
        mTextName.Say(name);
        mIcon.Image = prize.Picture;
        mTextNum.Show(prize.Count);
    }

    /// <summary>It comes out of the chest with its back to the player, turns over before him, and goes to its place.</summary>
    public void FlyFrom(Node chest)
    {
        KillTweens();
        (Seen, mBack.Seen, mBG.Seen, mEffect_KaiPai.Active) = (true, true, false, false);
        (Position, Scale) = (PositionOn(chest), default);
        var middle = new Vector2(Parent!.Box.Width / 2 - Box.Centre.X, 0);
        new Sequence(this).Pause(.2f)
            .Append(MoveTo(middle, .25f).Ease(Ease.OutSine)).Join(ScaleTo(Nearer, .25f).Ease(Ease.OutSine))
            .Append(ScaleTo(new Vector2(0, Nearer), .1f).Ease(Ease.Linear))
            .Call(() => (mBack.Seen, mBG.Seen) = (false, true))
            .Append(ScaleTo(Nearer, .1f).Ease(Ease.Linear)).Pause(.1f)
            .Append(MoveTo(default, .15f).Ease(Ease.InSine)).Join(ScaleTo(1, .15f).Ease(Ease.InSine))
            .Call(() =>
            {
                mEffect_KaiPai.Active = true;
                AudioManager.Instance.PlaySound("sound_openCard");
            });
    }
}
