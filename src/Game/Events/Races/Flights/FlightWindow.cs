using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show a flight: everybody has a lane, and flies on from where the player saw them last.</summary>
public abstract class FlightWindow : StandingsWindow
{
    /// <summary>How it stands, and beside it what can be claimed. Its height stays, so that nobody in the lanes jumps.</summary>
    protected readonly Flow mState = Row();
    /// <summary>Lies over the lanes until somebody is in them.</summary>
    protected readonly Picture mLoading = Loading().At(Middle, over: 0);

    readonly Text mTextDesc = Label(Violet);
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);
    readonly FlightManager race;

    protected FlightWindow(string title, FlightManager race) : base(title, race)
    {
        (this.race, mState.Height, mButtonClaim.Width) = (race, 96, 200);
        mState.Wide().Add(new Node { Wide = true }.With(Toast(mTextDesc)), mButtonClaim);
    }

    protected abstract IReadOnlyList<FlyingElement> Lanes { get; }
    /// <summary>The text that says how it stands. It may hold the number of wins.</summary>
    protected abstract string Describe(FlightState state);

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonClaim.Clicked += Claim;
        mButtonClaim.Attach(new PopInWhenShown());
        foreach (var lane in Lanes) lane.Landed += Refresh;
    }

    protected override void Refresh()
    {
        base.Refresh();
        var racers = race.Ranking.OrderBy(static racer => racer.Member.UserId, StringComparer.Ordinal).Take(Lanes.Count).ToArray();     // so nobody changes lanes
        mLoading.Active = racers.Length == 0;
        for (var i = 0; i < Lanes.Count; i++)
        {
            Lanes[i].Active = i < racers.Length;
            if (i < racers.Length) Lanes[i].Show(racers[i], race, ShowPrize);
        }
        foreach (var racer in racers) race.LastSeen[racer.Member.UserId] = racer.Score;

        var ownFlies = Array.FindIndex(racers, static racer => racer.IsMe) is >= 0 and var own && !Lanes[own].IsThere;
        var state = race.State;
        mTextDesc.Say(Describe(ownFlies && state == FlightState.Arrived ? FlightState.Flying : state), race.Target);
        (mButtonDetail.Active, mButtonClaim.Active) = (state == FlightState.Flying, race.CanClaimPrize && !ownFlies);
    }

    protected override void OnLeft() => race.Renew();
}
