using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Base of all guides. A guide is a script of a few steps, each of which the player completes once: <see cref="Try"/>, <see cref="Tell"/>,
/// <see cref="Take"/>, <see cref="Look"/>. This class darkens the game, highlights what the step is about, blocks all other taps and
/// shows a hand or an arrow. It restores everything when the guide ends, also when the guide is hidden or fails.
/// </summary>
public abstract partial class GuideWindow : WindowBase
{
    /// <summary>Brightness of everything that is not highlighted, from 0 to 1.</summary>
    public const float Dark = .4f;
    /// <summary>Duration of darkening and brightening, in seconds.</summary>
    const float FadeSeconds = .1f;

    Func<IEnumerable<GridPoint>> findCells = static () => [];
    GridPoint[] litCells = [];
    Node? litPart;
    float light = 1, wantedLight = 1;
    /// <summary>True while the current step waits for a tap on a highlighted cell.</summary>
    bool wantsTap;
    /// <summary>True when the player has completed the current step.</summary>
    bool isStepDone;
    /// <summary>True if the highlighted cells were determined while nothing moved on the board.</summary>
    bool isSettled;

    protected static GamePlay? Board => GamePlay.Instance;
    protected static GameWindow? Display => GameWindow.Instance;

    protected abstract IEnumerator<Wait> Script();

    /// <summary>Completes the current step. Called when the player has done what it asks for.</summary>
    public void GuideNext() => isStepDone = true;

    protected override void OnCreated() => mNext.OnTap(OnNext);

    protected override void OnShown()
    {
        HideParts();
        Run(Guide());
    }

    IEnumerator<Wait> Guide()
    {
        try { yield return Wait.For(Script()); }
        finally                                              // also when the guide is hidden or fails
        {
            Restore();
            After(FadeSeconds, () => Active = false);
        }
    }

    // ---- steps of a script

    /// <summary>
    /// Waits for a tap on one of the cells; the hand points at the first. Ends the guide if no cell can be tapped any more.
    /// </summary>
    protected Wait Try(string? says, Func<IEnumerable<GridPoint>> cells)
    {
        Show(says, cells);
        (wantsTap, mHand.Active) = (true, true);
        Board?.TappableCells = litCells;
        return WaitForStep();
    }

    /// <summary>Shows a text, highlights cells or a part of the display, and waits for a tap on the button below the text.</summary>
    protected Wait Tell(string says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        Show(says, cells, part);
        mNext.Active = true;
        return WaitForStep();
    }

    /// <summary>Waits until the player taps the given button of the display.</summary>
    protected Wait Take(string says, Node button)
    {
        Show(says, part: button);
        mArrow.Active = true;
        return WaitForStep();
    }

    /// <summary>Shows the game at full brightness, with taps blocked, so that the player sees the result of the last step.</summary>
    protected Wait Look(float seconds = 1)
    {
        HideParts();
        return Wait.Seconds(seconds);
    }

    Wait WaitForStep()
    {
        isStepDone = false;
        return Wait.Until(() => isStepDone);
    }

    /// <summary>Completes the step. The shield catches the second click of a double click, which would hit the board.</summary>
    void OnNext()
    {
        GuideNext();
        Shield.Raise(Parent!);
    }

    // ---- highlighting and taps

    void Show(string? says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        HideParts();
        (findCells, litPart, wantedLight) = (cells ?? (static () => []), part, Dark);
        litCells = [.. findCells()];
        Display?.Dim(Dark, part);
        if (says == null) return;
        Say(says);
        ShowWords();
    }

    /// <summary>Hides all parts of the guide and blocks taps on the board, as between two steps.</summary>
    void HideParts()
    {
        (mTip_1.Active, mNext.Active, mHand.Active, mArrow.Active) = (false, false, false, false);
        Brighten();
        Board?.TappableCells = [];
        Display?.PauseIsBlocked = true;
    }

    /// <summary>Lets the whole game fade back to full brightness.</summary>
    void Brighten()
    {
        (wantedLight, wantsTap, isSettled) = (1, false, false);
        Display?.Dim(1);
    }

    protected virtual void Restore()
    {
        Brighten();
        Board?.TappableCells = null;
        Display?.PauseIsBlocked = false;
        mUI.IgnoresTaps = true;
        mUI.FadeTo(0, FadeSeconds);
    }

    protected override void OnHidden()
    {
        light = 1;
        Dim(light);
    }

    /// <summary>Sets the brightness of everything but the highlighted cells.</summary>
    protected virtual void Dim(float light) => Board?.Dim(light, litCells);

    protected override void OnUpdate()
    {
        var change = Clock.Passed / FadeSeconds;
        light += Math.Clamp(wantedLight - light, -change, change);
        var wasTapped = RunningGame.Current.Screen.Pointer.WasReleased;
        if (mNext.Active && !isStepDone && wasTapped) mNext.ShakeTurn(.4f, 8);      // draws attention to the button
        if (Board is { } board && isSettled != board.IsAtRest && !isStepDone) RefreshLitCells(board);
        Dim(light);
        PlaceParts();
    }

    /// <summary>Determines the highlighted cells again when the board has come to rest, since its pieces may have changed.</summary>
    void RefreshLitCells(GamePlay board)
    {
        isSettled = board.IsAtRest;
        if (!isSettled) return;
        litCells = [.. findCells()];
        if (!wantsTap) return;
        if (litCells.Any(board.CanTap)) board.TappableCells = litCells; else Active = false;
    }
}
