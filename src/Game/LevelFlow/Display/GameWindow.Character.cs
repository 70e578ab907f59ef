using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Our friend beside the goals, who feels with the player.</summary>
partial class GameWindow
{
    CharacterReaction mPendingReaction;
    RunningTask? reacts;

    /// <summary>His scarf says how hard the level is.</summary>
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

    /// <summary>Shows a feeling, unless he shows a stronger one already.</summary>
    public void RequestCharacterReaction(CharacterReaction reaction)
    {
        if (reaction <= mPendingReaction) return;
        mPendingReaction = reaction;
        reacts?.Stop();
        reacts = Run(React(reaction));
    }

    public void ClearCharacterReaction() => mPendingReaction = CharacterReaction.none;

    /// <summary>The last three go on until they are cleared.</summary>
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

    /// <summary>Plays one movement once, then another one until something else comes.</summary>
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
