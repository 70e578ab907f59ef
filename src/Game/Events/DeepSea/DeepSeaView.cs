using Cubegrove.Engine.Effects;
using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Events;

/// <summary>Scrolling view of the sea, from the surface to the dark bottom, with the turtle and the steps of the dive.</summary>
public sealed class DeepSeaView : Node
{
    const float StartDepth = 420, FirstStepDepth = 610, BottomDepth = 8900, StepHeight = 260;
    /// <summary>Distance from the middle of the sea at each step. The turtle passes on one side, and the shell lies on the other.</summary>
    const float TurtleAside = 76, ShellAside = 196;
    /// <summary>Height of the turtle on the screen: 0 is the top, 1 the bottom. The list of finds covers the lower end.</summary>
    const float TurtleAt = .42f;

    /// <summary>
    /// Pictures of the water, one behind the other, the last one in front. Each fades out between two depths, except for the dark one.
    /// </summary>
    readonly (Backdrop Water, float From, float To)[] mWaters =
    [
        (new("deep-sea/water-dark"), 0, 0),
        (new("deep-sea/water-blue"), 4400, 6000),
        (new("deep-sea/water-bright"), 1500, 3200),
    ];
    readonly Node mContent = new() { Wide = true, Height = BottomDepth };
    readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    readonly Node mSeaTurtle = new() { Width = 190, Height = 190 };
    readonly Figure mFigure = new("turtle") { Scale = new(.95f) };
    readonly Picture mGlow = new Picture("fx/glow") { Width = 460 }.At(Middle);

    /// <summary>The steps of the dive, from the surface down.</summary>
    public DeepSeaElement[] Steps { get; } = [.. Enumerable.Range(1, DeepSeaPrizes.Steps).Select(static step => new DeepSeaElement(step))];

    public DeepSeaView()
    {
        (Wide, Tall) = (true, true);
        foreach (var (water, _, _) in mWaters) Add(water.In(Top));
        mContent.Add(new Picture("deep-sea/bottom") { Wide = true }.At(Bottom, over: 0));
        AddAnimalsAndPlants();
        for (var step = 1; step < Steps.Length; step++)
        {
            var path = new Picture("deep-sea/way") { Width = 180, Scale = new(SideOf(step), 1) };
            mContent.Add(PlaceAt(path, 0, DepthOf(step) + StepHeight / 2));
        }
        for (var step = 1; step <= Steps.Length; step++) mContent.Add(PlaceAt(Steps[step - 1], -SideOf(step) * ShellAside, DepthOf(step)));
        mContent.Add(mSeaTurtle.With(mGlow, Overlay().With(new Effect("sea-trail"), mFigure)).At(Top, over: 0));
        Add(mScrollRect.With(mContent), EffectLayer("sea-air"));
    }

    /// <summary>Depth of a step. Step 0 is the start of the dive.</summary>
    public static float DepthOf(int step) => step < 1 ? StartDepth : FirstStepDepth + (step - 1) * StepHeight;

    /// <summary>Number of steps that the turtle has reached at a depth.</summary>
    public static int StepsAt(float depth)
    {
        const float nearly = .01f;
        return Math.Clamp((int)MathF.Floor((depth + nearly - FirstStepDepth) / StepHeight) + 1, 0, DeepSeaPrizes.Steps);
    }

    /// <summary>Side on which the turtle passes a step: 1 is right, −1 left.</summary>
    static int SideOf(int step) => step % 2 == 0 ? -1 : 1;

    /// <summary>Returns a node for the sea with <paramref name="part"/> at this place.</summary>
    /// <param name="aside">Distance from the middle; negative on the left.</param>
    static Node PlaceAt(Node part, float aside, float depth)
    {
        const float room = 400;
        var place = new Node { Floats = true, Width = room, Height = room, Anchor = new(.5f, 0), Position = new(aside, room / 2 - depth) };
        return place.With(part);
    }

    protected override void OnCreated() => mScrollRect.Moved += ShowLight;

    // ---- the turtle

    public bool Swims { set => mFigure.Play(value ? "swim" : "idle", loops: true); }

