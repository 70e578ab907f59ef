using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Log-in widget of the ranking by levels, which shows the player's current level.</summary>
public sealed class RankingUnLogInWidget : LogInWidget
{
    readonly Text mTextLevelNum;

    public RankingUnLogInWidget() : this(Label(Green)) { }

    RankingUnLogInWidget(Text levelNum) :
        base(new Picture("ui/badge-green").With(levelNum), Speech(Text("rankingText", Large))) => mTextLevelNum = levelNum;

    protected override void OnShown()
    {
        base.OnShown();
        mTextLevelNum.Localise("Level", ProgressManager.NumberOf(ProgressManager.Instance.currentLevelIndex));
    }
}
