using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>
/// What is seen of a cell: its ground, the layers on it and in front of its piece, and its part of the board's rim. It only shows what the
/// cell says. It stands on the cell's lower left; what is on it stands on the middle. A layer that the cell never had costs nothing.
/// </summary>
public sealed partial class CellElement : Node
{
    const float Half = GamePlay.Scale_X / 2;
    /// <summary>One reaction to a touch in so many seconds, whichever layer it is.</summary>
    const float Cooldown = .75f;

    readonly Node middle = new() { Position = new(Half, Half) };
    readonly Node mGroup = new() { Position = new(Half, Half) };

    BoardCell mData = null!;
    Sprite? mQiPao, mCage, mGrass, grassFront, mChainNet, gate;
    Figure? mChain;
    double lastShake = double.MinValue;
    Sequence? shake;

    static GamePlay Board => GamePlay.Instance!;

    /// <summary>Right after all cells of the board are known.</summary>
    public void Bind(BoardCell cell)
    {
        mData = cell;
        Add(new Sprite((cell.x + cell.y) % 2 == 0 ? "board/cell" : "board/cell-odd") { Position = new(Half, Half), Scale = new(1.02f), Depth = 1 }, middle, mGroup);
        Refresh();
        BuildOutline();
    }

    /// <summary>Shows the layers as they are now.</summary>
    public void Refresh()
    {
        var front = BoardElementBase.DepthAt(mData.x, mData.y) - .001f;     // just before the piece on this cell
        mGroup.Depth = front;
        Show(ref mQiPao, mData.bubble == 1 ? "board/bubble" : "", middle, -3 - (mData.x + mData.y) / 2000f);
        Show(ref mCage, mData.cage switch { 1 => "board/cage-1", 2 => "board/cage-2", _ => "" }, mGroup, 0);
        Show(ref mGrass, mData.grass == 1 ? "board/grass-back" : "", middle, front - .0002f);
        Show(ref grassFront, mData.grass == 1 ? "board/grass-front" : "", middle, front - .0004f);
        Show(ref mChainNet, mData.chainNet == 1 ? "board/net" : "", middle, front - .0006f);
        ShowChains(front - .0002f);
        ShowGate();
        RefreshChainNetEdges();
    }

    static void Show(ref Sprite? layer, string picture, Node on, float depth)
    {
        if (picture == "" && layer == null) return;
        if (layer == null) on.Add(layer = new() { Depth = depth });
        layer.Image = picture;
    }

    void ShowChains(float depth)
    {
        var shown = mData.chains is 1 or 2;
        if (!shown && mChain == null) return;
        if (mChain == null) middle.Add(mChain = new("chains") { Depth = depth });
        mChain.Active = shown;
        if (!shown) return;
        mChain.ClearMovements();
        mChain.Queue(mData.chains == 2 ? "rope1_idle" : "rope2_idle");
    }

    /// <summary>Pieces sink into the one and come out of the other.</summary>
    void ShowGate()
    {
        if (gate != null || mData.teleportKind == TeleportKind.none) return;
        var isExit = mData.teleportKind == TeleportKind.tpOut;
        Add(gate = new(isExit ? "board/gate-out" : "board/gate-in") { Name = isExit ? "tpOut" : "tpIn", Position = new(Half, isExit ? .748f : .02f), Order = 1 });
    }

    /// <summary>How brightly that is lit which lies on the cell; its ground is not.</summary>
    public void LightLayers(float light)
    {
        foreach (var layer in (ReadOnlySpan<Node?>)[mQiPao, mCage, mGrass, grassFront, mChain, mChainNet, mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom])
            layer?.Light = light;
    }

    // ---- reactions

    /// <summary>A tap on a cell that can't be played, because of this layer.</summary>
    public void PlayTap(EItemType layer)
    {
        switch (layer)
        {
            case EItemType.cage: PlayShake(); break;
            case EItemType.grass: PlayGrassRustle(0); break;
            case EItemType.chainNet:
                ShakeChainNet();
                AudioManager.Instance.PlaySound("sound_chain_net");
                break;
            case EItemType.chains: PlayChainHit(); break;
        }
    }

    public void PlayShake()
    {
        shake?.Kill();
        shake = mGroup.Wiggle();
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    void PlayChainHit()
    {
        if (mChain is not { Active: true }) return;
        mChain.ClearMovements();
        mChain.Queue(mData.chains == 2 ? "rope1_huang" : "rope2_huang");
        mChain.Queue(mData.chains == 2 ? "rope1_idle" : "rope2_idle", delay: mData.chains == 2 ? 1 : .9f);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    void ShakeChainNet()
    {
        if (MayReact()) Swing(mChainNet, 5, .35f);
    }

    /// <summary>Pieces have fallen out of the cell; it is the n-th in a wave.</summary>
    public void PlayGrassRustle(int index)
    {
        if (MayReact()) After(index * .05f, () =>
        {
            Swing(mGrass, 7, .6f);
            Swing(grassFront, -9, .6f);
        });
    }

    /// <inheritdoc cref="PlayGrassRustle"/>
    public void ShakeCover(int index)
    {
        if (MayReact()) After(index * .05f, () => Swing(mChainNet, 3, .45f));
    }

    bool MayReact()
    {
        if (lastShake >= Clock.Time - Cooldown) return false;
        lastShake = Clock.Time;
        return true;
    }

    /// <summary>To and fro, less and less.</summary>
    static void Swing(Sprite? layer, float degrees, float seconds)
    {
        if (layer is not { Image: not "" }) return;
        layer.KillTweens();
        new Sequence(layer)
            .Append(layer.TurnTo(degrees, seconds * .2f)).Append(layer.TurnTo(-degrees * .7f, seconds * .3f))
            .Append(layer.TurnTo(degrees * .35f, seconds * .25f)).Append(layer.TurnTo(0, seconds * .25f));
    }
}
