using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>A bathtub with an animal in it. Each hit adds water, and after the last one the animal jumps out.</summary>
public sealed class BubbleBox_2_2_Element : BoardElementBase
{
    const float JumpSeconds = .9f;

    /// <summary>Animations of the animal by the number of hits left.</summary>
    static readonly string[] Movements = ["jump", "struggle2", "struggle1", "bathe", "bathe", "idle"];

    readonly Figure mObject = new("bather");
    readonly Sprite[] water = Layers("water", 4), foam = Layers("foam", 3);
    readonly Sprite mSteam = new("board/bath-steam");

    public BubbleBox_2_2_Element() =>
        mSpriteGroup.Add(new Sprite("board/bath-back"), mObject).Add(water).Add(foam).Add(new Sprite("board/bath-front"), mSteam);

    static Sprite[] Layers(string name, int count) =>
        [.. Enumerable.Range(1, count).Select(number => new Sprite($"board/bath-{name}-{number}"))];

    protected override bool IsMasked => false;

    protected override void OnRefresh()
    {
        if (mData.layers < 1)
        {
            Release();
            return;
        }
        var full = 5 - mData.layers;
        var foamy = full > 2 ? foam.Length : full - 1;
        for (var i = 0; i < water.Length; i++) water[i].Active = i < full;
        for (var i = 0; i < foam.Length; i++) foam[i].Active = i < foamy;
        mSteam.Active = full > 0;
        mObject.Play(Movements[Math.Min(mData.layers, 5)], loops: true);
    }

    /// <summary>Lets the animal jump towards the nearer side of the board, and removes the bathtub.</summary>
    void Release()
    {
        var border = Board.mBorder;
        mObject.Position += mData.GetLocalPosition();
        Board.mContent.Add(mObject);
        mObject.Order = 3;
        if (mData.x - border.minX + 1 < border.maxX - mData.x) mObject.Scale.X = -1;
        mObject.Play("jump");
        mObject.Destroy(after: JumpSeconds);
        Destroy();
    }

    public override void PlayTap() => PlaySqueeze();

    protected override void AnimateIdle(float time) =>
        (mSteam.Alpha, mSteam.Position.Y) = (.6f + .4f * MathF.Sin(time * 2.2f), .03f * MathF.Sin(time * 1.3f));
}
