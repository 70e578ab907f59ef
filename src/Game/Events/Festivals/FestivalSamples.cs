using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Scenes during a festival. The number given to the scene selects it: 1 is the first one of <see cref="Festival.All"/>.</summary>
sealed class FestivalSamples : Samples
{
    public FestivalSamples()
    {
        Scene("Festival", static number =>
        {
            Call(number);
            GameStart.SetUpPlayer(24);
            RunningGame.Current.Screen.Add(new MapScene());
            RunningGame.Current.Screen.After(.1f, static () => LevelMapLoaded.Instance?.FinishChainStay());
        });
        Scene("FestivalLevel", static number =>
        {
            Call(number);
            GameStart.BeginIn(SceneId.level_GamePlay, 24);
        });
        Scene("FestivalTitle", static number =>
        {
            Call(number);
            RunningGame.Current.Screen.Add(new Splash());
        });
    }

    static void Call(int number) => Festivals.Instance.Call(Festival.All[Math.Clamp(number, 1, Festival.All.Length) - 1]);
}
