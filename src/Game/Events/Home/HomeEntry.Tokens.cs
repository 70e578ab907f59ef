using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>
/// Animation of the tokens that a won level has brought, such as cups for a race. They fly one after the other from the middle of the
/// screen to the entry, which shakes whenever one lands.
/// </summary>
partial class HomeEntry
{
    const float SecondsBetweenTokens = .2f, TokenSpacing = 30;
    /// <summary>From this number of tokens on, the number is shown, too.</summary>
    const int MinShownCount = 4;

    Tween? pulse;

    public bool Collects(LevelToken token) => owner is ITokenReceiver receiver && receiver.Token == token && owner.Sign != null;

    public void ReceiveTokens(int count, Action done)
    {
        var overlay = Overlay();
        (Nearest<WindowBase>() ?? Parent!).Add(overlay);
        Run(SendTokens(overlay, ScatterPlaces(count), done));
        if (count >= MinShownCount) ShowCount(overlay, count);
        if (owner.Hint is { } hint) Run(ShowHint(hint.Text, hint.Count));
    }

    IEnumerator<Wait> ShowHint(string text, int count)
    {
        yield return Wait.Seconds(.5f);
        mText_TipText.Localise(text, count);
        (mTipTextGroup.Active, mTipTextGroup.Scale) = (true, default);
        mTipTextGroup.ScaleTo(1, .2f).Ease(Ease.OutBack);
        yield return Wait.Seconds(2);
        mTipTextGroup.Active = false;
    }

    /// <summary>
    /// Returns where the tokens start: the first one in the middle, the others at random places around it. More tokens need a larger
    /// circle.
    /// </summary>
    static List<(int X, int Y)> ScatterPlaces(int count)
    {
        int[] places = [.. Enumerable.Range(1, Math.Max(0, 3 * count - 4))];
        Dice.Looks.Shuffle(places);
        return CircleBrush.Instance.GetOffsetsForRadii([0, .. places.Take(count - 1)]);
    }

    IEnumerator<Wait> SendTokens(Space overlay, List<(int X, int Y)> places, Action done)
    {
        var inFlight = places.Count;
        foreach (var (x, y) in places)
        {
            var token = new FlyingToken(owner.TokenPicture) { Position = new Vector2(x, y) * TokenSpacing };
            overlay.Add(token);
            token.ToBack();
            token.FlyTo(token.PositionOn(this), () =>
            {
                Pulse(overlay);
                CountLanded();
                if (--inFlight > 0) return;
                overlay.Destroy(after: 2);
                done();
            });
            yield return Wait.Seconds(SecondsBetweenTokens);
        }
    }

    /// <summary>Updates the entry when a token lands. Its numbers don't include tokens that are still flying.</summary>
    void CountLanded()
    {
        if (owner is ITokenReceiver { Token: var token })
        {
            ref var notLanded = ref GamePlay.mGameStatus.TokensWon(token);
            if (notLanded > 0) notLanded--;
        }
        Refresh();
    }

    /// <summary>Plays the effect for something that has arrived at the entry.</summary>
    public void Pulse()
    {
        var overlay = Overlay();
        (Nearest<WindowBase>() ?? Parent!).Add(overlay);
        Pulse(overlay);
        overlay.Destroy(after: 2);
    }

    void Pulse(Space overlay)
    {
        AudioManager.Instance.PlaySound("sound_StarArrival");
        if (pulse == null) pulse = ShakeScale(.3f, .3f); else pulse.Restart();
        overlay.Burst("token-lands", on: this);
        ShakeManager.Instance.Shake();
    }

    static void ShowCount(Space overlay, int count)
    {
        var text = new Sheet { Position = new(0, 110), Scale = default }.With(Golden(Huge).Show($"+{count}"));
        overlay.Add(text);
        new Sequence(text)
            .Append(text.ScaleTo(1.18f, .2f).Ease(Ease.OutSine)).Append(text.ScaleTo(1, .15f).Ease(Ease.InSine)).Pause(.2f)
            .Append(text.MoveYTo(160, .35f).Ease(Ease.InCubic))
            .Delay(count * SecondsBetweenTokens * .35f).Then(() => text.Destroy());
    }
}

/// <summary>Picture of a token that fades in, bounces twice on the spot, and then jumps to its target.</summary>
sealed class FlyingToken : Node
{
    const float JumpHeight = 50;

    static readonly (float At, float X, float Y, float Seconds, Func<float, float> Ease)[] Squashes =
    [
        (.05f, 1.08f, .938f, .066f, Ease.OutCubic), (.116f, .95f, 1.03f, .1f, Ease.InOutCubic), (.216f, 1, 1, .066f, Ease.OutCubic),
        (.382f, 1.1f, .928f, .066f, Ease.OutCubic), (.448f, .916f, 1.122f, .066f, Ease.InCubic), (.514f, 1, 1, .066f, Ease.OutSine),
    ];

    public FlyingToken(string picture) => Add(new Sprite(picture) { Scale = new(.75f) });

    public void FlyTo(Vector2 target, Action arrived)
    {
        Alpha = 0;
        AudioManager.Instance.PlaySound("sound_StarMove");
        var flight = new Sequence(this).Insert(0, FadeTo(1, .15f).Ease(Ease.InSine));
        foreach (var (at, x, y, seconds, ease) in Squashes) flight.Insert(at, ScaleTo(new Vector2(x, y), seconds).Ease(ease));
        flight.Insert(.481f, MoveXTo(target.X, .3f).Ease(Ease.Linear))
            .Insert(.481f, MoveYTo(Position.Y + JumpHeight, .15f).Ease(Ease.OutCubic))
            .Insert(.631f, MoveYTo(target.Y, .15f).Ease(Ease.InCubic))
            .Then(() =>
            {
                Destroy();
                arrived();
            });
    }
}
