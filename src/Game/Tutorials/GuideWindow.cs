using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Base of all guides. A guide is a script of a few steps, each of which the player does once: <see cref="Try"/>, <see cref="Tell"/>,
/// <see cref="Take"/>, <see cref="Look"/>. What they share is here: the game lies in a soft dark, what matters is lit, nothing else can be
/// tapped, and a hand shows where. However a guide ends, it gives everything back.
/// </summary>
public abstract partial class GuideWindow : WindowBase
{
    /// <summary>What is left of the light, and the seconds in which it goes and comes back.</summary>
    public const float Dark = .4f;
    const float FadeSeconds = .1f;

    Func<IEnumerable<GridPoint>> findCells = static () => [];
    GridPoint[] litCells = [];
    Node? litPart;
    float light = 1, wantedLight = 1;
    /// <summary>This step waits for a tap on a lit cell.</summary>
    bool wantsTap;
    /// <summary>The player has done what this step waits for.</summary>
    bool isTold;
    /// <summary>The lit cells were found on a board at rest.</summary>
    bool isSettled;

    protected static GamePlay? Board => GamePlay.Instance;
    protected static GameWindow? Display => GameWindow.Instance;

    protected abstract IEnumerator<Wait> Script();

    /// <summary>The player has done what the guide waits for.</summary>
    public void GuideNext() => isTold = true;

    protected override void OnCreated() => mNext.OnTap(OnNext);

    protected override void OnShown()
    {
        Rest();
        Run(Guide());
    }

    IEnumerator<Wait> Guide()
    {
        try { yield return Wait.For(Script()); }
        finally                                              // also when it is hidden or fails
        {
            Restore();
            After(FadeSeconds, () => Active = false);
        }
    }

    // ---- the steps of which scripts are made

    /// <summary>One of these cells has to be tapped; the hand shows the first. If none of them does anything, or no longer, the guide is over.</summary>
    protected Wait Try(string? says, Func<IEnumerable<GridPoint>> cells)
    {
        Show(says, cells);
        (wantsTap, mHand.Active) = (true, true);
        Board?.TappableCells = litCells;
        return Told();
    }

    /// <summary>There is something to read, and perhaps to look at; a button leads on.</summary>
    protected Wait Tell(string says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        Show(says, cells, part);
        mNext.Active = true;
        return Told();
    }

    /// <summary>A button of the display has to be tapped.</summary>
    protected Wait Take(string says, Node button)
    {
        Show(says, part: button);
        mArrow.Active = true;
        return Told();
    }

    /// <summary>Nothing is dark, but nothing can be tapped either: the player sees what the last step has brought.</summary>
    protected Wait Look(float seconds = 1)
    {
        Rest();
        return Wait.Seconds(seconds);
    }

    Wait Told()
    {
        isTold = false;
        return Wait.Until(() => isTold);
    }

    /// <summary>A double click is one click: the second one must not burst the cubes below.</summary>
    void OnNext()
    {
        GuideNext();
        Shield.Raise(Parent!);
    }

    // ---- light and taps

    void Show(string? says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        Rest();
        (findCells, litPart, wantedLight) = (cells ?? (static () => []), part, Dark);
        litCells = [.. findCells()];
        Display?.Dim(Dark, part);
        if (says == null) return;
        Say(says);
        ShowWords();
    }

    /// <summary>Between two steps.</summary>
    void Rest()
    {
        (mTip_1.Active, mNext.Active, mHand.Active, mArrow.Active) = (false, false, false, false);
        LetLightIn();
        Board?.TappableCells = [];
        Display?.PauseIsBlocked = true;
    }

    /// <summary>Makes everything light again. What the guide has lit stays so until then.</summary>
    void LetLightIn()
    {
        (wantedLight, wantsTap, isSettled) = (1, false, false);
        Display?.Dim(1);
    }

    protected virtual void Restore()
    {
        LetLightIn();
        Board?.TappableCells = null;
        Display?.PauseIsBlocked = false;
        mUI.IsNumb = true;
        mUI.FadeTo(0, FadeSeconds);
    }

    protected override void OnHidden()
    {
        light = 1;
        Dim(light);
    }

    /// <summary>Leaves so much light on the game, but for what matters.</summary>
    protected virtual void Dim(float light) => Board?.Dim(light, litCells);

    protected override void OnUpdate()
    {
        var change = Clock.Passed / FadeSeconds;
        light += Math.Clamp(wantedLight - light, -change, change);
        if (mNext.Active && !isTold && RunningGame.Current.Screen.Pointer.WasReleased) mNext.ShakeTurn(.4f, 8);       // here it goes on
        if (Board is { } board && isSettled != board.IsAtRest && !isTold) LookAgain(board);
        Dim(light);
        PlaceParts();
    }

    /// <summary>Looks again when the board has come to rest: it may have changed.</summary>
    void LookAgain(GamePlay board)
    {
        isSettled = board.IsAtRest;
        if (!isSettled) return;
        litCells = [.. findCells()];
        if (!wantsTap) return;
        if (litCells.Any(board.CanTap)) board.TappableCells = litCells; else Active = false;
    }
}
