using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Scenes during a festival. The number given to the scene selects it: 1 is the first one of <see cref="Festival.All"/>.</summary>
sealed class FestivalSamples : Samples
{
    public FestivalSamples()
    {
        Scene("Festival", static number =>
        {
            Begin(number);
            GameStart.SetUpPlayer(24);
            RunningGame.Current.Screen.Add(new MapScene());
            RunningGame.Current.Screen.After(.1f, static () => LevelMapLoaded.Instance?.FinishChainStay());
        });
        Scene("FestivalLevel", static number =>
        {
            Begin(number);
            GameStart.BeginIn(SceneId.level_GamePlay, 24);
        });
        Scene("FestivalTitle", static number =>
        {
            Begin(number);
            RunningGame.Current.Screen.Add(new Splash());
        });
    }

    static void Begin(int number) =>
        Festivals.Instance.Switch(Festival.All[Math.Clamp(number, 1, Festival.All.Length) - 1], isOn: true);
}
