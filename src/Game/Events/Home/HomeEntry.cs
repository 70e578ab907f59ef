using System.Numerics;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Button of an event or offer on the home screen, with its picture and the time left. Tokens won in a level fly to it.</summary>
public sealed partial class HomeEntry : Button, ITokenTarget
{
    /// <summary>Distance by which the label reaches below the button if there is a progress bar.</summary>
    public const float LabelOverhangBelowBar = 24;

    const float LabelOverhang = 14, BadgeOverhang = 6;
    /// <summary>Extra width of the label at each side when it shows dates, because these are longer than the time left.</summary>
    const float DatesOverhang = 9;
    /// <summary>A note with more than two letters is smaller and higher than others, so that it doesn't hide the picture.</summary>
    const float LongNoteScale = .8f, LongNoteOverhang = 16;

    readonly IHomeEntrySource owner;
    readonly Text mTextCountDown = Label(Violet, size: Small);
    readonly Picture mPicture = new("ui/blank") { Width = 76 }, mTurningPart = new("ui/blank") { Width = 76 };
    readonly Badge mTip = Badge(Red), mRanking = Badge(Blue);
    readonly SlimBar mBar = new SlimBar().At(Bottom, over: -4);
    readonly Text mText_TipText = Label(Violet);
    readonly Picture mTipTextGroup;

    public HomeEntry(IHomeEntrySource owner) : base("ui/sign")
    {
        (this.owner, Width, Active) = (owner, 92, false);
        mTipTextGroup = Toast(mText_TipText).At(Left, over: -96);
        (mTipTextGroup.Width, mTipTextGroup.Active) = (260, false);
        mTurningPart.Attach(new TurnTable_Turn());
        Add(
            mPicture, mTurningPart, mBar, mTextCountDown.At(Bottom, over: LabelOverhang),
            mTip.At(TopRight, over: BadgeOverhang), mRanking.At(TopLeft, over: BadgeOverhang), mTipTextGroup);
    }

    public bool IsOffer => owner.IsOffer;

    /// <summary>Returns the entry of an event or offer; null if it isn't on the screen.</summary>
    public static HomeEntry? Of(IHomeEntrySource owner) =>
        RunningGame.Current.Screen.All<HomeEntry>().FirstOrDefault(entry => entry.owner == owner && entry.Shown);

    protected override void OnCreated()
    {
        owner.DecorateEntry(mPicture);
        Clicked += () =>
        {
            if (MainGroupWindow.Instance is { dragAxis: not DragAxis.none }) return;         // the player swipes to another page
            PlayClick();
            owner.OnTapped();
        };
    }

    protected override void OnHidden() => mTipTextGroup.Active = false;

    /// <summary>
    /// Called once a second by the node that contains the entry. A hidden entry gets no updates and couldn't show itself again.
    /// </summary>
    public void Refresh()
    {
        var sign = owner.Sign;
        Active = sign != null;
        if (sign == null) return;
        mPicture.Image = sign.Picture;
        mTextCountDown.Active = sign.SecondsLeft != null || sign.Dates != "";
        mTextCountDown.Pad = new(sign.Dates != "" ? -DatesOverhang : 0, 0);
        if (sign.Dates != "") mTextCountDown.Show(sign.Dates);
        else if (sign.SecondsLeft is >= 1 and var seconds) mTextCountDown.Show(sign.FormatTime(seconds));
        else mTextCountDown.Localise(sign.EndedText);
        (mTip.Active, mRanking.Active) = (sign.HasAlert || sign.BadgeCount > 0, sign.Note != "");
        mTip.Caption.Show(sign.BadgeCount > 0 ? $"{sign.BadgeCount}" : "!");
        mBar.Show(sign.Part ?? 0);
        mTextCountDown.Position.Y = mBar.Active ? -LabelOverhangBelowBar : -LabelOverhang;
        mTurningPart.Active = sign.HasAlert && sign.TurningPicture != "";
        if (mTurningPart.Active) mTurningPart.Image = sign.TurningPicture;
        mRanking.Caption.Show(sign.Note);
        var isLong = sign.Note.Length > 2;
        (mRanking.Scale, mRanking.Position.Y) = isLong ? (new(LongNoteScale), LongNoteOverhang) : (Vector2.One, BadgeOverhang);
    }
}
