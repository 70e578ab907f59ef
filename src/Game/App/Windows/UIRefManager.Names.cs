namespace Cubegrove.Game.App;

partial class UIRefManager
{
    const string Names = """
        FPSWindow ItemCollectWindow BuyLiveWindow ShopWindow LevelPreviewWindow PushLevelDetailWindow GameWindow TimeLimitedLevelGamingWindow GamePauseWindow
        QuitConfirmWindow BuyPropWindow VictoryWindow ReplayWindow FailWindow MovesUseOutWindow EndRocketWindow StartPropWindow SevenDayPrizeWindow
        RatingWindow MissionTargetWindow LoadingWindow SettingWindow TreasureChestWindow FreeCoinsWindow GiftBox_Lv_Window Guide_1_Window Guide_2_Window
        Guide_3_Window Guide_4_Window Guide_5_Window TurnTableWindow PropCollectWindow GuideWindow_Bubble GuideWindow_Bear GuideWindow_Balloon
        GuideWindow_Hammer GuideWindow_CrossRocket GuideWindow_FerrisWheel GuideWindow_PropUnlock MultiItemGetWindow NoAdsTipWindow ExitConfirmWindow
        GiftBoxInGameToCoinWindow FreeCoinsPointerWindow PushLvTipWindow_2 PushLvTipWindow_Prize StarCollectWindow GiftPackageWindow RelivePackWindow
        HardPackWindow FaceBookPrizeWindow BuyBlockWindow LanguageSwitchWindow LevelEditorWindow CardSelectWindow EditorDropWindow EditorTargetWindow
        EditorCurtainsWindow MainGroupWindow RankingWindow RefreshUserDataWindow EditorAssistWindow StarRewardTipWindow PurchaseResultWindow
        CurtainCoverWindow HallowPackWindow HallowCollectWindow DeveloperDebuggingWindow DeveloperTimeScaleWindow EveryDayActivityWindow AchievementTipWindow
        FreeRewardWindow BreadDropWindow BigRocketPowerCollectWindow GuideWindow_Simple KeyActivityWindow KeyActivityCollectWindow SnowmanActivityWindow
        SeriesPushLvWindow SeriesPushLv_NewYear_2023_Window SeriesPushLvNoticeWindow CollectActivityWindow BellCollectWindow ChristmasPackWindow
        BubbleCannonWindow BalloonLauncherWindow CollectActivityNoticeWindow CollectActivityNotice_NewYear_2023 NewYear2023ZooWindow EditorConvertWindow
        EditorDifficultyReviseWindow EditorGuideWindow EditorIceBreakerWindow EditorBigRocketWindow PiggyBankWindow PiggyBankDetailWindow MotherDayGiftWindow
        MotherDayPackWindow MotherDayPushLvWindow MotherDayPushLvNoticeWindow FreeBoosterWindow StarCollectActivityWindow StarCollectNoticeWindow
        NoviceStarCompetitionWindow SmallGamePreviewWindow SmallGameUnlockTipWindow SmallGameWinWindow SmallGameFailWindow SmallGameWindow InfoTipWindow
        SimpleInfoTipWindow FatherDayPackWindow FatherDayCopyNoticeWindow FatherDayCopyEntryWindow FatherDayCopyWindow FatherDayCopyGetPrizeWindow
        FatherDayGiftWindow PuzzleNoticeWindow PuzzleListWindow PinTuWindow SummerDayCopyEntryWindow SummerDayCopyGetPrizeWindow
        SummerDayCopyNoticeWindow SummerDayCopyWindow SummerDayPackWindow IndependenceCopyEntryWindow IndependenceCopyNoticeWindow IndependenceCopyWindow
        IndependencePackWindow OrderWindow CatchThiefStartWindow CatchThiefEndWindow ThanksgivingCollectNoticeWindow ThanksgivingCollectWindow
        ThanksgivingGiftWindow ThanksgivingPackWindow ThanksgivingSeriesNoticeWindow ThanksgivingSeriesWindow EditorPauseWindow LuckDrawNoticeWindow
        LuckDrawWindow LuckDrawDetailWindow RocketBoxWindow EasterPushLvWindow EasterEggWindow BallLauncherWindow MotherDayCopyNoticeWindow
        MotherDayCopyEntryWindow MotherDayCopyWindow MotherDayCopyGetPrizeWindow PlantTreeWindow PlantTreeDetailWindow ChapterWindow TaskWindow PassWindow
        PassDetailWindow PassBuyWindow PassRuleWindow PassBuyStarWindow GoldLevelNoticeWindow GoldLevelEntryWindow GoldLevelReplayWindow
        GoldLevelVictoryWindow TestBGuide_Combine TestBGuide_Cube TestBGuide_Prop NoviceStarMoreStarWindow VersionUpdateWindow VersionUpdatePrizeWindow
        FreeBoosterBeforeWindow LogInWindow LogInFailWindow ChrismasZooWindow EndlessTreasureProWindow Snowman2021Window ClimbTreeWindow LuckTreasureBoxWindow
        LuckTreasureBoxNoticeWindow Anniversary2022Window Anniversary2022DetailWindow Anniversary2022Window_NewYear_2023
        Anniversary2022DetailWindow_NewYear_2023 DeepSeaNoticeWindow DeepSeaStartWindow DeepSeaWindow DeepSeaGetPrizeWindow DeepSeaRuleWindow CubePartyWindow
        CubePartyDetailWindow InputNameWindow ChangeNameWindow UserPortraitWindow TeamIconSelectWindow LeaveTeamWindow TeamInfoWindow TeamLivesJoinWindow
        TeamLivesWindow TeamEditWindow ChangeTeamWindow RemoveAdsWindow CupRaceWindow CupRaceLife30Window CupRaceDetailWindow TeamJoinTipWindow
        TeamTreasureJoinWindow TeamTreasureWindow TeamBattleJoinWindow TeamBattleWindow SkyRaceWindow SkyRaceDetailWindow SkyRacePlayWindow SpaceMissionWindow
        SpaceMissionJoinWindow SpaceMissionDetailWindow LavaActivityWindow LavaActivityStartWindow LavaStartedWindow LavaActivityDetailWindow
        LavaCompleteWindow WinningStreakWindow ClearanceStartWindow ClearanceWindow GamePropGuideWindow WeekendGiftWindow
        """;
}
