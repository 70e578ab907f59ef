using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

public sealed class FatherDayCopyWindow() : CopyMapWindow(
    "CollectFlowers", FatherDayCopyManager.Instance, CopyMapRegions.Garden, nameof(FatherDayCopyGetPrizeWindow)), IHidesCoins;

public sealed class SummerDayCopyWindow() : CopyMapWindow(
    "SummerDay", SummerDayCopyManager.Instance, CopyMapRegions.Seaside, nameof(SummerDayCopyGetPrizeWindow)), IHidesCoins;

public sealed class IndependenceCopyWindow() : CopyMapWindow(
    "IndependenceDay", SummerDayCopyManager.Instance, CopyMapRegions.Fireworks, nameof(SummerDayCopyGetPrizeWindow)), IHidesCoins;

/// <summary>Map of the Mother's Day event, with a list of all chests above it. The levels have a start window of their own.</summary>
public sealed class MotherDayCopyWindow : CopyMapWindow
{
    readonly MotherDayCopyPrizeElement[] mPrizeDetail_List;
    readonly TextButton mButtonContinue;

    public MotherDayCopyWindow() : this(
        [.. MotherDayCopyManager.Instance.Chests.Select(static chest => new MotherDayCopyPrizeElement(chest))],
        Button(Green, "Continue", size: Large)) { }

    MotherDayCopyWindow(MotherDayCopyPrizeElement[] chests, TextButton continueButton) : base(
        "HardLevelsChallenge", MotherDayCopyManager.Instance, CopyMapRegions.Nutwood, nameof(MotherDayCopyGetPrizeWindow),
        above: Plate(Violet, Row(chests).Gap(Large)), below: continueButton)
    {
        (mPrizeDetail_List, mButtonContinue) = (chests, continueButton);
        foreach (var chest in chests) chest.OnTap(() => Show(chest, chest.Chest.Prize));
        continueButton.Clicked += OnClose;
    }

    protected override void Choose(LevelInfo level) => PanelHelper.ShowPanel<MotherDayCopyEntryWindow>(window => window.SetLevel(level));

    protected override void Refresh()
    {
        base.Refresh();
        for (var i = 0; i < mPrizeDetail_List.Length; i++) mPrizeDetail_List[i].IsTaken = i < MotherDayCopyManager.Instance.ChestsTaken;
    }
}

/// <summary>Chest in the list above the map, with the number of its level.</summary>
public sealed class MotherDayCopyPrizeElement : Button
{
    readonly Picture mHasGet = Picture("ui/check", Normal);

    public CopyChest Chest { get; }

    public MotherDayCopyPrizeElement(CopyChest chest) : base("ui/chest-gold")
    {
        (Chest, Width) = (chest, 84);
        Add(Badge(Blue).With(Label(Violet).Show(chest.Level + 1)).At(BottomLeft, over: 4), mHasGet.At(BottomRight, over: 4));
    }

    public bool IsTaken { set => (mHasGet.Active, Light) = (value, value ? .75f : 1); }
}
