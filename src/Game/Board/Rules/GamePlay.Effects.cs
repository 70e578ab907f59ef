using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Plays the effects and sounds of hits. <see cref="ElementCue"/> lists them for all kinds of pieces.</summary>
partial class GamePlay
{
    const float EffectSeconds = 3;
    /// <summary>Particle layer of these effects.</summary>
    const int EffectLayer = 2;
    /// <summary>Number of cubes that may burst with full brightness at the same time.</summary>
    const float MaxBrightCubes = 6;
    /// <summary>Number of further cubes that may burst with full brightness in each second. A rocket hits about as many.</summary>
    const float BrightCubesPerSecond = 40;

    float recentCubes;
    double lastCubeTime;

    void PlayElementEffect(BoardPieceInfo piece, int hitsLeft) =>
        PlayElementEffect(piece.type, piece.color, piece.size, piece.x, piece.y, hitsLeft);

    /// <param name="hitsLeft">Number of hits that the piece or layer can still take; 0 if it is destroyed.</param>
    public void PlayElementEffect(EItemType type, EColorType colour, int size, int x, int y, int hitsLeft)
    {
        var middle = CentreOf(x, y, size);
        if (hitsLeft == 0) ShockWaves.Add(middle, .05f * size, .7f * size);
        foreach (var cue in ElementCue.Of(type))
        {
            if (!cue.Fits(hitsLeft, colour)) continue;
            var effect = cue.Effect == "cube" && AreTooManyBursting() ? "cube-in-crowd" : cue.Effect;
            if (effect != "") PlayEffect(effect, middle, colour);
            if (cue.Sound != "") AudioManager.Instance.PlaySound(cue.Sound);
            if (cue.Shared != "") SoundThrottle.Instance.Play(cue.Shared, .1f);
        }
    }

    /// <summary>
    /// Counts a bursting cube. Returns true if too many cubes burst at the same time: the cube then gets a darker effect, because the board
    /// would be invisible behind many bright ones.
    /// </summary>
    bool AreTooManyBursting()
    {
        recentCubes = MathF.Max(0, recentCubes - BrightCubesPerSecond * (float)(Clock.Time - lastCubeTime)) + 1;
        lastCubeTime = Clock.Time;
        return recentCubes > MaxBrightCubes;
    }

    /// <summary>Plays the effect for a hit on one part of a piece, such as a can on a shelf.</summary>
    void PlayHitEffect(EItemType type, Vector2 place, EColorType colour = EColorType.none)
    {
        switch (type)
        {
            case EItemType.pencil_box: PlayEffect("nest", place); break;
            case EItemType.can_group: PlayEffect("can", place); break;
            case EItemType.colorChange_3_3:
                PlayEffect("bauble", place, colour);
                AudioManager.Instance.PlaySound("sound_light_broken");
                break;
        }
    }

    /// <summary>Shows a ball that no goal needs any more: it bursts, and another one flies off the screen.</summary>
    void PlayBallDestroyEffect(Vector2 place)
    {
        PlayEffect("ball", place);
        mContent.Add(new BallEject { Position = place });
    }

    /// <summary>Plays an effect from content/effects in front of the pieces.</summary>
    public void PlayEffect(string effect, Vector2 place, EColorType colour = EColorType.none) =>
        ParticleMgr.Instance.PlayAtPos(place, mContent, effect, EffectSeconds, EffectLayer, colour);
}
