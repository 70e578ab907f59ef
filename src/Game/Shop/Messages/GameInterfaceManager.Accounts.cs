using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Handles the player's account, and merges the player's data from servers. Of two numbers, the larger one is kept. The player's name
/// and portrait on the server replace those on the device.
/// </summary>
partial class GameInterfaceManager
{
    string facebookId = "", facebookName = "";

    static PlayerDataManager Player => PlayerDataManager.Instance;
    static PlayerInventory Inventory => Player.inventory;
    static ProgressManager Progress => ProgressManager.Instance;

    public string GetFacebookId() => GetOrLoad(ref facebookId);
    public string GetFacebookName() => GetOrLoad(ref facebookName);

    string GetOrLoad(ref string value)
    {
        if (value == "") LoadFacebookInfo();
        return value;
    }

    public void LoadFacebookInfo() => NativeSdkBridge.GetFacebookInfo(ref facebookId, ref facebookName);

    public static void FollowOnFacebook() => NativeSdkBridge.FollowOnFacebook();

    /// <summary>Called after each log-in attempt. <paramref name="text"/> is "false" if it failed.</summary>
    public void UserLogInSuccess(string text)
    {
        LoadFacebookInfo();
        if (VantrelHelper.GetSocialAccount() is { } account) VantrelHelper.Instance.Login(account, isAwaited: true);
        if (text != "false") return;
        var kind = GameUtils.IsIosPlatform() ? LogInKind.ios : LogInKind.facebook;
        PanelHelper.ShowPanel<LogInFailWindow>(window => window.SetLoginKind(kind));
    }

    /// <summary>Sends the data of a player whom the older server doesn't know yet.</summary>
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

    // ---- data from the servers

    public static void UpdateCoins(string text)
    {
        if (text == "") return;
        var coins = Number(text);
        if (coins <= Inventory.gold) return;
        Inventory.SetGold(coins);
        Player.NotifyGoldChanged(coins);
    }

    /// <summary>
    /// Merges the numbers of boosters, in the form "{1,2,3,4,5,6}": three chosen before a level, then three used during a level.
    /// </summary>
    public static void UpdatePropsCount(string text)
    {
        if (text.Replace("{", "").Replace("}", "").Split(',') is not { Length: 6 } counts) return;
        Shared<int>[] boosters =
        [
            Inventory.randomPosRocket, Inventory.randomPosBomb, Inventory.randomPosBall,
            Inventory.hammerNum, Inventory.crossRocketNum, Inventory.ferrisWheelNum,
        ];
        foreach (var (booster, count) in boosters.Zip(counts.Select(Number).ToArray())) booster.Value = Math.Max(booster, count);
    }

    /// <summary>
    /// Merges the data of the older server, in the form
    /// "coins|three boosters|three boosters|rated|no adverts|level|stars|unused number|end of unlimited lives|stars of each level".
    /// Does nothing if there are fewer than ten fields. If another field is missing or invalid, an exception ends the method, and only
    /// what was merged before is kept.
    /// </summary>
    public static void RefreshProgress(string text)
    {
        var fields = text.Split('|');
        if (fields.Length < 10) return;
        int[] numbers = [.. fields[..10].Select(Number)];
        var level = ProgressManager.Sanitize(numbers[9]);
        Progress.UpdateLevelStars(level - 1, 1);
        var stars = Number(fields[10]);
        Number(fields[11]);                                  // unused, but checked like the other fields
        Player.MergeInfiniteLifeEnd(fields[12]);
        Progress.MergeServerLevelStars(fields[13]);
        Player.MergeServerProgress(
            gold: numbers[0],
            numbers[1], numbers[2], numbers[3],
            numbers[4], numbers[5], numbers[6],
            hasRate: numbers[7], removeAds: numbers[8], stars, level);
        ShowRefreshed();
        Player.NotifyRefresh();
    }

    /// <summary>Merges the data of the game's own servers after a log-in.</summary>
    public static void RefreshProgress_Vantrel(VantrelData copy)
    {
        UserPortraitManager.Instance.SetPortraitId(copy.PortraitId);
        RefreshLevel(copy);
        Player.MergeCloudUserData(copy);
        // a generated name must not replace one that the player has chosen, because names can be changed only once
        var names = UserNameManager.Instance;
        if (copy.Name != "" && (!RandomPlayerName.IsGenerated(copy.Name) || RandomPlayerName.IsGenerated(names.UserName)))
        {
            names.SetUserName(copy.Name);
            names.SetHasInputName(true);
        }
        Player.NotifyRefresh();
        Player.NotifyGoldChanged(Inventory.gold);
    }

    /// <summary>Merges the levels that the player has won on another device.</summary>
    public static void RefreshLevel(VantrelData copy)
    {
        var level = ProgressManager.Sanitize(copy.CurLevel);
        if (level <= Progress.currentLevelIndex) return;
        Progress.UpdateLevelStars(level - 1, 1);
        Progress.SetProgressWithStars(level - 1, copy.TotalStarNum);
        ShowRefreshed();
        Player.NotifyRefresh();
    }

    /// <summary>Moves the player on the map to the merged level, without an animation, and tells the player about the change.</summary>
    static void ShowRefreshed()
    {
        GamePlay.mGameStatus.PutAvatarAt(Progress.currentLevelIndex);
        PanelHelper.ShowPanel<RefreshUserDataWindow>(onMissing: static () => { });
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
