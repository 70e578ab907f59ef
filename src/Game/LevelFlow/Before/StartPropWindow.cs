using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Uses the boosters with which a level starts. Selected boosters turn cubes into special pieces, extra moves fly to the counter of moves,
/// and the free bombs of a winning streak arrive in a crate.
/// </summary>
public sealed partial class StartPropWindow : WindowBase
{
    const float BesideStage = 700, BetweenBoosters = .5f, BetweenBombs = .3f;
    /// <summary>Extra moves for a video that was watched before the level.</summary>
    public const int VideoMoves = 3;

    /// <summary>Positions of the bombs in the crate. The index is the number of bombs.</summary>
    static readonly Vector2[][] PlacesInCrate = [[], [new(0, 35)], [new(-20, 35), new(20, 35)], [new(0, 35), new(40, 35), new(-40, 35)]];

    int flyingBombs;

    static GameStatus Status => GamePlay.mGameStatus;
    static GamePlay Board => GamePlay.Instance!;

    protected override void PopIn() { }

    protected override void OnShown()
    {
        HideCrate();
        Run(ApplyStartBoosters());
    }

    protected override void OnHidden() => HideCrate();

    void HideCrate()
    {
        (mBoxGroup.Active, mBoxGroup.Position, mImageBG.Alpha) = (false, new(-BesideStage, 0), 0);
        foreach (var item in mPushLvBoxItems) item.Active = false;
    }

    IEnumerator<Wait> ApplyStartBoosters()
    {
        yield return Wait.Seconds(.7f);
        StartBoosterRecord[] taken = [.. Status.startBoosters];
        foreach (var booster in taken) Spend(booster);
        StartBoosters.Clear();

        var cubes = ScatteredCubes.OnBoard(Board);
        foreach (var (kind, cube) in Choose(taken.Where(static booster => !booster.fromWinStreak), cubes))
        {
            Replace(cube, kind, PickColour());
            yield return Wait.Seconds(BetweenBoosters);
        }
        if (Status.startedFromVideo) yield return Wait.For(GiveExtraMoves());
        var bombs = Choose(taken.Where(static booster => booster.fromWinStreak), cubes);
        if (bombs.Count > 0) yield return Wait.For(ShowStreakBoxes(bombs));

        Status.startTime = (float)Clock.Time;
        yield return Wait.Seconds(.1f);
        Active = false;
    }

    /// <summary>Removes a booster from the inventory, unless it is a prize or free for a limited time.</summary>
    static void Spend(StartBoosterRecord booster)
    {
        if (booster.isFree) return;
        var inventory = PlayerDataManager.Instance.inventory;
        var cost = booster.hadFreeTime ? 0 : 1;
        var left = Math.Max(0, inventory.CountOf(booster.kind) - cost);
        switch (booster.kind)
        {
            case PrizeKind.prop_RandomPosRocket:
                AdjustEventTable.TrackEvent("1_enter_level_userocket_lv");
                inventory.SetPreProp1(left);
                PlayerInventory.TrackRewardItems(new() { preProp1 = -cost }, ItemChangeReason.use_in_game);
                break;
            case PrizeKind.prop_RandomPosBomb:
                AdjustEventTable.TrackEvent("1_enter_level_usebomb_lv");
                inventory.SetPreProp2(left);
                PlayerInventory.TrackRewardItems(new() { preProp2 = -cost }, ItemChangeReason.use_in_game);
                break;
            case PrizeKind.prop_RandomPosBall:
                AdjustEventTable.TrackEvent("1_enter_level_usedisco_lv");
                inventory.SetPreProp3(left);
                PlayerInventory.TrackRewardItems(new() { preProp3 = -cost }, ItemChangeReason.use_in_game);
                break;
        }
    }

    /// <summary>Chooses a cube for each booster. If there are too few cubes, the remaining boosters are lost.</summary>
    static List<(EItemType Kind, BoardPieceInfo Cube)> Choose(IEnumerable<StartBoosterRecord> boosters, ScatteredCubes cubes)
    {
        var chosen = new List<(EItemType, BoardPieceInfo)>();
        foreach (var booster in boosters)
            if (cubes.Pick() is { } cube) chosen.Add((KindOf(booster.kind), cube));
        return chosen;
    }

    static EItemType KindOf(PrizeKind booster) => booster switch
    {
        PrizeKind.prop_RandomPosRocket => EItemType.rocket,
        PrizeKind.prop_RandomPosBomb => EItemType.bomb,
        _ => EItemType.colorBall,
    };

    static EColorType PickColour() => Board.PickDropEntry(cubesOnly: true).color;

    static void Replace(BoardPieceInfo cube, EItemType kind, EColorType colour)
    {
        Board.DamageChainsAt(cube.x, cube.y, kind, colour, activatable: true, countGoals: false);
        AudioManager.Instance.PlaySound("sound_create");
    }

    // ---- extra moves

    IEnumerator<Wait> GiveExtraMoves()
    {
        Status.startedFromVideo = false;
        var hasArrived = false;
        mMove_3.Position = default;
        mMove_3.Play(mMove_3.PositionAt(GameWindow.Instance?.GetMovesScreenPosition() ?? default), () => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        Status.movesLimit += VideoMoves;
        GameWindow.Instance?.PlayMovesAddedEffect();
    }

    // ---- bombs of a winning streak

    IEnumerator<Wait> ShowStreakBoxes(List<(EItemType Kind, BoardPieceInfo Cube)> bombs)
    {
        var places = PlacesInCrate[Math.Min(bombs.Count, 3)];
        foreach (var (place, item) in places.Zip(mPushLvBoxItems)) (item.Active, item.Position) = (true, place);
        mBoxGroup.Active = true;
        mBoxGroup.MoveXTo(0, .5f).Ease(Ease.OutSine).Then(() =>
        {
            foreach (var item in mPushLvBoxItems) item.PlaySwing();
        });
        mImageBG.FadeTo(.8f, .3f);
        yield return Wait.Seconds(1.5f);

        mImageBG.FadeTo(0, .3f);
        flyingBombs = places.Length;
        for (var i = 0; i < places.Length; i++)
        {
            Launch(mPushLvBoxItems[i], bombs[i].Kind, bombs[i].Cube, seconds: .3f + .1f * i);
            yield return Wait.Seconds(BetweenBombs);
        }
        yield return Wait.Until(() => flyingBombs == 0);
        yield return Wait.Seconds(.3f);
        yield return mBoxGroup.MoveXTo(BesideStage, .5f).Ease(Ease.Linear);
    }

    void Launch(PushLvItemTrail item, EItemType kind, BoardPieceInfo cube, float seconds)
    {
        var end = item.PositionAt(Board.GetCellOnStage(cube.x, cube.y));
        item.Setup(this, cube, item.Position + new Vector2((end.X - item.Position.X) / 4, 200), end, kind, PickColour(), seconds);
    }

    public void PlaceBooster(BoardPieceInfo target, EItemType kind, EColorType colour)
    {
        Replace(target, kind, colour);
        flyingBombs--;
    }
}
