namespace Cubegrove.Game.Events;

/// <summary>
/// Hints: a tap on a stone or on the prize explains it.
/// On the first visit a guide shows three of these hints, and darkens everything but the node that is explained.
/// </summary>
partial class LavaActivityWindow
{
    const float DimmedLight = .35f;

    Queue<LavaStoneElement>? hintsToShow;

    bool IsGuiding => hintsToShow != null;

    void ConnectHints()
    {
        foreach (var stone in mStoneElement) ButtonListener.Get(stone, scaleOnPress: false).onClick = _ => OnTapped(() => Explain(stone));
        mButton_GrandPrize.Clicked += () => OnTapped(ExplainPrize);
        mBubble.Clicked += ShowNextHint;
    }

    static void OnTapped(Action explain)
    {
        PlayClick();
        explain();
    }

    void Explain(LavaStoneElement stone)
    {
        var text = Text(size: Large);
        text.Lines = 2;
        if (stone.Number == 0) text.Localise("LavaActivityBeginHint");
        else if (stone.Number == Lava.Progress) text.Localise("LavaActivityPlayerLeftHint", Lava.CountPlayers(stone.Number));
        else text.Localise("LavaActivityStageHint");
        mBubble.Show(stone.HintTarget, text);
    }

    void ExplainPrize() => mBubble.Show(mButton_GrandPrize, Text("LavaActivityAwardHint", Large));

    // ---- the guide

    /// <summary>Starts the guide: it explains the current stone, the next one and the prize.</summary>
    void BeginGuide()
    {
        var current = Lava.ShownProgress;
        var next = Math.Min(current + 1, LavaActivityManager.Stages);
        hintsToShow = new([mStoneElement[current], mStoneElement[next], mStoneElement[^1]]);
        ShowNextHint();
    }

    void ShowNextHint()
    {
        if (hintsToShow == null) return;
        if (!hintsToShow.TryDequeue(out var stone))
        {
            EndGuide();
            return;
        }
        Highlight(stone);
        if (stone == mStoneElement[^1]) ExplainPrize(); else Explain(stone);
    }

    void EndGuide()
    {
        hintsToShow = null;
        Highlight(null);
    }

    /// <summary>Darkens everything but one node; with null, nothing is dark.</summary>
    void Highlight(Node? lit)
    {
        // The tweens belong to the window, since the opening animation ends those of the landscape and the title.
        foreach (var part in (Node[])[mBG, mRibbon, mButtonClose, mTop, mBottom, .. mStoneElement])
            Tween.To(this, .2f, float.Lerp, () => part.Light, light => part.Light = light, lit == null || lit == part ? 1 : DimmedLight);
    }

    /// <summary>Closes the window. During the guide it shows the next hint instead, as a tap does.</summary>
    protected override void OnClose()
    {
        if (IsGuiding)
        {
            ((ITappable)mBubble).OnClick(new());
            return;
        }
        base.OnClose();
        SoundThrottle.Instance.Play("pass_ui_open", .1f);
    }
}
