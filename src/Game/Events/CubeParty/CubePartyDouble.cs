namespace Cubegrove.Game.Events;

/// <summary>Says how long everything still counts twice. Otherwise there is nothing to see.</summary>
public sealed class CubePartyDouble : Node
{
    readonly Pill mDoubleObj = Pill("ui/double");

    public CubePartyDouble() => Add(mDoubleObj);

    protected override void OnShown() => Every(1, () =>
    {
        var seconds = DoublePrizeManager.Instance.GetRemainingSeconds();
        mDoubleObj.Active = seconds > 0;
        if (mDoubleObj.Active) mDoubleObj.Caption.Show(GameUtils.FormatSeconds(seconds));
    });
}
