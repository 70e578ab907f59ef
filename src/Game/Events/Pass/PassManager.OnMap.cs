using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

partial class PassManager : IOpensOnMap, IStandsOnHome
{
    public string TokenPicture => "ui/pass-ticket";

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(nameof(PassWindow), () => IsValid && (IsEnded || OwesLives || !hasFirstGuide)),
        new("PassStage", () => IsValid && PassStage.At(ShownStarNum).StageIndex < Stage.StageIndex),
    ];

    HomeSign? IStandsOnHome.Sign => IsValid
        ? new(TokenPicture, Math.Max(GetRemainingSeconds(), 0)) { Waiting = CountClaimable(), Part = ArrivedStage.Part }
        : null;
    /// <summary>Stage without the tickets that are still flying to the entry.</summary>
    PassStage ArrivedStage => PassStage.At(Math.Max(starNum - GamePlay.mGameStatus.TokensWon(LevelToken.pass), 0));
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<PassWindow>();
}
