using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Shows the piggy bank inside another window, and counts up the coins that were added since it was last shown. No window uses it yet.
/// </summary>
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
        var unlockLevel = MiscConfigManager.GetPiggyBankUnlockLevel();
        var isLocked = PlayerFacts.CurrentLevelIndex <= unlockLevel;         // the first coins come with the win of the unlock level
        (mTextGoldNum.Active, mTextDesc.Active) = (!isLocked && Bank.IsValid, isLocked || !Bank.IsValid);
        if (isLocked) mTextDesc.Localise("UnlockOn45Level", unlockLevel + 1); else mTextDesc.Localise("UnOpen");
        mImagePig.Image = Bank.Picture;
    }

    protected override void OnUpdate()
    {
        if (shown < Bank.Progress) shown++;
        if (shown < Bank.Level.FullAmount) mTextGoldNum.Show(shown); else mTextGoldNum.Localise("IsFull");
    }

    protected override void OnHidden() => Bank.MarkProgressShown();
}
