namespace Cubegrove.Game.Events;

/// <summary>A thing that looks different while the player builds his snowman. Nothing does yet.</summary>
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
