using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

partial class PassManager : IOpensOnMap, IStandsOnHome
{
    const string Ticket = "ui/pass-ticket";

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(nameof(PassWindow), () => IsValid && (IsEnded || OwesLives || !hasFirstGuide)),
        new("PassStage", () => IsValid && PassStage.At(ShownStarNum).StageIndex < Stage.StageIndex),
    ];

    HomeSign? IStandsOnHome.Sign => IsValid ? new(Ticket, Math.Max(GetRemainingSeconds(), 0)) { Waiting = CountClaimable() } : null;
    string IStandsOnHome.TokenPicture => Ticket;
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<PassWindow>();
}
