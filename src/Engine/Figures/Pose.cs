using System.Numerics;
namespace Cubegrove.Engine.Figures;

/// <summary>Positions, angles, scales and opacities of all bones of a figure at one moment.</summary>
sealed class Pose(Rig rig)
{
    const int Channels = 6;
    readonly float[] values = new float[rig.Bones.Count * Channels];
    readonly Matrix3x2[] transforms = new Matrix3x2[rig.Bones.Count];

    /// <summary>Sets all values to those of an animation at a time, or to the resting pose if there is no animation.</summary>
    public void Set(Animation? animation, float time)
    {
        // positions and angles are relative to the bone, so they are 0 at rest; scales and opacity are 1
        for (var i = 0; i < values.Length; i++) values[i] = i % Channels >= (int)Channel.ScaleX ? 1 : 0;
        if (animation == null) return;
        foreach (var track in animation.Tracks) values[track.Bone * Channels + (int)track.Channel] = track.At(time);
    }

    /// <summary>Blends this pose with another one. A weight of 0 changes nothing; with 1 it becomes the other pose.</summary>
    public void Blend(Pose other, float weight)
    {
        for (var i = 0; i < values.Length; i++) values[i] = float.Lerp(values[i], other.values[i], weight);
    }

    /// <summary>
    /// Calculates the transform of every bone. Works in one pass because parents come before their children in the list.
    /// </summary>
    public void UpdateTransforms()
    {
        for (var i = 0; i < transforms.Length; i++)
        {
            var bone = rig.Bones[i];
            transforms[i] = Matrix3x2.CreateScale(Of(i, Channel.ScaleX), Of(i, Channel.ScaleY))
                * Matrix3x2.CreateRotation((bone.Turn + Of(i, Channel.Turn)) * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(bone.At + new Vector2(Of(i, Channel.X), Of(i, Channel.Y)));
            if (bone.Parent >= 0) transforms[i] *= transforms[bone.Parent];
        }
    }

    public Matrix3x2 TransformOf(int bone) => transforms[bone];
    public float AlphaOf(int bone) => Math.Clamp(Of(bone, Channel.Alpha), 0, 1);

    float Of(int bone, Channel channel) => values[bone * Channels + (int)channel];
}
