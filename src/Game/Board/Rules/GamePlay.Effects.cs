using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Plays the effects and sounds of hits, as listed in <see cref="ElementCue"/>. Doesn't change the state of the board.</summary>
partial class GamePlay
{
    const float EffectSeconds = 3;
    /// <summary>Particle layer of these effects.</summary>
    const int EffectLayer = 2;
    /// <summary>
    /// Number of cubes that may burst with full brightness at once, and the number per second after that. A rocket hits cubes at this rate.
    /// </summary>
    const float MaxBrightCubes = 6, CubesPerSecond = 40;

    float cubesInMoment;
    double lastCubeTime;

    void PlayElementEffect(BoardPieceInfo piece, int stage) =>
        PlayElementEffect(piece.type, piece.color, piece.size, piece.x, piece.y, stage);

    /// <param name="stage">Hits left after this one; 0 if the piece or layer is destroyed.</param>
    public void PlayElementEffect(EItemType type, EColorType colour, int size, int x, int y, int stage)
    {
        var middle = CentreOf(x, y, size);
        if (stage == 0) ShockWaves.Add(middle, .05f * size, .7f * size);
        foreach (var cue in ElementCue.Of(type))
        {
            if (!cue.Fits(stage, colour)) continue;
            var effect = cue.Effect == "cube" && AreTooManyBursting() ? "cube-in-crowd" : cue.Effect;
            if (effect != "") PlayEffect(effect, middle, colour);
            if (cue.Sound != "") AudioManager.Instance.PlaySound(cue.Sound);
            if (cue.Shared != "") SoundThrottle.Instance.Play(cue.Shared, .1f);
        }
    }

    /// <summary>
    /// Counts a bursting cube and returns true if too many burst at the same time. Later ones then get a darker effect, so that the board
    /// remains visible.
    /// </summary>
    bool AreTooManyBursting()
    {
        cubesInMoment = MathF.Max(0, cubesInMoment - CubesPerSecond * (float)(Clock.Time - lastCubeTime)) + 1;
        lastCubeTime = Clock.Time;
        return cubesInMoment > MaxBrightCubes;
    }

    /// <summary>Plays the effect for a hit on one part of a piece.</summary>
    /// <param name="part">Colour of the piece, as a number.</param>
    void PlayHitEffect(EItemType type, Vector2 place, int part = 0)
    {
        switch (type)
        {
            case EItemType.pencil_box: PlayEffect("nest", place); break;
            case EItemType.can_group: PlayEffect("can", place); break;
            case EItemType.colorChange_3_3:
                PlayEffect("bauble", place, (EColorType)part);
                AudioManager.Instance.PlaySound("sound_light_broken");
                break;
        }
    }

    void PlayBallDestroyEffect(Vector2 place)
    {
        PlayEffect("ball", place);
        mContent.Add(new BallEject { Position = place });
    }

    /// <summary>Plays an effect from content/effects in front of the pieces.</summary>
    public void PlayEffect(string effect, Vector2 place, EColorType colour = EColorType.none) =>
        ParticleMgr.Instance.PlayAtPos(place, mContent, effect, EffectSeconds, EffectLayer, colour);
}
