using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shows a cell: its background, its layers such as a cage or grass, and its part of the frame around the board. The piece on the cell has
/// a node of its own. The position is the lower-left corner of the cell.
/// </summary>
public sealed partial class CellElement : Node
{
    const float Half = GamePlay.Scale_X / 2;
    /// <summary>Shortest time between two animations of the layers, in seconds.</summary>
    const float Cooldown = .75f;

    readonly Node middle = new() { Position = new(Half, Half) };
    readonly Node mGroup = new() { Position = new(Half, Half) };

    BoardCell mData = null!;
    Sprite? mQiPao, mCage, mGrass, grassFront, mChainNet, gate;
    Figure? mChain;
    double lastShake = double.MinValue;
    Sequence? shake;

    static GamePlay Board => GamePlay.Instance!;

    /// <summary>Sets the cell. Called once, when all cells of the board exist, because the frame depends on the neighbours.</summary>
    public void Bind(BoardCell cell)
    {
        mData = cell;
        var background = (cell.x + cell.y) % 2 == 0 ? "board/cell" : "board/cell-odd";
        Add(new Sprite(background) { Position = new(Half, Half), Scale = new(1.02f), Depth = 1 }, middle, mGroup);
        Refresh();
        BuildFrame();
    }

    /// <summary>Updates the pictures of all layers.</summary>
    public void Refresh()
    {
        var front = BoardElementBase.DepthAt(mData.x, mData.y) - .001f;     // just in front of the piece on this cell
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
        mChain.Stop();
        mChain.Queue(mData.chains == 2 ? "rope1_idle" : "rope2_idle");
    }

    /// <summary>Adds the picture of a teleport entry or exit.</summary>
    void ShowGate()
    {
        if (gate != null || mData.teleportKind == TeleportKind.none) return;
        var isExit = mData.teleportKind == TeleportKind.tpOut;
        Add(gate = new(isExit ? "board/gate-out" : "board/gate-in")
        {
            Name = isExit ? "tpOut" : "tpIn",
            Position = new(Half, isExit ? .748f : .02f),
            Order = 1,
        });
    }

    /// <summary>Sets the brightness of the layers. The background keeps its own.</summary>
    public void LightLayers(float light)
    {
        ReadOnlySpan<Node?> layers =
        [
            mQiPao, mCage, mGrass, grassFront, mChain,
            mChainNet, mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom,
        ];
        foreach (var layer in layers) layer?.Light = light;
    }

    // ---- reactions

    /// <summary>Animates the layer that was tapped.</summary>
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
        mChain.Stop();
        mChain.Queue(mData.chains == 2 ? "rope1_huang" : "rope2_huang");
        mChain.Queue(mData.chains == 2 ? "rope1_idle" : "rope2_idle", delay: mData.chains == 2 ? 1 : .9f);
        AudioManager.Instance.PlaySound("sound_button_clicked");
    }

    void ShakeChainNet()
    {
        if (MayReact()) Swing(mChainNet, 5, .35f);
    }

    /// <summary>Moves the grass after a piece has fallen out of the cell.</summary>
    /// <param name="index">Number of cells above this one that also move. Each delays the animation a little.</param>
    public void PlayGrassRustle(int index)
    {
        if (MayReact()) After(index * .05f, () =>
        {
            Swing(mGrass, 7, .6f);
            Swing(grassFront, -9, .6f);
        });
    }

    /// <summary>Moves the chain net after a piece has fallen out of the cell.</summary>
    /// <param name="index">Number of cells above this one that also move. Each delays the animation a little.</param>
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

    /// <summary>Swings a layer to both sides, with decreasing angles.</summary>
    static void Swing(Sprite? layer, float degrees, float seconds)
    {
        if (layer is not { Image: not "" }) return;
        layer.KillTweens();
        new Sequence(layer)
            .Append(layer.TurnTo(degrees, seconds * .2f)).Append(layer.TurnTo(-degrees * .7f, seconds * .3f))
            .Append(layer.TurnTo(degrees * .35f, seconds * .25f)).Append(layer.TurnTo(0, seconds * .25f));
    }
}
