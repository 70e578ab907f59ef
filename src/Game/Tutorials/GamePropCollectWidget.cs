using System.Numerics;
using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tutorials;

/// <summary>Animation on the home screen: newly unlocked boosters fly to the play button.</summary>
public sealed class GamePropCollectWidget(Node mPlay) : Space(1 / PictureTable.PixelsPerUnit)
{
    const int FlyCount = 3, Places = 5;
    const float Spacing = 80, BetweenProps = .2f;

    /// <summary>Start of the flight, where the window with the boosters was.</summary>
    static readonly Vector2 Source = new(0, 80);

    public static GamePropCollectWidget? Instance => RunningGame.Find<GamePropCollectWidget>();

    public void Play(PrizeKind booster, Action? done) => Run(Fly(booster, done));

    /// <summary>
    /// Lets three boosters fly. Calls <paramref name="done"/> even if the flight is interrupted, because the map waits for it.
    /// </summary>
    IEnumerator<Wait> Fly(PrizeKind booster, Action? done)
    {
        try
        {
            // one booster starts in the middle, the others at random places around it
            int[] otherPlaces = [.. Enumerable.Range(1, Places)];
            Dice.Looks.Shuffle(otherPlaces);
            var arrived = 0;
            foreach (var (x, y) in CircleBrush.Instance.GetOffsetsForRadii([0, .. otherPlaces[..(FlyCount - 1)]]))
            {
                var prop = new GamePropCollectElement(booster) { Position = Source + new Vector2(x, y) * Spacing, Scale = new(1.4f) };
                Add(prop);
                prop.ToBack();
                prop.Fly(prop.PositionOn(mPlay), () =>
                {
                    arrived++;
                    OnPropArrived();
                });
                this.Burst("collect", on: prop);
                yield return Wait.Seconds(BetweenProps);
            }
            yield return Wait.Until(() => arrived == FlyCount);
        }
        finally { done?.Invoke(); }
    }

    void OnPropArrived()
    {
        mPlay.KillTweens();
        mPlay.Scale = Vector2.One;
        mPlay.ShakeScale(.3f, .3f);
        this.Burst("collect", on: mPlay);
        ShakeManager.Instance.Shake();
    }
}

sealed class GamePropCollectElement : Node
{
    readonly Sprite mSubObj;

    public GamePropCollectElement(PrizeKind booster) => Add(mSubObj = new(GameUtils.GetBoosterSpriteName(booster)) { Scale = default });

    /// <summary>Appears, pauses briefly and flies to the target.</summary>
    public void Fly(Vector2 target, Action arrived)
    {
        mSubObj.ScaleTo(1, .2f).Ease(Ease.OutBack);
        AudioManager.Instance.PlaySound("sound_StarMove");
        MoveTo(target, .6f).Ease(Ease.InBack).Delay(.5f).Then(() =>
        {
            arrived();
            AudioManager.Instance.PlaySound("sound_StarArrival");
            Destroy();
        });
    }
}
