using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Row with a request for lives. Hearts show how many lives were given.</summary>
public sealed class TeamMessage_Help : TeamMessageItem
{
    readonly Text mTextName = Heading().Left(), mTextProgress = Label(Red);
    readonly Picture mImageHelpProgress = new("team/hearts") { Width = 220 }, mLoading = Loading(Normal);
    readonly TextButton mButton_Help = Button(Green, "Help", "ui/heart"), mButton_HasHelp = Button(Grey, "Help", "ui/check");

    public TeamMessage_Help() => Fill(new Picture("team/wish") { Wide = true }.With(Row(
        Column(
            mTextName,
            Text("RequestingLife!").Left(),
            Row(new Picture("team/hearts-empty") { Width = 220 }.With(mImageHelpProgress), mTextProgress).In(Left)).Gap(Small).Wide(),
        mLoading, mButton_Help, mButton_HasHelp).Wide()));

    protected override void OnCreated()
    {
        mButton_Help.Attach(new FreeAnimation());
        mButton_Help.OnTap(OnHelp);
        mButton_HasHelp.OnTap(static () => SimpleInfoTipWindow.Tell("YouAlreadyHelped"));
    }

    void OnHelp()
    {
        var (chat, place) = (Nearest<TeamMessage>()!, mButton_Help.OnStage);
        var isRewarded = VantrelHelper.Instance.GiveTeamHelp(mData.Id);      // removes this row if it was the last missing life
        if (isRewarded) new TeamHelp_Gold().RiseFrom(place, chat);
    }

    public override void Refresh()
    {
        var (given, most) = (mData.HelpCur.Count, mData.HelpMax);
        mTextName.Show(mData.SenderNickName);
        mTextProgress.Show($"{given}/{most}");
        mImageHelpProgress.Fill = most > 0 ? given / (float)most : 0;
        mLoading.Active = mData.IsSending;
        (mButton_Help.Active, mButton_HasHelp.Active) = (!mData.IsMe && !mData.HasHelped, !mData.IsMe && mData.HasHelped);
    }
}
