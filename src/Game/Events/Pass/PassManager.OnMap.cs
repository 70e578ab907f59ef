using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

partial class PassManager : IMapPopUpSource, IHomeEntrySource
{
    public string TokenPicture => "ui/pass-ticket";

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(PassWindow), () => IsValid && (IsEnded || OwesLives || !isGuideShown)),
        // opens the same window later during the visit, when the player has completed a stage
        new("PassStage", () => IsValid && PassStage.At(ShownStarNum).StageIndex < Stage.StageIndex),
    ];

    HomeSign? IHomeEntrySource.Sign => IsValid
        ? new(TokenPicture, Math.Max(GetRemainingSeconds(), 0)) { BadgeCount = CountClaimable(), Part = ArrivedStage.Part }
        : null;
    /// <summary>Stage that the entry shows. Tickets that are still flying to the entry don't count.</summary>
    PassStage ArrivedStage => PassStage.At(Math.Max(starNum - GamePlay.mGameStatus.TokensWon(LevelToken.pass), 0));
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<PassWindow>();
}
