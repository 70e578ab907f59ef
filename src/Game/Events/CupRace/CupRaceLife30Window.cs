namespace Cubegrove.Game.Events;

/// <summary>The first won level of a race: the player is in it, and has unlimited lives for a while.</summary>
public sealed partial class CupRaceLife30Window : WindowBase
{
    protected override void OnCreated() => ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();

    protected override void OnShown()
    {
        mBG.Alpha = 0;
        mBG.FadeTo(.85f, .3f);
        GameUtils.Reveal(mObj_List);
    }
}
