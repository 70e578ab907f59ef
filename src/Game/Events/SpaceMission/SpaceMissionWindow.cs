namespace Cubegrove.Game.Events;

/// <summary>Five rockets fly to the Moon, then to Mars and to Saturn. Who wins levels in a row gets there first.</summary>
public sealed partial class SpaceMissionWindow : FlightWindow
{
    const int Racers = 5;

    static MissionStage Stage => SpaceMissionManager.Instance.Current;

    protected override IReadOnlyList<FlyingElement> Lanes => mElementList;
    protected override Action Detail => static () => PanelHelper.ShowPanel<SpaceMissionDetailWindow>();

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
        mButtonPlanet.Clicked += () => ShowPrize(mButtonPlanet, Stage.Prize);
    }

    protected override void Refresh()
    {
        base.Refresh();
        (mBG_Stage.Image, mButtonPlanet.Image) = ($"space/{Stage.Planet}", $"space/planet-{Stage.Planet}");
        mTextTitle.Say(Stage.Title);
        mTextTitle_2.Say(Stage.Name);
    }
}
