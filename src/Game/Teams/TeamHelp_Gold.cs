using System.Numerics;
namespace Cubegrove.Game.Teams;

/// <summary>Thanks for a life that was given: coins rise from the button, and are gone.</summary>
public sealed class TeamHelp_Gold : Node
{
    const int Coins = 2;

    public TeamHelp_Gold()
    {
        Floats = true;
        Add(Row(Picture("ui/coin"), Golden(Huge).Show($"+{Coins}")).Gap(Small));
    }

    protected override void OnShown()
    {
        Scale = new Vector2(.2f);
        this.ScaleTo(1, .3f).Ease(Ease.OutBack);
        this.MoveYTo(130, 1.1f).Ease(Ease.OutCubic);
        this.FadeTo(0, .3f).Delay(.9f).Then(() => Destroy());
    }
}
