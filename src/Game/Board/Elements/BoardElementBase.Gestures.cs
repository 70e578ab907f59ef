namespace Cubegrove.Game.Board;

/// <summary>Small animations: appearing, wiggling and shaking.</summary>
partial class BoardElementBase
{
    Tween? mWiggleSequence, mLoopWiggleSequence, mShakeTween, spring;

    public void PlayAppear()
    {
        mSpriteGroup.Scale = default;
        var sequence = new Sequence(mSpriteGroup);
        foreach (var size in (ReadOnlySpan<float>)[1.05f, .9f, 1.05f, 1]) sequence.Append(mSpriteGroup.ScaleTo(size, .1f));
    }

    /// <summary>Plays the light effect of a new special piece.</summary>
    public virtual void PlayMergeGlowAfter(float delay) { }

    public void Shake()
    {
        if (mShakeTween == null) mShakeTween = mSpriteGroup.Shake(.5f, .1f);
        else mShakeTween.Restart();
    }

    /// <summary>Wiggles the piece, to show that the tap on it was no move.</summary>
    public void Wiggle()
    {
        mWiggleSequence?.Kill();
        mWiggleSequence = mSpriteGroup.Wiggle();
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>Squeezes the piece and lets it spring back. Used for taps on large or soft pieces, and for machines that work.</summary>
    protected void Spring(bool silent = false)
    {
        spring?.Kill();
        spring = mSpriteGroup.Pump();
        if (!silent) AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    /// <summary>Wiggles the piece until it is removed, since it is marked by a colour ball or a Ferris wheel.</summary>
    public void StartLoopWiggle()
    {
        mLoopWiggleSequence?.Kill();
        mLoopWiggleSequence = mSpriteGroup.WiggleForEver();
    }
}
