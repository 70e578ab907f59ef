using System.Globalization;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Services;

/// <summary>Debugging window with the player's statistics and matching strategies. The number of days played can be edited.</summary>
public sealed partial class FeatureAndStrategyWidget : WindowBase
{
    static FeatureAndStrategyManager Strategies => FeatureAndStrategyManager.Instance;

    protected override void OnCreated() => mInputField_TotalOpenNum.Edited += OnDaysEdited;

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        mInputField_TotalOpenNum.Value = $"{Strategies.mUserInfo.TotalOpenNum}";
        mText.Show(string.Join("\r\n\r\n",
            Strategies.DescribeUserInfo() + StepStatisticsManager.Instance.BuildReport(),
            UserLevelPolicyManager.Instance.DescribeRemainingMoves(),
            Strategies.DescribeMatches() + Strategies.DescribeFeatures()));
        mText_2.Show(Strategies.DescribeStrategies());
    }

    void OnDaysEdited(string days)
    {
        Strategies.mUserInfo.TotalOpenNum.Value = int.TryParse(days, CultureInfo.InvariantCulture, out var count) ? count : 0;
        Refresh();
    }
}
