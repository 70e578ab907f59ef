namespace Cubegrove.Game.Events;

/// <summary>Five rockets fly to the Moon, then to Mars and to Saturn. Who wins levels in a row gets there first.</summary>
[Draft]
public sealed partial class SpaceMissionWindow : WindowBase
{
    const int Racers = 5;
    static readonly string[] Planets = ["moon", "mars", "saturn"], Names = ["SpaceMissionMoon", "SpaceMissionMars", "SpaceMissionSaturn"];

    protected override void OnCreated() => mButtonPlanet.Attach(new Floating(far: 7, seconds: 5));

    public void Show(int stage, int target, IReadOnlyList<Ranked> racers)
    {
        (mBG_Stage.Image, mButtonPlanet.Image) = ($"space/{Planets[stage]}", $"space/planet-{Planets[stage]}");
        mTextTitle.Say($"SpaceMission{stage + 1}");
        mTextTitle_2.Say(Names[stage]);
        mTextDesc.Say("SpaceMissionRankDesc", target);
        for (var i = 0; i < racers.Count; i++) mElementList[i].Show(racers[i], i, target);
    }
}
