using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The bank as a small picture in another window: it counts up what was won since it was last looked at. No window has one yet.</summary>
public sealed class PiggyBankGoldWidget : Element
{
    readonly Picture mImagePig = new("piggy/bank-0") { Width = 180 };
    readonly Text mTextGoldNum = Golden(), mTextDesc = Label(Violet);
    int shown;

    static PiggyBankManager Bank => PiggyBankManager.Instance;

    public PiggyBankGoldWidget() => Fill(Column(mImagePig, mTextGoldNum, mTextDesc).Gap(Small));

    protected override void OnShown()
    {
        shown = Bank.ShownProgress;
        var isLocked = PlayerFacts.CurrentLevelIndex <= MiscConfigManager.GetPiggyBankUnlockLevel();     // until the first win that fills it
        (mTextGoldNum.Active, mTextDesc.Active) = (!isLocked && Bank.IsValid, isLocked || !Bank.IsValid);
        if (isLocked) mTextDesc.Say("UnlockOn45Level", MiscConfigManager.GetPiggyBankUnlockLevel() + 1); else mTextDesc.Say("UnOpen");
        mImagePig.Image = Bank.Picture;
    }

    protected override void OnUpdate()
    {
        if (shown < Bank.Progress) shown++;
        if (shown < Bank.Level.FullAmount) mTextGoldNum.Show(shown); else mTextGoldNum.Say("IsFull");
    }

    protected override void OnHidden() => Bank.MarkProgressShown();
}
