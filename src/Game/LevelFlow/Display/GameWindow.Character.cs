using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The mascot beside the goals, which reacts to what happens in the level.</summary>
partial class GameWindow
{
    CharacterReaction mPendingReaction;
    RunningTask? reactionTask;

    /// <summary>Shows the difficulty of the level: by a badge, and by the colour of the mascot's clothes.</summary>
    public void SetupCharacter()
    {
        var difficulty = GamePlay.mLevelInfo?.difficulty ?? LevelDifficulty.normal;
        mHard.Show(difficulty);
        mCharacter.Figure.Skin = difficulty switch
        {
            LevelDifficulty.hard => "pip-purple",
            LevelDifficulty.veryHard => "pip-yellow",
            _ => "pip",
        };
        if (mPendingReaction == CharacterReaction.none) mCharacter.Figure.Play("idle", loops: true);
    }

    /// <summary>Plays a reaction, unless the same or a stronger one is being shown.</summary>
    public void RequestCharacterReaction(CharacterReaction reaction)
    {
        if (reaction <= mPendingReaction) return;
        mPendingReaction = reaction;
        reactionTask?.Stop();
        reactionTask = Run(React(reaction));
    }

    public void ClearCharacterReaction() => mPendingReaction = CharacterReaction.none;

    /// <summary>Plays a reaction. The three strongest ones continue until they are cleared.</summary>
    IEnumerator<Wait> React(CharacterReaction reaction)
    {
        var seconds = reaction switch
        {
            CharacterReaction.idle => Idle(),
            CharacterReaction.say_hello => Play("click", "idle", 1),
            CharacterReaction.smile => Play("victory", "idle", 1.767f),
            CharacterReaction.nervous => Play("nervous_1", "nervous_2", .667f),
            CharacterReaction.sad => Play("fail1", "fail2", 1),
            _ => Play("victory2"),
        };
        if (reaction >= CharacterReaction.nervous) yield break;
        yield return Wait.Seconds(seconds);
        if (mPendingReaction <= reaction) ClearCharacterReaction();
    }

    float Idle() => Dice.Looks.Below(3) switch
    {
        0 => Play("idle"),
        1 => Play("idle2", "idle", 4),
        _ => Play("idle3", "idle", 2.167f),
    };

    float Play(string movement)
    {
        mCharacter.Figure.Play(movement, loops: true);
        return 2.667f;
    }

    /// <summary>Plays an animation once, and then another one in a loop. Returns the time until the second one starts.</summary>
    float Play(string first, string then, float after)
    {
        mCharacter.Figure.Play(first);
        mCharacter.Figure.Queue(then, loops: true, after);
        return after;
    }

    void OnCharacterTapped()
    {
        PlayClick();
        RequestCharacterReaction(CharacterReaction.say_hello);
    }
}
