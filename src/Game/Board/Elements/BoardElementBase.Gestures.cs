namespace Cubegrove.Game.Board;

/// <summary>Small gestures: appearing, wiggling, shaking.</summary>
partial class BoardElementBase
{
    Tween? mWiggleSequence, mLoopWiggleSequence, mShakeTween, spring;

    public void PlayAppear()
    {
        mSpriteGroup.Scale = default;
        var sequence = new Sequence(mSpriteGroup);
        foreach (var size in (ReadOnlySpan<float>)[1.05f, .9f, 1.05f, 1]) sequence.Append(mSpriteGroup.ScaleTo(size, .1f));
    }

    /// <summary>The light of a special piece that was just made.</summary>
    public virtual void PlayMergeGlowAfter(float delay) { }

    public void Shake()
    {
        if (mShakeTween == null) mShakeTween = mSpriteGroup.Shake(.5f, .1f);
        else mShakeTween.Restart();
    }

    /// <summary>"Not me": a tap that is no move.</summary>
    public void Wiggle()
    {
        mWiggleSequence?.Kill();
        mWiggleSequence = mSpriteGroup.Wiggle();
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>It is pressed together and springs back: a tap on something large or soft, or a machine that works.</summary>
    protected void Spring(bool silent = false)
    {
        spring?.Kill();
        spring = mSpriteGroup.Pump();
        if (!silent) AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>It trembles until it is gone: a beam has marked it.</summary>
    public void StartLoopWiggle()
    {
        mLoopWiggleSequence?.Kill();
        mLoopWiggleSequence = mSpriteGroup.WiggleForEver();
    }
}
