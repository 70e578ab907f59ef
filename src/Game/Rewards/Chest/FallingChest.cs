using System.Numerics;
namespace Cubegrove.Game.Rewards;

static class FallingChest
{
    const float SecondsUntilImpact = .2f;

    /// <summary>Plays the animation of a chest that drops from above and hits the ground.</summary>
    public static void FallDown(this Actor chest, Node overlay)
    {
        chest.KillTweens();
        chest.Scale = Vector2.One;
        chest.Figure.Reset();
        chest.Figure.Play("drop");
        chest.Figure.Queue("idle", loops: true);
        chest.After(SecondsUntilImpact, () =>
        {
            AudioManager.Instance.PlaySound("sound_boxDropDown");
            ShakeManager.Instance.Shake(ShakeKind.big, .1f);
            overlay.Burst("chest-lands", new(0, -chest.Height / 2));
        });
    }
}
