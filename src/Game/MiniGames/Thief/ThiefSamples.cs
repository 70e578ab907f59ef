using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.MiniGames;

sealed class ThiefSamples : Samples
{
    public ThiefSamples()
    {
        Window<CatchThiefStartWindow>(before: static () =>
        {
            EventSamples.Unlock();
            Begin();
        });
        Window<CatchThiefEndWindow>(before: static () => Catch(before: 6));
        Window<CatchThiefEndWindow>(variant: "Last", before: static () => Catch(before: CatchThiefManager.CatchesForBank - 1));
        Scene("Thief", static level =>
        {
            GameStart.SetUpPlayer(level);
            Begin();
            LevelMap map = new();
            RunningGame.Current.Screen.Add(map);
            map.PlaceThief();
            map.RunThief([.. Enumerable.Range(level, CatchThiefManager.Instance.NextStop - level + 1).Select(map.GetLevelPointPosition)]);
        });
    }

    static void Begin() => CatchThiefManager.Instance.BeginNow(hours: .5);

    /// <summary>Lets the player reach the thief.</summary>
    /// <param name="before">Number of earlier catches.</param>
    static void Catch(int before)
    {
        EventSamples.Unlock();
        Begin();
        RunningGame.Current.Store.Set("zvq_KeyStartPos_CatchThiefManager", 0);
        RunningGame.Current.Store.Set("zvq_KeyPiggyBankProgress_CatchThiefManager", before);
    }
}
