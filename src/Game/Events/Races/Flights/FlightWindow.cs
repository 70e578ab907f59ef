using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show a race to a finish. Each racer has a lane, and continues from where the player last saw it.</summary>
public abstract class FlightWindow : StandingsWindow
{
    /// <summary>
    /// Row with the state of the race and the button for the prize.
    /// Its height is fixed, so that the lanes don't move when the button appears.
    /// </summary>
    protected readonly Flow mState = Row();
    /// <summary>Shown over the lanes until the racers are known.</summary>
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
    /// <summary>Returns the key of the text for a state. The text can contain <see cref="FlightManager.Target"/>.</summary>
    protected abstract string Describe(FlightState state);

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonClaim.Clicked += Claim;
        mButtonClaim.Attach(new PopInWhenShown());
        foreach (var lane in Lanes) lane.Finished += Refresh;
    }

    protected override void Refresh()
    {
        base.Refresh();
        // sorted by id, so that nobody changes lanes
        var racers = race.Ranking.OrderBy(static racer => racer.Member.UserId, StringComparer.Ordinal).Take(Lanes.Count).ToArray();
        mLoading.Active = racers.Length == 0;
        for (var i = 0; i < Lanes.Count; i++)
        {
            Lanes[i].Active = i < racers.Length;
            if (i < racers.Length) Lanes[i].Show(racers[i], race, ShowPrize);
        }
        foreach (var racer in racers) race.LastSeen[racer.Member.UserId] = racer.Score;

        // the result is shown only when the player's own racer has crossed the finish line
        var isOwnFlying = Array.FindIndex(racers, static racer => racer.IsMe) is >= 0 and var own && !Lanes[own].HasFinished;
        var state = race.State;
        mTextDesc.Localise(Describe(isOwnFlying && state == FlightState.Won ? FlightState.Flying : state), race.Target);
        (mButtonDetail.Active, mButtonClaim.Active) = (state == FlightState.Flying, race.CanClaimPrize && !isOwnFlying);
    }
}
