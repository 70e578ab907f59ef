using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

partial class NameWindow
{
    readonly InputField mInputField_Entry;
    readonly Button mButtonContinue;

    protected NameWindow(string title, string description) : base(title) => Fill(
        Paragraph(description),
        mInputField_Entry = Input("PleaseEnterYourName", UserNameManager.LongestName).ForNames(),
        Buttons(mButtonContinue = Button(Green, "Continue", size: Large)));
}
