using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>One level on the map. It shows what the player has reached there, and a tap leads into it.</summary>
public sealed partial class LevelPoint : Sheet
{
    public const string Locked = "map/point-locked";

    LevelInfo? level;
    bool isLocked;

    protected override void OnCreated()
    {
        mBG.Clicked += OnTapped;
        mTreasureBox.Clicked += OnTapped;
    }

    /// <summary>The first points of the map carry no level; neither do those beyond the last one.</summary>
    public void Refresh(int slot)
    {
        var index = slot - LevelMap.ID_Offset;
        var wasLocked = level?.index == index && isLocked;
        level = ProgressManager.Instance.GetLevelInfo(index);
        Active = level != null;
        if (level == null) return;

        var look = LookOf(level);
        isLocked = look == Locked;
        var isCurrent = !isLocked && index == ProgressManager.Instance.currentLevelIndex;
        var hasPrize = level.isGoldLevel && PlayerDataManager.Instance.inventory.hasGetProgressPrize < index;
        (mTreasureBox.Active, mBG.Active) = (hasPrize, !hasPrize);
        mBG.Image = Festivals.Instance.Dress(look);
        (mStars.Active, mGlow.Active) = (!isLocked && !isCurrent, isCurrent);
        (mTextName.Position.Y, mStars.Position.Y) = hasPrize ? (-26, -28) : (0, 0);
        mTextName.Show(level.displayName);
        if (wasLocked && isCurrent) Open();
        mStars.Image = level.stars switch { 0 => "map/stars-0", 1 => "map/stars-1", 2 => "map/stars-2", _ => "map/stars-3" };
    }

    /// <summary>The way has come here.</summary>
    void Open()
    {
        mBG.Scale = new(.4f);
        mBG.ScaleTo(1, .5f).Ease(Ease.OutBack);
        var light = Sky();
        Add(light.With(new Effect("level-opens")));
        light.Destroy(after: 2);
    }

    /// <summary>Until the way has gone on, the next level is locked.</summary>
    public static string LookOf(LevelInfo level) => MapProgress.ReachedLevel < level.index || !level.IsMade ? Locked
        : LookOf(level.difficulty, isCurrent: level.index == ProgressManager.Instance.currentLevelIndex);

    static string LookOf(LevelDifficulty difficulty, bool isCurrent) => (difficulty, isCurrent) switch
    {
        (LevelDifficulty.hard, false) => "map/point-hard",
        (LevelDifficulty.hard, true) => "map/point-hard-current",
        (LevelDifficulty.veryHard, false) => "map/point-very-hard",
        (LevelDifficulty.veryHard, true) => "map/point-very-hard-current",
        (_, false) => "map/point-done",
        (_, true) => "map/point-current",
    };

    void OnTapped()
    {
        if (isLocked)
        {
            this.Wiggle();
            return;
        }
        PlayClick();
        PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level!));
    }

    /// <summary>The one to be played next breathes.</summary>
    protected override void OnUpdate()
    {
        if (!mGlow.Active) return;
        var breath = (float)Math.Sin(Clock.Time * 3);
        (mGlow.Scale, mGlow.Alpha) = (new Vector2(1 + .08f * breath), .75f + .25f * breath);
    }
}
