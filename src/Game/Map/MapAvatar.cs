using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's portrait on a pin that bobs over a level.</summary>
public sealed class MapAvatar : Sheet
{
    readonly Button mImage = new("map/pin");
    readonly Picture mPortrait = new("portrait/0") { Width = 66 };

    /// <summary>For levels won in a row.</summary>
    readonly Picture mCrown = new Picture("ui/crown-1") { Width = 60 }.At(Top, over: 26);

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait, mCrown);
        mPortrait.Position = new(0, 13);
        mImage.Clicked += () => Tapped?.Invoke();
        Add(mImage);
    }

    protected override void OnShown()
    {
        base.OnShown();
        mPortrait.Image = $"portrait/{UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id}";
        RefreshCrowns();
        mImage.KillTweens();
        mImage.Position = new(-3, 90);
        mImage.MoveYTo(110, 1).Swing();
    }

    public void RefreshCrowns()
    {
        var crowns = LevelEvents.Crowns;
        (mCrown.Active, mCrown.Image) = (crowns > 0, crowns switch { 3 => "ui/crown-3", 2 => "ui/crown-2", _ => "ui/crown-1" });
    }
}
