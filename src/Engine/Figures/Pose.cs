using System.Numerics;
namespace Cubegrove.Engine.Figures;

/// <summary>Positions, angles, scales and opacities of all bones of a figure at one moment.</summary>
sealed class Pose(Rig rig)
{
    const int Channels = 6;
    readonly float[] values = new float[rig.Bones.Count * Channels];
    readonly Matrix3x2[] places = new Matrix3x2[rig.Bones.Count];

    public void Take(Movement? movement, float time)
    {
        for (var i = 0; i < values.Length; i++) values[i] = i % Channels >= (int)Channel.ScaleX ? 1 : 0;
        if (movement == null) return;
        foreach (var track in movement.Tracks) values[track.Bone * Channels + (int)track.Channel] = track.At(time);
    }

    /// <summary>Mixes in another pose; 1 gives the other pose alone.</summary>
    public void Blend(Pose other, float part)
    {
        for (var i = 0; i < values.Length; i++) values[i] = float.Lerp(values[i], other.values[i], part);
    }

    /// <summary>
    /// Calculates the transform of every bone. Works in one pass because parents come before their children in the list.
    /// </summary>
    public void Place()
    {
        for (var i = 0; i < places.Length; i++)
        {
            var bone = rig.Bones[i];
            places[i] = Matrix3x2.CreateScale(Of(i, Channel.ScaleX), Of(i, Channel.ScaleY))
                * Matrix3x2.CreateRotation((bone.Turn + Of(i, Channel.Turn)) * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(bone.At + new Vector2(Of(i, Channel.X), Of(i, Channel.Y)));
            if (bone.Parent >= 0) places[i] *= places[bone.Parent];
        }
    }

    public Matrix3x2 PlaceOf(int bone) => places[bone];
    public float AlphaOf(int bone) => Math.Clamp(Of(bone, Channel.Alpha), 0, 1);

    float Of(int bone, Channel channel) => values[bone * Channels + (int)channel];
}
