namespace Cubegrove.Game.Shop;

public enum PurchaseResult { none, success, no_connection, cancel, error }

/// <summary>Tells the player the result of a purchase, if no other window shows it.</summary>
public sealed class PurchaseResultWindow : TipWindow
{
    public PurchaseResultWindow() : base("PurchaseSuccess") => AddPip();

    public void SetResult(PurchaseResult result) => SetResultWithMessage(result, "");

    /// <param name="message">The store's description of an error; may be empty.</param>
    public void SetResultWithMessage(PurchaseResult result, string message)
    {
        switch (result)
        {
            case PurchaseResult.success: ShowTexts("PurchaseSuccess", "PurchaseSuccessDesc"); break;
            case PurchaseResult.cancel: ShowTexts("PurchaseFail", "PurchaseFailDesc"); break;
            case PurchaseResult.no_connection or PurchaseResult.error: ShowTexts("NoConnection", "NoConnectionDesc"); break;
        }
        if (result == PurchaseResult.error && message != "") mTextDesc.Show(message);
    }

    public void ShowMonthSignSuccess() => ShowTexts("PurchaseSuccess", "BuyMonthSignSuccess");
    public void ShowTokenSuccess() => ShowTexts("PurchaseSuccess", "BuyTokenSuccess");

    void ShowTexts(string title, string text)
    {
        mTextTitle.Localise(title);
        mTextDesc.Localise(text);
    }
}
