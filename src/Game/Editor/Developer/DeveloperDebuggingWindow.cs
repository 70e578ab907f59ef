using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Editor;

/// <summary>Lets developers change progress and settings. Opened by eight taps on the title of the language window.</summary>
public sealed partial class DeveloperDebuggingWindow : ToolWindow
{
    protected override void OnCreated()
    {
        mInputField_LevelStar.Edited += WinLevel;
        mInputField_PiggyBank.Edited += static coins => PiggyBankManager.Instance.AddProgress(coins - PiggyBankManager.Instance.Progress);
        mInputField_GameConfig.Edited += static type =>
        {
            if (type != 0) GameConfigTypeManager.Instance.SetConfigType(type);
        };
        mInputField_FatherCopy.Edited += static level => WinEventLevel(LevelKind.mother_day_level, level);
        mInputField_Summer.Edited += static level => WinEventLevel(LevelKind.summer_day_level, level);
        mInputField_Pass.Edited += static stars => PassManager.Instance.AddStars(stars - PassManager.Instance.StarNum);
        mInputField_Campaign.Edited += static name =>
        {
            PlayClick();
            CampaignConfigManager.Instance.SetCampaign(name);
        };
    }

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        mInputField_GameConfig.Value = GameConfigTypeManager.Instance.GetConfigType();
        mInputField_Pass.Value = PassManager.Instance.StarNum;
        mInputField_Campaign.Value = CampaignConfigManager.Instance.GetCampaign();
        mButtonFPS.IsOn = FpsDisplaySwitch.Instance.IsShown;
        mButtonValidateTime.IsOn = MiscConfigManager.IsValidateTimeEnabled();
        mButtonSummerStatus.Caption.Show(CountryCheck.GetStateText());
        mButtonDifficulty.Caption.Show($"显示难度：{(DifficultyAdjustmentManager.Instance.GetShowInfo() ? 1 : 0)}");
        mButtonDeepSea.Caption.Show($"深海{DeepSeaManager.Instance.Progress}");
        mTextOrder.Show($"订单数量：{OrderInquireManager.Instance.GetOrders().Count}");
        mTextTodayPlayTime.Show($"今日游戏时长：{FeatureAndStrategyManager.Instance.mUserInfo.TodayPlayTime}分钟");
    }

    /// <summary>Marks a level as won and moves the player on the map to it.</summary>
    static void WinLevel(int number)
    {
        if (number is < 1 or > ProgressManager.LevelCount) return;
        ProgressManager.Instance.UpdateLevelStars(number - 1, 1);
        GamePlay.mGameStatus.PutAvatarAt(number - 1);
        PlayerDataManager.Instance.NotifyRefresh();
    }

    /// <summary>Marks a level of a holiday event as won.</summary>
    static void WinEventLevel(LevelKind kind, int number)
    {
        foreach (var holiday in Managers.All<IEventWithLevels>())
            if (holiday.Kind == kind) holiday.UpdateLevelStars(number - 1, 1);
    }

    void OnFpsClick()
    {
        FpsDisplaySwitch.Instance.Toggle();
        Refresh();
    }

    void OnValidateTimeClick()
    {
        MiscConfigManager.SetValidateTimeEnabled(!MiscConfigManager.IsValidateTimeEnabled());
        Refresh();
    }

    void OnSummerStatusClick()
    {
        CountryCheck.CycleOverride();
        Refresh();
    }

    void OnDifficultyClick()
    {
        DifficultyAdjustmentManager.Instance.SetShowInfo(!DifficultyAdjustmentManager.Instance.GetShowInfo());
        Refresh();
    }

    void OnDeepSeaClick()
    {
        ((ILevelWonListener)DeepSeaManager.Instance).OnLevelWon(0);
        Refresh();
    }

    /// <summary>Counts like a won level: every second call finds a puzzle piece.</summary>
    static void FindPiece()
    {
        const string found = "获得一个拼图碎片";
        if (PuzzleActivityManager.Instance.AddPieceProgress()) SimpleInfoTipWindow.ShowText(found);
    }
}
