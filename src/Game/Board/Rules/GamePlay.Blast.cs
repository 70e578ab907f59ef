using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Removes the group of a tapped cube. A large group leaves a special piece on the tapped cell.</summary>
partial class GamePlay
{
    /// <summary>Removes the group of the tapped cube. Wiggles the cube and returns false if it has no neighbour of its colour.</summary>
    bool BlastGroup(BoardPieceInfo tapped)
    {
        if (GetGroupOfPiece(tapped.index) is not { Count: > 1 } group)
        {
            ElementOf(tapped)?.Wiggle();
            return false;
        }
        var count = group.Count;                             // includes chained cubes, which stay on the board
        var special = status.specialsEnabled ? SpecialOf(count) : EItemType.none;
        var merges = special != EItemType.none;
        for (var place = 0; place < count; place++)
        {
            if (pieces[group[place]] is not { } cube) continue;
            if (cellGrid[cube.Place] is { chains: > 0 } cell) HitLayer(cell, EItemType.chains, 1);
            else if (merges) Merge(cube, tapped, delay: .5f + place * .1f);
            else Blast(cube);
        }
        if (merges) FinishMerge(tapped, special, count);
        else
        {
            Vibrate();
            PlayGroupEffect(tapped, count);
            AudioManager.Instance.PlaySound("sound_jichuxiaochu");
            AddBusyFor(.2f);
        }
        React(CharacterReaction.idle);
        return true;
    }

    /// <summary>Plays an effect on the tapped cell that grows with the size of the group.</summary>
    void PlayGroupEffect(BoardPieceInfo tapped, int count)
    {
        var place = CentreOf(tapped.x, tapped.y);
        if (count > 2) PlayEffect(count == 3 ? "group" : "group-large", place, tapped.color);
        ShockWaves.Add(place, .03f * count, .4f * count, jolt: count > 3 ? .03f : 0);
    }

    /// <summary>Calls <see cref="AddBusy"/> for the given time.</summary>
    void AddBusyFor(float seconds)
    {
        AddBusy();
        RemoveBusyAfter(seconds);
    }

    void Blast(BoardPieceInfo cube)
    {
        DetachPiece(cube)?.Destroy();
        PlayElementEffect(cube, 0);
        CollectGoalItem(cube);
        SendRocketPowerFrom(cube.color, cube.GetLocalPosition(), delay: -1);
        HandleRemovedCube(cube);
    }

    /// <summary>Removes a cube and lets its element fly to the tapped cell, where the special piece appears.</summary>
    void Merge(BoardPieceInfo cube, BoardPieceInfo tapped, float delay)
    {
        DetachPiece(cube)?.MergeInto(tapped.x, tapped.y);
        SendRocketPowerFrom(cube.color, CentreOf(tapped.x, tapped.y), delay);
        levelFlow.OnSpecialComing();
        HandleRemovedCube(cube);
    }

    /// <summary>
    /// Handles what follows when a cube is removed: its neighbours are hit, for example, and the bubble around it bursts.
    /// </summary>
    void HandleRemovedCube(BoardPieceInfo cube)
    {
        ReportCleared(cube);
        status.score += cube.score;
        HitNeighbours(cube.x, cube.y, cube.color);
        PopBubbleAt(cube.x, cube.y);
    }

    void FinishMerge(BoardPieceInfo tapped, EItemType special, int count)
    {
        var (type, colour, size, variant) = (tapped.type, tapped.color, tapped.size, (int)tapped.direction);
        var place = tapped.GetLocalPosition();
        // the cubes fly to their goals only if curtains need them
        if (IsGoalItem(type, colour)) Run(CollectGoalItemRepeated(type, colour, size, variant, place, count));
        else for (var i = 0; i < count; i++) CollectGoalItem(type, colour, size, variant, place, flies: false);

        AudioManager.Instance.PlaySound("sound_create");
        AddBusyFor(.4f);
        PauseFor(.45f);

        var made = SpawnPieceAt(special, colour, tapped.x, tapped.y, activatable: true);
        (pieceObjects[made] as SpecialElement)?.PlayMergeAppearance();
        Managers.Notify<IBoardListener>(manager => manager.OnMade(special, tapped.x, tapped.y));
        status.specialsMade++;
        levelFlow.OnSpecialMade(tapped.Place);
    }

    /// <summary>
    /// Counts the cubes of a merged group one after the other, so that they don't fly to their goal on top of each other.
    /// </summary>
    IEnumerator<Wait> CollectGoalItemRepeated(EItemType type, EColorType colour, int size, int variant, Vector2 place, int count)
    {
        yield return Wait.Seconds(.3f);
        for (; count > 0; count--)
        {
            CollectGoalItem(type, colour, size, variant, place, flies: true);
            yield return Wait.Seconds(.05f);
        }
    }
}
