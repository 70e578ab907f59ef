using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Opens a chest of the Mother's Day event. Its items, up to four, fly out in this window instead of the reward pop-up.</summary>
public sealed class MotherDayCopyGetPrizeWindow : CopyChestWindow
{
    const float SecondsUntilPrize = .3f, SecondsUntilClaim = .4f;

    readonly MotherDayCopyGetPrizeElement[] mElementList;
    readonly Button mButtonClaim;

    public MotherDayCopyGetPrizeWindow() : this(Many<MotherDayCopyGetPrizeElement>(4), Button(Green, "Claim", size: Huge)) { }

    MotherDayCopyGetPrizeWindow(MotherDayCopyGetPrizeElement[] prizes, Button claim) : base(
        MotherDayCopyManager.Instance, above: new Node { Height = 150 }.With(Row(prizes).Gap(Large)), below: Buttons(claim)) =>
        (mElementList, mButtonClaim) = (prizes, claim);

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonClaim.OnTap(() => Close());
    }

    protected override void OnShown()
    {
        base.OnShown();
        mButtonClaim.Active = false;
        foreach (var element in mElementList) element.Active = false;
    }

    private protected override void Open() => Run(Reveal());

    IEnumerator<Wait> Reveal()
    {
        mEffectObj.Figure.Play("animation2");
        yield return Wait.Seconds(SecondsUntilPrize);
        AudioManager.Instance.PlaySound("sound_create");
        mOverlay.Burst("chest-opens");
        var prizes = Manager.ClaimPrize().ToItems();
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Active = i < prizes.Count;
        RunningGame.Current.Screen.Layout();                 // computes where the items land
        for (var i = 0; i < prizes.Count; i++) mElementList[i].FlyFrom(mEffectObj, prizes[i]);
        yield return Wait.Seconds(SecondsUntilClaim);
        mButtonClaim.Active = true;
        mButtonClaim.ShakeScale(.3f, .12f);
    }
}

/// <summary>Item that flies out of the chest.</summary>
public sealed class MotherDayCopyGetPrizeElement : Element
{
    const float Seconds = .25f, JumpHeight = 220;

    readonly Picture mIcon = new("ui/blank") { Width = 110 };
    readonly Text mTextNum = Golden();

    public MotherDayCopyGetPrizeElement()
    {
        Wide = false;
        Fill(Column(mIcon, mTextNum).Gap(Small));
    }

    public void FlyFrom(Node chest, PrizeShowItem prize)
    {
        mIcon.Image = prize.IconName;
        mTextNum.Show($"×{prize.CountText}");
        (Position, Scale) = (PositionOn(chest), new(.5f));
        JumpTo(Vector2.Zero, JumpHeight, Seconds);
        ScaleTo(1, Seconds).Ease(Ease.OutBack);
    }
}
