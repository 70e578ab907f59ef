namespace Cubegrove.Game.Board;

/// <summary>A wave runs through a wall, from the part that broke first: each takes its neighbours with it a moment later.</summary>
public sealed class ChainExplosionRunner : Activation
{
    const float SecondsPerWave = .1f;

    public void Run(List<GridPoint> walls, GridPoint origin) => Run(Explode([.. walls], origin));

    IEnumerator<Wait> Explode(HashSet<GridPoint> left, GridPoint origin)
    {
        for (List<GridPoint> wave = [origin], next = []; wave.Count > 0; (wave, next) = (next, wave))
        {
            next.Clear();
            foreach (var (x, y) in wave)
            {
                if (!left.Remove(new(x, y))) continue;
                Board.RemovePieceAt(x, y);
                foreach (var neighbour in (ReadOnlySpan<GridPoint>)[new(x - 1, y), new(x + 1, y), new(x, y - 1), new(x, y + 1)])
                    if (left.Contains(neighbour)) next.Add(neighbour);
            }
            if (next.Count > 0) yield return Wait.Seconds(SecondsPerWave);
        }
        Log.InEditor("仅在编辑器上输出，连锁爆炸结束");
        Destroy();
    }
}