    /// <summary>Depth of the turtle. A new value also scrolls the sea, so that the turtle stays in view.</summary>
    public float DiveDepth
    {
        get;
        set
        {
            field = value;
            var (sin, cos) = MathF.SinCos((value - FirstStepDepth) / StepHeight * MathF.PI);
            mSeaTurtle.Position = new(TurtleAside * cos, mSeaTurtle.Height / 2 - value);
            mSeaTurtle.Turn = -14 * sin;
            mScrollRect.Offset = Math.Clamp(value - Box.Height * TurtleAt, 0, mScrollRect.MaxOffset);
            ShowLight();
        }
    }

    void ShowLight()
    {
        var depth = mScrollRect.Offset + Box.Height * TurtleAt;
        foreach (var (water, from, to) in mWaters)
            if (to > 0) water.Alpha = 1 - Math.Clamp((depth - from) / (to - from), 0, 1);
        mGlow.Alpha = .55f * Math.Clamp(DiveDepth / BottomDepth, 0, 1);
    }

    // ---- animals and plants

    static readonly string[] Ledges = ["coral", "sponge", "kelp"], DeepLedges = ["glow", "kelp", "glow", "coral"];

    static readonly (string Who, float Depth, float Width, float Seconds)[] Swimmers =
    [
        ("fish", 340, 210, 15), ("fish-blue", 900, 190, 18), ("fish", 1300, 170, 13), ("fish-violet", 1760, 200, 17),
        ("whale", 2450, 330, 46), ("fish-blue", 3100, 200, 16), ("fish-violet", 3700, 190, 19), ("fish", 4300, 160, 14),
        ("lantern", 5250, 220, 26), ("lantern", 6300, 270, 30), ("fish-violet", 6850, 170, 20), ("lantern", 7500, 240, 24),
    ];

    /// <summary>Animals that float in one place, opposite the shell of a step.</summary>
    static readonly (string Who, int Step)[] Floaters =
    [
        ("jelly", 6), ("octopus", 9), ("jelly-blue", 12), ("jelly", 15), ("jelly-blue", 18),
        ("octopus", 20), ("jelly", 22), ("jelly-blue", 25), ("jelly-blue", 28), ("jelly", 29),
    ];

    void AddAnimalsAndPlants()
    {
        for (var step = 1; step <= Steps.Length; step++)
        {
            var (side, depth) = (SideOf(step), DepthOf(step));
            var name = step == 17 ? "ship" : step < 14 ? Ledges[step % Ledges.Length] : DeepLedges[step % DeepLedges.Length];
            var light = 1 - .45f * depth / BottomDepth;
            var ledge = new Picture($"deep-sea/ledge-{name}") { Width = 360, Scale = new(-side, 1), Light = light };
            mContent.Add(PlaceAt(ledge, -side * 300, depth - 36));
        }
        foreach (var (who, depth, width, seconds) in Swimmers)
        {
            var swimmer = new Picture($"deep-sea/{who}") { Width = width };
            swimmer.Attach(new Cruising(seconds));
            mContent.Add(PlaceAt(swimmer, 0, depth));
        }
        foreach (var (who, step) in Floaters)
        {
            var floater = new Picture($"deep-sea/{who}") { Width = 190 };
            floater.Attach(new Floating(far: 16, seconds: 5));
            mContent.Add(PlaceAt(floater, SideOf(step) * 250, DepthOf(step) - 30));
        }
    }

    /// <summary>Lets an animal swim from one side of the sea to the other and back, again and again.</summary>
    /// <param name="seconds">Time for both ways together.</param>
    sealed class Cruising(float seconds) : Behaviour
    {
        const float Far = 470;

        readonly float began = Dice.Looks.Between(0, 1);

        protected override void OnUpdate()
        {
            var part = (float)((Clock.Time / seconds + began) % 1 * 2);
            var returns = part > 1;
            Node.Scale.X = returns ? -1 : 1;
            Node.Position = new((returns ? 3 - 2 * part : 2 * part - 1) * Far, MathF.Sin(part * MathF.Tau * 2) * 12);
        }
    }
}
