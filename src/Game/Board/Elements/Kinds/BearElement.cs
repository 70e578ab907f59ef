using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>A small or large bear. It waves or jumps from time to time, and has another picture while it falls.</summary>
public sealed class BearElement : BoardElementBase
{
    const float Pause = 4;

    readonly Figure mObject = new("bear");
    readonly Sprite mMouthOpen = new();
    double idleSince;

    public BearElement() => mSpriteGroup.Add(mObject, mMouthOpen);

    protected override void OnStarted()
    {
        idleSince = Clock.Time + Dice.Looks.Between(3, 7);
        mObject.Scale = new(mData.size / 2f);
        mMouthOpen.Image = mData.size == 1 ? "board/bear-open" : "board/big-bear-open";
        mObject.Play("stand", loops: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        mMouthOpen.Seen = mFallState == ElementFallState.falling;
        mObject.Seen = !mMouthOpen.Seen;
        if (!mObject.Seen || Clock.Time <= idleSince + Pause) return;
        idleSince = Clock.Time;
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
        idleSince = Clock.Time;
    }
}
