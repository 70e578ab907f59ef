using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Rankings;

/// <summary>Stands in the place of a ranking that isn't there: it is on its way, or out of reach.</summary>
public sealed class MissingRanking : Node
{
    readonly Picture mLoading = Loading();
    readonly Team_NoNet mNoNet = new();

    public MissingRanking()
    {
        (Wide, Active) = (true, false);
        Add(mLoading, mNoNet);
    }

    /// <param name="rows">So many could be shown; while others are awaited, these wait for them.</param>
    public void Show(int rows, bool isAwaited) => (Active, mLoading.Active, mNoNet.Active) = (rows == 0 || isAwaited, isAwaited, !isAwaited);
}
