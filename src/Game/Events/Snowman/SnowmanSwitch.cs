namespace Cubegrove.Game.Events;

/// <summary>Shows one of two nodes, depending on whether the player is building a snowman. Not used by any screen yet.</summary>
public sealed class SnowmanSwitch : Node
{
    readonly Node mNormal, mSnowman;

    public SnowmanSwitch(Node normal, Node snowman) => Add(mNormal = normal, mSnowman = snowman);

    protected override void OnShown()
    {
        mSnowman.Active = SnowmanManager.Instance is { IsValid: true, IsDone: false };
        mNormal.Active = !mSnowman.Active;
    }
}
