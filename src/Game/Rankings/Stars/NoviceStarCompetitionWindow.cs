namespace Cubegrove.Game.Rankings;

public sealed class NoviceStarCompetitionWindow() : ContestWindow("NewPlayerCompetition", NoviceStarCompetitionManager.Instance);
