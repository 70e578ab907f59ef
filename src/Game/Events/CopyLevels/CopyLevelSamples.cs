using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class CopyLevelSamples : Samples
{
    static FatherDayCopyManager Father => FatherDayCopyManager.Instance;
    static MotherDayCopyManager Mother => MotherDayCopyManager.Instance;
    static SummerDayCopyManager Summer => SummerDayCopyManager.Instance;

    public CopyLevelSamples()
    {
        Scene("CopyLand", static number => RunningGame.Current.Screen.Add(new RegionSheet(
            [CopyMapRegions.Garden, CopyMapRegions.Nutwood, CopyMapRegions.Seaside, CopyMapRegions.Fireworks], number)));
        Scene("CopyLevel", static number => Play(Father.Levels[(number - 1) % Father.Levels.Count]));
        Scene("SummerCopyLevel", static number => Play(Summer.Levels[(number - 1) % Summer.Levels.Count]));
        Window<FatherDayCopyWindow>(before: static () => Begin(Father, won: 6));
        Window<SummerDayCopyWindow>(before: static () => Begin(Summer, won: 9));
        Window<IndependenceCopyWindow>(before: static () => Begin(Summer, won: 4));
        Window<MotherDayCopyWindow>(before: static () => Begin(Mother, won: 7, chests: 3));
        Window<MotherDayCopyEntryWindow>(static window => window.SetLevel(Mother.Levels[4]), before: static () =>
        {
            Begin(Mother, won: 5);
            PlayerDataManager.Instance.inventory.SetPreProp2(2);
        });

        Window<FatherDayCopyEntryWindow>(static window => window.Setup(static () => { }), before: static () => Begin(Father, won: 0));
        Window<SummerDayCopyEntryWindow>(static window => window.Setup(static () => { }), before: static () => Begin(Summer, won: 0));
        Window<IndependenceCopyEntryWindow>(static window => window.Setup(static () => { }), before: static () => Begin(Summer, won: 0));
        Window<FatherDayCopyNoticeWindow>();
        Window<SummerDayCopyNoticeWindow>();
        Window<IndependenceCopyNoticeWindow>();
        Window<MotherDayCopyNoticeWindow>();

        Window<FatherDayCopyGetPrizeWindow>(before: static () => Begin(Father, won: 10));
        Window<SummerDayCopyGetPrizeWindow>(before: static () => Begin(Summer, won: 10));
        Window<MotherDayCopyGetPrizeWindow>(before: static () => Begin(Mother, won: 3, chests: 1));
    }

    static void Play(LevelInfo level)
    {
        EventSamples.Unlock();
        GamePlay.mLevelInfo = level;
        RunningGame.Current.Screen.Add(new LevelScene());
    }

    static void Begin(CopyLevelManager manager, int won, int chests = 0)
    {
        EventSamples.Unlock();
        EventGate.Open();
        manager.BeginNow(days: 5, hours: 7);
        for (var level = 0; level < won; level++) manager.UpdateLevelStars(level, 3 - level % 3);
        manager.SeenLevelIndex = won - 1;                    // so that the map animates the way to the next level
        for (var chest = 0; chest < chests; chest++) manager.ClaimPrize();
    }
}
