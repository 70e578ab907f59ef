namespace Cubegrove.Game.Teams;

/// <summary>A member asks for lives: five hearts say how many have been given.</summary>
public sealed class TeamMessage_Help : Element
{
    const int HelpMax = 5;

    readonly Text mTextName, mTextRequestingLife = Text("RequestingLife!").Left(), mTextProgress = Label(Red);
    readonly Picture mImageHelpProgress = new("team/hearts") { Width = 220 };
    readonly TextButton mButton_Help = Button(Green, "Help", "ui/heart"), mButton_HasHelp = Button(Grey, "Help", "ui/check");

    public TeamMessage_Help(string name, int given, bool hasHelped, bool isOwn)
    {
        mTextName = Heading().Left().Show(name);
        mTextProgress.Show($"{given}/{HelpMax}");
        mImageHelpProgress.Fill = given / (float)HelpMax;
        (mButton_Help.Active, mButton_HasHelp.Active) = (!isOwn && !hasHelped, !isOwn && hasHelped);
        Fill(new Picture("team/wish") { Wide = true }.With(Row(
            Column(mTextName, mTextRequestingLife, Row(new Picture("team/hearts-empty") { Width = 220 }.With(mImageHelpProgress), mTextProgress).In(Left)).Gap(Small).Wide(),
            mButton_Help, mButton_HasHelp).Wide()));
    }

    protected override void OnCreated()
    {
        mButton_Help.Attach(new FreeAnimation());
        mButton_Help.Clicked += () =>
        {
            PlayClick();
            mButton_Help.Add(new TeamHelp_Gold());
        };
    }
}
