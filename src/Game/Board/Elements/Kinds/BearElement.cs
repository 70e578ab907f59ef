using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>A small or large bear. It waves or jumps from time to time, and opens its mouth while it falls.</summary>
public sealed class BearElement : BoardElementBase
{
    /// <summary>Seconds between two movements.</summary>
    const float Pause = 4;

    readonly Figure mObject = new("bear");
    /// <summary>Replaces the figure while the bear falls.</summary>
    readonly Sprite mMouthOpen = new();
    double nextMovement;

    public BearElement() => mSpriteGroup.Add(mObject, mMouthOpen);

    protected override void OnStarted()
    {
        nextMovement = Clock.Time + Pause + Dice.Looks.Between(3, 7);
        mObject.Scale = new(mData.size / 2f);                // the figure is drawn for a large bear
        mMouthOpen.Image = mData.size == 1 ? "board/bear-open" : "board/big-bear-open";
        mObject.Play("stand", loops: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        mMouthOpen.IsVisible = mFallState == ElementFallState.falling;
        mObject.IsVisible = !mMouthOpen.IsVisible;
        if (!mObject.IsVisible || Clock.Time <= nextMovement) return;
        nextMovement = Clock.Time + Pause;
        if (IsCovered) return;
        if (Dice.Looks.Below(2) == 1) Do("wave", 1.167f); else Do("jump", 1.233f);
    }

    void Do(string movement, float seconds)
    {
        mObject.Play(movement);
        mObject.Queue("stand", loops: true, seconds);
    }

    public override void PlayTap()
    {
        Do("click", 1.267f);
        nextMovement = Clock.Time + Pause;
    }
}
