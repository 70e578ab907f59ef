namespace Cubegrove.Game.Board;

/// <summary>Pieces that a hit does not wear down: it makes them work. They feel blasts and cubes of any colour alike.</summary>
partial class GamePlay
{
    void HitMachine(BoardPieceInfo machine)
    {
        if (machine.lastHitFrame >= Now) return;
        NoteHit(machine);
        var element = ElementOf(machine);
        switch (machine.type)
        {
            case EItemType.pencil_box:
                CollectGoalItem(machine);
                status.score += machine.score;
                PlayHitEffect(machine.type, machine.GetLocalPosition());
                break;
            case EItemType.birdHouse: CollectGoalItem(machine); break;
            case EItemType.oven:                             // every second hit gives a cake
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

    /// <summary>A cannon or launcher, as long as the goals need more of what it shoots.</summary>
    void Shoot(BoardPieceInfo launcher)
    {
        var needsMore = launcher.type is EItemType.bubbleCannon_left or EItemType.bubbleCannon_right ? NeedsMoreBubbles() : NeedsMoreBalloons();
        if (needsMore) ElementOf(launcher)?.PlayHit();
    }
}
