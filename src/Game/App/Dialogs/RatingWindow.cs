using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Asks whether the player likes the game. If so, opens the store page, otherwise a mail to the support.</summary>
public sealed partial class RatingWindow : WindowBase
{
    protected override void OnShown() => ChooseVariant(withStars: NativeSdkBridge.GetOnlineParam("review_logic") == "1");

    public void ChooseVariant(bool withStars) => (mFiveStar.Active, mGoodBad.Active) = (withStars, !withStars);

    /// <summary>
    /// Handles an answer; null if the player has already rated the game. After an answer the player is not asked again.
    /// </summary>
    internal void Answer(bool? likes)
    {
        PlayClick();
        if (likes == true)
        {
            NativeSdkBridge.OpenRate();
            AdjustEventTable.TrackEvent("1_rate5&4star_user");
        }
        if (likes == false) NativeSdkBridge.SendMail();
        Close();
        PlayerDataManager.Instance.inventory.SetHasRated(true);
    }
}

/// <summary>Question with the answers "good" and "bad". From the second time on, there is also "I have already rated".</summary>
sealed partial class RatingGoodBadWidget : Element
{
    readonly RatingWindow mRoot;
    readonly Saved<bool> wasShown = new("I_have_already_commented");

    protected override void OnCreated()
    {
        mButtonGood.Clicked += () => mRoot.Answer(likes: true);
        mButtonBad.Clicked += () => mRoot.Answer(likes: false);
        mButtonHasRate.Clicked += () => mRoot.Answer(likes: null);
    }

    protected override void OnShown()
    {
        mButtonHasRate.Active = wasShown;
        wasShown.Value = true;
    }
}

/// <summary>Question that the player answers with one to five stars.</summary>
sealed partial class RatingFiveStarWidget : Element
{
    const int MaxStars = 5, Good = 4;

    readonly RatingWindow mRoot;
    int starCount;

    protected override void OnCreated()
    {
        foreach (var (place, star) in mStarBgList.Index()) star.Clicked += () => OnStar(place + 1);
        mButtonRate.Clicked += () => mRoot.Answer(likes: starCount >= Good);
    }

    protected override void OnShown() => ShowStars(0);

    void OnStar(int count)
    {
        PlayClick();
        ShowStars(count);
    }

    void ShowStars(int count)
    {
        starCount = count;
        foreach (var (place, star) in mStarBgList.Index()) star.Image = place < count ? "ui/star" : "ui/star-empty";
        mButtonRate.Active = count > 0;
    }
}
