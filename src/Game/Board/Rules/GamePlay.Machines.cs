namespace Cubegrove.Game.Board;

/// <summary>
/// Machines: pieces that hits don't damage. Each hit makes them work instead, for example release a cake. They react to direct hits, and to
/// cubes of any colour that are removed beside them.
/// </summary>
partial class GamePlay
{
    void HitMachine(BoardPieceInfo machine)
    {
        if (machine.lastHitFrame >= CurrentStep) return;
        RecordHit(machine);
        var element = ElementOf(machine);
        switch (machine.type)
        {
            case EItemType.pencil_box:
                CollectGoalItem(machine);
                status.score += machine.score;
                PlayHitEffect(machine.type, machine.GetLocalPosition());
                break;
            case EItemType.birdHouse: CollectGoalItem(machine); break;
            case EItemType.oven:                             // every second hit releases a cake
                if (machine.hasCake) CollectGoalItem(machine);
                machine.hasCake = !machine.hasCake;
                break;
            case EItemType.breadMachine:
                if (machine.hasBread) BreadDropWindow.Instance?.QueueDrop(machine.GetLocalPosition(), machine.index);
                machine.hasBread = !machine.hasBread;
                break;
            default: Shoot(machine); return;
        }
        element?.Refresh();
        element?.PlayHit();
    }

    /// <summary>Fires a cannon or launcher if the goals need more of its items.</summary>
    void Shoot(BoardPieceInfo launcher)
    {
        var isCannon = launcher.type is EItemType.bubbleCannon_left or EItemType.bubbleCannon_right;
        var needsMore = isCannon ? NeedsMoreBubbles() : NeedsMoreBalloons();
        if (needsMore) ElementOf(launcher)?.PlayHit();
    }
}
