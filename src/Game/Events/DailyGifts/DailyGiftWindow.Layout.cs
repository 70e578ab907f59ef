using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class DailyGiftWindow
{
    const float TextHeight = 150, ButtonsHeight = 190;

    readonly Text mText = Label(Violet, size: Huge);
    readonly DailyGiftBox[] mBoxes;
    readonly Button mButtonAds, mButtonClaim;
    readonly Link mButtonNoThanks = Link("NoThanks", Violet);

    protected DailyGiftWindow(DailyGiftManager gifts, VideoPlacement placement, DailyGiftLook look)
    {
        (this.gifts, this.look) = (gifts, look);
        video = new(placement, AdName) { Offered = $"{look.Figure}_video_shown", Tapped = $"{look.Figure}_video_tapped" };
        mBoxes = [.. Enumerable.Range(1, 3).Select(number => new DailyGiftBox($"{look.Figure}-1", $"{look.Figure}-{number}"))];
        mText.Lines = 3;
        FillFree(
            new Node { Wide = true, Height = TextHeight }.With(mText.In(Bottom)),
            Row(mBoxes).Gap(Small),
            new Node { Wide = true, Height = ButtonsHeight }.With(Column(
                Buttons(mButtonAds = Button(Orange, "Video", "ui/video", Huge), mButtonClaim = Button(Green, "Claim", size: Huge)),
                mButtonNoThanks).In(Top)));
    }
}
