namespace Cubegrove.Game.Board;

/// <summary>
/// A reactor with eight coloured vials. When all vials are removed, it closes its door, explodes, and hits the whole board.
/// </summary>
public sealed class NuclearDeviceElement : BoardElementBase
{
    const float Spacing = 38, SunkBy = .74f;

    readonly Sprite[] vials =
        [.. Enumerable.Range(0, 8).Select(place => new Sprite { Position = new((place - 3.5f) * Spacing * Unit, 0) })];
    readonly Sprite mDoor = new("board/reactor-door") { Active = false }, light = new("board/reactor-light") { Glows = true };

    public NuclearDeviceElement() =>
        mSpriteGroup.Add(new Sprite("board/reactor-back"), light).Add(vials).Add(mDoor, new Sprite("board/reactor-front"));

    protected override bool IsMasked => false;

    protected override void OnRefresh()
    {
        for (var place = 0; place < vials.Length; place++)
        {
            var vial = vials[place];
            var colour = place < mData.nuclearColors.Count ? mData.nuclearColors[place] : EColorType.none;
            if (colour != EColorType.none) vial.Image = $"board/vial-{colour}";
            else if (vial is { Image: not "", Position.Y: 0 }) vial.MoveYTo(-SunkBy, .2f).Ease(Ease.OutSine);
        }
        if (mData.layers < NumberOfVials) PlaySqueeze(silent: true);
        if (mData.layers < 1) Run(Explode());
    }

    static int NumberOfVials => PieceKinds.Of(EItemType.nuclear_device).Layers;

    /// <summary>Closes the door and starts the explosion. No new pieces drop in until it has reached most of the board.</summary>
    IEnumerator<Wait> Explode()
    {
        Board.AddBusy();
        (mDoor.Active, mDoor.Scale) = (true, new(1, .05f));
        mDoor.ScaleTo(1, .3f).Ease(Ease.OutBounce);
        mSpriteGroup.ShakeTurn(1, 3, vibrato: 30, fades: false);
        yield return Wait.Seconds(1);

        var blast = new NuclearBlastEffect { Position = mData.GetLocalPosition() };
        Board.mContent.Add(blast);
        blast.Play(mData.x, mData.y);
        mSpriteGroup.FadeTo(0, .3f);
        yield return Wait.Seconds(1);

        Board.RemoveBusy();
        Destroy(after: 2);
    }

    public override void PlayTap() => PlaySqueeze();

    protected override void AnimateIdle(float time) => light.Alpha = .35f + .35f * MathF.Sin(time * 3);
}
