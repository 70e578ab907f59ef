namespace Cubegrove.Game.Board;

/// <summary>A cell as stored in a level file.</summary>
public sealed class LevelCellData
{
    public int x, y;
    public TeleportMark teleportMark;
    /// <summary>
    /// 1 for a cell of the board. 0 for a reserve cell, which only contains a piece that later drops in from above or scrolls in from
    /// below.
    /// </summary>
    public byte visible = 1;
    public byte bubble, cage;
    public int grass, chainNet;
    public byte chains;
    public EItemType itemType;
    public EColorType color;
    public EDir direction;
    public ERocketType rocketType;
    public EOpenStatus openState;
    public byte layers = 1;
    /// <summary>Moves before a time bomb explodes.</summary>
    public byte counter;
    /// <summary>A piece of size 2 covers 2 × 2 cells up and right of this one.</summary>
    public byte size = 1;

    // used only by the editor
    public byte curtains;
    public byte curtainWidth = 1, curtainHeight = 1;
    public string label = "";
    public readonly List<GoalCountRecord> curtainGoals = [];

    public LevelCellData() => ResetCurtainGoals();

    public LevelCellData(int x, int y) : this() => (this.x, this.y) = (x, y);

    public bool IsVisible => visible == 1;

    /// <summary>True if a property of the piece, such as its colour or direction, is chosen at random when the level starts.</summary>
    public bool IsRandom =>
        itemType switch
        {
            EItemType.rocket => rocketType == ERocketType.randomDir,
            EItemType.compass => direction == EDir.none,
            EItemType.penguin or EItemType.mouse => openState == EOpenStatus.none,
            _ => color == EColorType.autoMax,
        };

    /// <summary>
    /// Returns a copy with fixed values instead of random ones, so that the editor always shows the cell with the same picture.
    /// </summary>
    public LevelCellData WithFixedValues()
    {
        var cell = (LevelCellData)MemberwiseClone();
        if (!IsRandom) return cell;
        (cell.rocketType, cell.openState) = (ERocketType.horizontal, EOpenStatus.open);
        if (itemType == EItemType.compass) cell.direction = EDir.up;
        if (color == EColorType.autoMax) cell.color = EColorType.yellow;
        return cell;
    }

    /// <summary>
    /// The layers and the piece of the cell, which guides explain when they first appear. Kinds that differ only in direction or size are
    /// explained together, so only one of them is returned.
    /// </summary>
    public IEnumerable<EItemType> KindsToExplain
    {
        get
        {
            if (bubble > 0) yield return EItemType.bubble;
            if (cage > 0) yield return EItemType.cage;
            if (chains > 0) yield return EItemType.chains;
            if (grass > 0) yield return EItemType.grass;
            if (chainNet > 0) yield return EItemType.chainNet;
            yield return itemType switch
            {
                _ when PieceShape.IsIceBreaker(itemType) => EItemType.ice_breaker_up,
                EItemType.bubbleCannon_right => EItemType.bubbleCannon_left,
                EItemType.balloonLauncher_right => EItemType.balloonLauncher_left,
                EItemType.big_panda => EItemType.small_panda,
                EItemType.big_bear_2022 => EItemType.small_bear_2022,
                _ => itemType,
            };
        }
    }

    public void ResetCurtainGoals()
    {
        curtainGoals.Clear();
        for (var i = 0; i < 4; i++) curtainGoals.Add(new());
    }
}

/// <summary>A goal of curtains, as it is set in the editor.</summary>
public sealed class GoalCountRecord
{
    public EItemType itemType;
    public EColorType color;
    public int count;
}
