using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Rankings;

/// <summary>Shown instead of a ranking that is still loading, or that can't be loaded.</summary>
public sealed class MissingRanking : Node
{
    readonly Picture mLoading = Loading();
    readonly Team_NoNet mNoNet = new();

    public MissingRanking()
    {
        (Wide, Active) = (true, false);
        Add(mLoading, mNoNet);
    }

    /// <param name="rows">Number of rows that could be shown. They stay hidden while an answer is awaited.</param>
    public void Show(int rows, bool isAwaited)
    {
        Active = rows == 0 || isAwaited;
        (mLoading.Active, mNoNet.Active) = (isAwaited, !isAwaited);
    }
}
