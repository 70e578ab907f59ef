using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's portrait on a pin that bobs over a level.</summary>
public sealed class MapAvatar : Sheet
{
    readonly Button mImage = new("map/pin");
    readonly Picture mPortrait = new("portrait/0") { Width = 66 };

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait);
        mPortrait.Position = new(0, 13);
        mImage.Clicked += () => Tapped?.Invoke();
        Add(mImage);
    }

    protected override void OnShown()
    {
        base.OnShown();
        mPortrait.Image = $"portrait/{UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id}";
        mImage.KillTweens();
        mImage.Position = new(-3, 90);
        mImage.MoveYTo(110, 1).Swing();
    }
}
