using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Events;

/// <summary>The tree in its flower bed, the watering can beside it, and butterflies.</summary>
public sealed class PlantTreeGarden : Node
{
    const float Ground = 80, BedWidth = 400, BedDepth = 140;
    static readonly Vector2 CanPosition = new(258, 0), PourPosition = new(190, 170), Spout = new(-62, -34);
    const float MoveSeconds = .2f, PourSeconds = 1, FadeSeconds = .3f;

    readonly Actor mTree = new("tree-0", width: 540, height: 600, larger: 1.4f);
    readonly Picture mWateringCan = new("plant/can") { Width = 190 };
    readonly Effect mWater = new("plant-water") { Active = false };
    readonly Space mOverlay = Overlay();
    readonly Node mButterflies = new() { Floats = true, Wide = true, Tall = true };

    public PlantTreeGarden()
    {
        (Wide, Tall) = (true, true);
        mTree.Position.Y = Ground;
        mButterflies.Add(
            Butterfly("plant/butterfly", new(-210, 130), 3.1f),
            Butterfly("plant/butterfly-amber", new(190, 250), 3.7f),
            Butterfly("plant/butterfly", new(-60, 350), 4.3f));
        Add(new Node { Height = 600 }.With(
            Bed("plant/earth"), mTree.In(Bottom), Bed("plant/earth-rim"),
            mWateringCan.In(Bottom), mButterflies, mOverlay.With(mWater)).In(Bottom));
    }

    static Picture Bed(string picture) => new Picture(picture) { Width = BedWidth, Position = new(0, Ground - BedDepth) }.In(Bottom);

    static Picture Butterfly(string picture, Vector2 place, float seconds)
    {
        var butterfly = new Picture(picture) { Width = 54, Position = place };
        butterfly.Attach(new Floating(far: 26, seconds));
        butterfly.Attach(new Fluttering());
        return butterfly;
    }

    public void Show(int stage, bool hasWater)
    {
        mWateringCan.KillTweens();
        (mWateringCan.Active, mWateringCan.Position, mWateringCan.Turn, mWateringCan.Alpha) = (hasWater, CanPosition, 0, 1);
        mWater.Active = false;
        ShowLook(stage);
        mTree.Figure.Play("idle", loops: true);
    }

    void ShowLook(int stage)
    {
        mTree.Figure.Skin = $"tree-{PlantTreeManager.LookOf(stage)}";
        mButterflies.Active = stage == PlantTreeManager.LastStage;
    }

    public void Water() => new Sequence(mWateringCan)
        .Append(mWateringCan.MoveTo(PourPosition, MoveSeconds)).Append(mWateringCan.TurnTo(40, MoveSeconds))
        .Call(() =>
        {
            mWater.Position = mWater.PositionOn(mWateringCan) + Spout;
            mWater.Active = true;
            mTree.Figure.Play("drink", loops: true);
            AudioManager.Instance.PlaySound("sound_watering");
        })
        .Pause(PourSeconds).Call(() => mWater.Active = false)
        .Append(mWateringCan.FadeTo(0, FadeSeconds))
        .Append(mWateringCan.MoveTo(CanPosition, MoveSeconds)).Join(mWateringCan.TurnTo(0, MoveSeconds));

    /// <summary>Animates the tree's growth. The picture changes in the middle of the animation.</summary>
    public void Grow(int stage)
    {
        mTree.Figure.Play("grow");
        mTree.Figure.Queue("idle", loops: true);
        After(.3f, () =>
        {
            ShowLook(stage);
            mOverlay.Burst("plant-grows", new(0, -100));
            if (stage == PlantTreeManager.LastStage) mOverlay.Burst("confetti", new(0, mOverlay.Box.Height), seconds: 6);
            AudioManager.Instance.PlaySound("sound_create");
        });
    }
}

/// <summary>Lets a butterfly flap its wings.</summary>
sealed class Fluttering : Behaviour
{
    readonly float offset = Dice.Looks.Between(0, 10);                   // so that butterflies don't flap at the same time

    protected override void OnUpdate() => Node.Scale.X = .4f + .6f * MathF.Abs(MathF.Sin((Clock.IdleTime + offset) * 7));
}
