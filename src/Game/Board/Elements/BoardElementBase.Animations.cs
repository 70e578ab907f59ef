namespace Cubegrove.Game.Board;

/// <summary>Short animations that all elements can play.</summary>
partial class BoardElementBase
{
    Tween? mWiggleSequence, mLoopWiggleSequence, mShakeTween, squeeze;

    /// <summary>Lets a new piece grow to its size.</summary>
    public void PlayAppear()
    {
        mSpriteGroup.Scale = default;
        var sequence = new Sequence(mSpriteGroup);
        foreach (var size in (ReadOnlySpan<float>)[1.05f, .9f, 1.05f, 1]) sequence.Append(mSpriteGroup.ScaleTo(size, .1f));
    }

    /// <summary>Plays the light effect of a new special piece.</summary>
    public virtual void PlayMergeGlowAfter(float delay) { }

    protected void Shake()
    {
        if (mShakeTween == null) mShakeTween = mSpriteGroup.Shake(.5f, .1f);
        else mShakeTween.Restart();
    }

    /// <summary>Wiggles the piece to show that it was tapped but can't make a move.</summary>
    public void Wiggle()
    {
        mWiggleSequence?.Kill();
        mWiggleSequence = mSpriteGroup.Wiggle();
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>Squeezes the piece for a moment. Used for taps on large and soft pieces, and for machines when they work.</summary>
    protected void PlaySqueeze(bool silent = false)
    {
        squeeze?.Kill();
        squeeze = mSpriteGroup.SqueezeOnce();
        if (!silent) AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>Wiggles a piece that a colour ball or a Ferris wheel has marked, until it is removed.</summary>
    public void StartLoopWiggle()
    {
        mLoopWiggleSequence?.Kill();
        mLoopWiggleSequence = mSpriteGroup.WiggleForever();
    }
}
