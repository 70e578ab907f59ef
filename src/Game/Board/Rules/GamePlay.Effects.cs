using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Lets a hit be seen and heard. Nothing here changes the board; what is played, <see cref="ElementCue"/> says.</summary>
partial class GamePlay
{
    const float EffectSeconds = 3;
    /// <summary>The layer of particles in front of the pieces.</summary>
    const int EffectLayer = 2;
    /// <summary>So many may burst brightly at once, and so many in a second from then on: as fast as a rocket strikes them.</summary>
    const float MostBrightCubes = 6, CubesASecond = 40;

    float cubesInMoment;
    double lastCubeTime;

    void PlayElementEffect(BoardPieceInfo piece, int stage) => PlayElementEffect(piece.type, piece.color, piece.size, piece.x, piece.y, stage);

    /// <param name="stage">What is left of it.</param>
    public void PlayElementEffect(EItemType type, EColorType colour, int size, int x, int y, int stage)
    {
        var middle = CentreOf(x, y, size);
        if (stage == 0) Tremors.Add(middle, .05f * size, .7f * size);
        foreach (var cue in ElementCue.Of(type))
        {
            if (!cue.Fits(stage, colour)) continue;
            if (cue.Effect != "") PlayEffect(cue.Effect == "cube" && IsCrowd() ? "cube-in-crowd" : cue.Effect, middle, colour);
            if (cue.Sound != "") AudioManager.Instance.PlaySound(cue.Sound);
            if (cue.Shared != "") SoundThrottle.Instance.Play(cue.Shared, .1f);
        }
    }

    /// <summary>Where many cubes go in one moment, the later ones shine less: the board stays readable.</summary>
    bool IsCrowd()
    {
        cubesInMoment = MathF.Max(0, cubesInMoment - CubesASecond * (float)(Clock.Time - lastCubeTime)) + 1;
        lastCubeTime = Clock.Time;
        return cubesInMoment > MostBrightCubes;
    }

    /// <summary>A part of a larger piece was hit.</summary>
    /// <param name="part">Its number; of a piece whose colour changes, that colour.</param>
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

    /// <summary>An effect of content/effects in front of the pieces.</summary>
    public void PlayEffect(string effect, Vector2 place, EColorType colour = EColorType.none) =>
        ParticleMgr.Instance.PlayAtPos(place, mContent, effect, EffectSeconds, EffectLayer, colour);
}
