namespace Cubegrove.Game.Board;

/// <summary>
/// Destroys a cement wall part by part, beginning with the one that was hit. Each part destroys its neighbours a moment later.
/// </summary>
public sealed class ChainExplosionRunner : Activation
{
    const float SecondsPerWave = .1f;

    public void Run(List<GridPoint> walls, GridPoint origin) => Run(Explode([.. walls], origin));

    /// <summary>Locks each part until it is destroyed, since the level can't end while a cell is locked.</summary>
    IEnumerator<Wait> Explode(HashSet<GridPoint> remaining, GridPoint origin)
    {
        Board.SetCellsLocked(remaining, release: false);
        for (List<GridPoint> wave = [origin], next = []; wave.Count > 0; (wave, next) = (next, wave))
        {
            next.Clear();
            foreach (var wall in wave)
            {
                if (!remaining.Remove(wall)) continue;
                Board.SetCellsLocked([wall], release: true);
                Board.RemovePieceAt(wall.x, wall.y);
                foreach (var side in GridPoint.Sides)
                    if (remaining.Contains(wall + side)) next.Add(wall + side);
            }
            if (next.Count > 0) yield return Wait.Seconds(SecondsPerWave);
        }
        Board.SetCellsLocked(remaining, release: true);
        Log.InEditor("仅在编辑器上输出，连锁爆炸结束");
        Destroy();
    }
}
