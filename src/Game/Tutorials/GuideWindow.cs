using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Base of all guides, which explain something to the player during a level. A guide is a script of a few steps: <see cref="AskToTap"/>,
/// <see cref="AskToPress"/>, <see cref="Explain"/>, <see cref="ShowResult"/>. In each step, this class darkens the game except for what the
/// step is about, and blocks all other taps. Everything is restored when the guide ends, even if it is hidden or fails.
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
    /// <summary>True once the player has completed the current step.</summary>
    bool isStepDone;
    /// <summary>True if the board was at rest when the highlighted cells were determined.</summary>
    bool isSettled;

    protected static GamePlay? Board => GamePlay.Instance;
    protected static GameWindow? Display => GameWindow.Instance;

    protected abstract IEnumerator<Wait> Script();

    /// <summary>Completes the current step. Called when the player has done what the step asks for.</summary>
    public void GuideNext() => isStepDone = true;

    protected override void OnCreated() => mNext.OnTap(GuideNext);

    protected override void OnShown()
    {
        HideParts();
        Run(Guide());
    }

    IEnumerator<Wait> Guide()
    {
        try
        {
            yield return Wait.Frame;                         // until the window is set up and has a layout, so that its parts can be placed
            yield return Wait.For(Script());
        }
        finally                                              // also when the guide is hidden or fails
        {
            Restore();
            After(FadeSeconds, () => Active = false);
        }
    }

    // ---- steps of a script

    /// <summary>
    /// Highlights cells and waits until the player taps one of them. A hand points at the first cell. The guide ends if none of the cells
    /// can be tapped any more.
    /// </summary>
    /// <param name="says">Key of the text, or null for none.</param>
    /// <param name="cells">Called again whenever the board has come to rest.</param>
    protected Wait AskToTap(string? says, Func<IEnumerable<GridPoint>> cells)
    {
        Show(says, cells);
        wantsTap = true;
        FadeIn(mHand);
        Board?.TappableCells = litCells;
        return WaitForStep();
    }

    /// <summary>Shows a text, highlights cells or a part of the display, and waits for a tap on the "Next" button.</summary>
    protected Wait Explain(string says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        Show(says, cells, part);
        mNext.Active = true;
        return WaitForStep();
    }

    /// <summary>Shows a text, highlights the button of a booster, and waits until the player taps this button.</summary>
    protected Wait AskToPress(string says, PropElement button)
    {
        Show(says, part: button);
        PropElement.mCurCanUseProp = button.mKind;
        FadeIn(mArrow);
        return WaitForStep();
    }

    /// <summary>Pauses the guide, so that the player can see the result of the last step. Taps stay blocked.</summary>
    protected Wait ShowResult()
    {
        HideParts();
        return Wait.Seconds(1);
    }

    Wait WaitForStep()
    {
        isStepDone = false;
        return Wait.Until(() => isStepDone);
    }

    // ---- highlighting and taps

    void Show(string? says, Func<IEnumerable<GridPoint>>? cells = null, Node? part = null)
    {
        HideParts();
        (findCells, litPart, wantedLight) = (cells ?? (static () => []), part, Dark);
        litCells = [.. findCells()];
        Display?.Dim(Dark, part);
        if (says == null) return;
        ShowHint(says);
        ShowBubble();
    }

    /// <summary>Hides the text, the hand and the arrow, and blocks taps on the board and the boosters until the next step.</summary>
    void HideParts()
    {
        (mTip_1.Active, mNext.Active, mHand.Active, mArrow.Active) = (false, false, false, false);
        Brighten();
        Board?.TappableCells = [];
        PropElement.mCurCanUseProp = PrizeKind.none;
        Display?.PauseIsBlocked = true;
    }

    /// <summary>Lets the game return to full brightness gradually.</summary>
    void Brighten()
    {
        (wantedLight, wantsTap, isSettled) = (1, false, false);
        Display?.Dim(1);
    }

    /// <summary>Lets the player use everything again.</summary>
    void Restore()
    {
        Brighten();
        Board?.TappableCells = null;
        PropElement.mCurCanUseProp = PrizeKind.autoMax;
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
    }

    /// <summary>Places the hand and the arrow in the same step in which the script has shown them.</summary>
    protected override void OnLateUpdate() => PlaceParts();

    /// <summary>Determines the highlighted cells again when the board has come to rest, because its pieces may have moved.</summary>
    void RefreshLitCells(GamePlay board)
    {
        isSettled = board.IsAtRest;
        if (!isSettled) return;
        litCells = [.. findCells()];
        if (!wantsTap) return;
        if (litCells.Any(board.CanTap)) board.TappableCells = litCells; else Active = false;
    }
}
