using System.Numerics;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>An event's place on the home screen: a picture, and how long it still runs. What a won level brought flies there.</summary>
public sealed partial class HomeEntry : Button, ICollectsTokens
{
    const float UnderPicture = 14, UnderBar = 24, OverCorner = 6;
    /// <summary>Days of the calendar are longer than a time, and may reach beyond the picture.</summary>
    const float BesidePicture = 9;
    /// <summary>A long note lies above the picture, else it would hide that.</summary>
    const float LongNote = .8f, OverPicture = 16;

    readonly IStandsOnHome owner;
    readonly Text mTextCountDown = Label(Violet, size: Small);
    readonly Picture mPicture = new("ui/blank") { Width = 76 }, mTurningPart = new("ui/blank") { Width = 76 };
    readonly Badge mTip = Badge(Red), mRanking = Badge(Blue);
    readonly SlimBar mBar = new SlimBar().At(Bottom, over: -4);
    readonly Text mText_TipText = Label(Violet);
    readonly Picture mTipTextGroup;

    public HomeEntry(IStandsOnHome owner) : base("ui/sign")
    {
        (this.owner, Width, Active) = (owner, 92, false);
        mTipTextGroup = Toast(mText_TipText).At(Left, over: -96);
        (mTipTextGroup.Width, mTipTextGroup.Active) = (260, false);
        mTurningPart.Attach(new TurnTable_Turn());
        Add(mPicture, mTurningPart, mBar, mTextCountDown.At(Bottom, over: UnderPicture), mTip.At(TopRight, over: OverCorner), mRanking.At(TopLeft, over: OverCorner), mTipTextGroup);
    }

    public bool IsOffer => owner.IsOffer;

    /// <summary>The place of that event or offer, if it can be seen.</summary>
    public static HomeEntry? Of(IStandsOnHome owner) => RunningGame.Current.Screen.All<HomeEntry>().FirstOrDefault(entry => entry.owner == owner && entry.Shown);

    protected override void OnCreated()
    {
        owner.Enliven(mPicture);
        Clicked += () =>
        {
            if (MainGroupWindow.Instance is { dragAxis: not DragAxis.none }) return;         // the end of a swipe is no tap
            PlayClick();
            owner.OnTapped();
        };
    }

    protected override void OnHidden() => mTipTextGroup.Active = false;

    /// <summary>By the page, once a second: what is hidden can't show itself.</summary>
    public void Refresh()
    {
        var sign = owner.Sign;
        Active = sign != null;
        if (sign == null) return;
        mPicture.Image = sign.Picture;
        mTextCountDown.Active = sign.SecondsLeft != null || sign.Dates != "";
        mTextCountDown.Pad = new(sign.Dates != "" ? -BesidePicture : 0, 0);
        if (sign.Dates != "") mTextCountDown.Show(sign.Dates);
        else if (sign.SecondsLeft is >= 1 and var seconds) mTextCountDown.Show(sign.WriteTime(seconds)); else mTextCountDown.Say(sign.WhenOver);
        (mTip.Active, mRanking.Active) = (sign.Calls || sign.Waiting > 0, sign.Note != "");
        mTip.Caption.Show(sign.Waiting > 0 ? $"{sign.Waiting}" : "!");
        mBar.Show(sign.Part ?? 0);
        mTextCountDown.Position.Y = mBar.Active ? -UnderBar : -UnderPicture;
        mTurningPart.Active = sign.Calls && sign.TurningPart != "";
        if (mTurningPart.Active) mTurningPart.Image = sign.TurningPart;
        mRanking.Caption.Show(sign.Note);
        (mRanking.Scale, mRanking.Position.Y) = sign.Note.Length > 2 ? (new(LongNote), OverPicture) : (Vector2.One, OverCorner);
    }
}
