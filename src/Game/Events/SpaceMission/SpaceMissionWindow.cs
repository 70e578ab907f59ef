namespace Cubegrove.Game.Events;

/// <summary>Five rockets fly to the Moon, then to Mars and to Saturn. Who wins levels in a row gets there first.</summary>
public sealed partial class SpaceMissionWindow : FlightWindow
{
    const int Racers = 5;
    static readonly string[] Planets = ["moon", "mars", "saturn"];

    static SpaceMissionManager Mission => SpaceMissionManager.Instance;

    protected override IReadOnlyList<FlyingElement> Lanes => mElementList;
    protected override void ShowDetail() => PanelHelper.ShowPanel<SpaceMissionDetailWindow>();

    protected override string Describe(FlightState state) => state switch
    {
        FlightState.Arrived => "SpaceMissionCompleteDesc",
        FlightState.Lost => "SpaceMissionFailedDesc",
        FlightState.Ended => "SpaceMissionOverDesc",
        _ => "SpaceMissionRankDesc",
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonPlanet.Attach(new Floating(far: 7, seconds: 5));
        mButtonPlanet.Clicked += () => ShowPrize(mButtonPlanet, SpaceMissionManager.PrizeOf(Mission.Stage));
    }

    protected override void Refresh()
    {
        base.Refresh();
        (mBG_Stage.Image, mButtonPlanet.Image) = ($"space/{Planets[Mission.Stage]}", $"space/planet-{Planets[Mission.Stage]}");
        mTextTitle.Say(TitleOf(Mission.Stage));
        mTextTitle_2.Say(NameOf(Mission.Stage));
    }

    public static string TitleOf(int stage) => stage switch { 0 => "SpaceMission1", 1 => "SpaceMission2", _ => "SpaceMission3" };
    public static string NameOf(int stage) => stage switch { 0 => "SpaceMissionMoon", 1 => "SpaceMissionMars", _ => "SpaceMissionSaturn" };
}
