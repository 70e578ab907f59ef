namespace Cubegrove.Game.Events;

/// <summary>
/// Shows five rockets on their way to the Moon, Mars or Saturn. Each level won in a row brings a player's rocket further.
/// </summary>
public sealed partial class SpaceMissionWindow : FlightWindow
{
    const int Racers = 5;

    static MissionStage Stage => SpaceMissionManager.Instance.Current;

    protected override IReadOnlyList<FlyingElement> Lanes => mElementList;
    protected override Action Detail => static () => PanelHelper.ShowPanel<SpaceMissionDetailWindow>();

    protected override string Describe(FlightState state) => state switch
    {
        FlightState.Won => "SpaceMissionCompleteDesc",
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
        mTextTitle.Localise(Stage.Title);
        mTextTitle_2.Localise(Stage.Name);
    }
}
