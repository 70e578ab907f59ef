using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Shop;

/// <summary>The player's account: who it is, and copies of the progress that come back from servers. The better value always wins.</summary>
partial class GameInterfaceManager
{
    string facebookId = "", facebookName = "";

    static PlayerDataManager Player => PlayerDataManager.Instance;
    static PlayerInventory Inventory => Player.inventory;
    static ProgressManager Progress => ProgressManager.Instance;

    public string GetFacebookId() => Known(ref facebookId);
    public string GetFacebookName() => Known(ref facebookName);

    string Known(ref string value)
    {
        if (value == "") LoadFacebookInfo();
        return value;
    }

    public void LoadFacebookInfo() => NativeSdkBridge.GetFacebookInfo(ref facebookId, ref facebookName);

    public static void FollowOnFacebook() => NativeSdkBridge.FollowOnFacebook();

    /// <summary>Says "false" if the log-in failed.</summary>
    public void UserLogInSuccess(string text)
    {
        LoadFacebookInfo();
        if (NativeSdkBridge.HasLoginFacebook()) VantrelHelper.Instance.Login(LoginType.Facebook);
        else if (NativeSdkBridge.IsAppleLoggedIn()) VantrelHelper.Instance.Login(LoginType.Apple);
        if (text == "false") PanelHelper.ShowPanel<LogInFailWindow>(static window => window.SetLoginKind(GameUtils.IsIosPlatform() ? LogInKind.ios : LogInKind.facebook));
    }

    /// <summary>Tells the older server everything about a player whom it doesn't know.</summary>
    public void AddUser() => CloudData.Instance.FirstAddUser(BuildUserRecord());

    public string BuildUserRecord() => JsonUtil.Serialize(new JsonObject
    {
        ["OsType"] = "android",
        ["FbName"] = GetFacebookName(),
        ["GoldCount"] = Inventory.gold.Value,
        ["RandomProp1"] = Inventory.randomPosRocket.Value,
        ["RandomProp2"] = Inventory.randomPosBomb.Value,
        ["RandomProp3"] = Inventory.randomPosBall.Value,
        ["GameProp1"] = Inventory.hammerNum.Value,
        ["GameProp2"] = Inventory.crossRocketNum.Value,
        ["GameProp3"] = Inventory.ferrisWheelNum.Value,
        ["HasRate"] = Inventory.hasRate ? 1 : 0,
        ["HasRemoveAds"] = Inventory.IsAdsRemoved() ? 1 : 0,
        ["UserProgress"] = Progress.currentLevelIndex,
        ["StarNumber"] = Inventory.collectStarNum.Value,
        ["StarCount"] = Progress.GetTotalStars(),
        ["LifeTime"] = VantrelData.Dt2Str(Player.GetInfiniteLifeEnd()),
        ["Level_StarCount"] = JsonNode.Parse(Progress.BuildLevelStarsJson()),
    });

    // ---- what servers have kept

    public static void UpdateCoins(string text)
    {
        if (text == "" || Number(text) is var coins && coins <= Inventory.gold) return;
        Inventory.SetGold(coins);
        Player.NotifyGoldChanged(coins);
    }

    /// <summary>"{1,2,3,4,5,6}": those that are chosen before a level, then those for the level.</summary>
    public static void UpdatePropsCount(string text)
    {
        if (text.Replace("{", "").Replace("}", "").Split(',') is not { Length: 6 } counts) return;
        Shared<int>[] boosters = [Inventory.randomPosRocket, Inventory.randomPosBomb, Inventory.randomPosBall, Inventory.hammerNum, Inventory.crossRocketNum, Inventory.ferrisWheelNum];
        foreach (var (booster, count) in boosters.Zip(counts.Select(Number).ToArray())) booster.Value = Math.Max(booster, count);
    }

    /// <summary>
    /// "coins|three boosters|three boosters|rated|no adverts|level|stars|a number|end of unlimited lives|stars of each level". What comes before a mistake is kept.
    /// </summary>
    public static void RefreshProgress(string text)
    {
        var fields = text.Split('|');
        if (fields.Length < 10) return;
        int[] numbers = [.. fields[..10].Select(Number)];
        var level = ProgressManager.Sane(numbers[9]);
        Progress.UpdateLevelStars(level - 1, 1);
        var stars = Number(fields[10]);
        Number(fields[11]);
        Player.MergeInfiniteLifeEnd(fields[12]);
        Progress.MergeServerLevelStars(fields[13]);
        Player.MergeServerProgress(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], numbers[5], numbers[6], numbers[7], numbers[8], stars, level);
        ShowRefreshed();
        Player.NotifyRefresh();
    }

    /// <summary>Takes over the copy from the game's own servers, after a log-in.</summary>
    public static void RefreshProgress_Vantrel(VantrelData copy)
    {
        if (copy.PortraitId > 0) UserPortraitManager.Instance.SetPortraitId(copy.PortraitId);
        var level = ProgressManager.Sane(copy.CurLevel);
        if (level > Progress.currentLevelIndex)
        {
            Progress.UpdateLevelStars(level - 1, 1);
            Progress.SetProgressWithStars(level - 1, copy.TotalStarNum);
            ShowRefreshed();
        }
        Player.MergeCloudUserData(copy);
        if (copy.Name != "")
        {
            UserNameManager.Instance.SetUserName(copy.Name);
            UserNameManager.Instance.SetHasInputName(true);
        }
        Player.NotifyRefresh();
        Player.NotifyGoldChanged(Inventory.gold);
    }

    /// <summary>The player stands where the copy was, without a walk over the map.</summary>
    static void ShowRefreshed()
    {
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = Progress.currentLevelIndex;
        PanelHelper.ShowPanel<RefreshUserDataWindow>(onMissing: static () => { });
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
