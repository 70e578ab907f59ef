namespace Cubegrove.Game.Teams;

partial class TeamEditWindow
{
    readonly TeamIcon mTeamIcon = new(Huge);
    readonly Text mText_Name = Heading(size: Huge);
    readonly TeamTerms terms = new();
    readonly TextButton mButtonSave = Button(Green, "Save", size: Large);

    public TeamEditWindow() : base("TeamEdit") => Fill(Text("TeamLogo"), mTeamIcon, mText_Name, terms, Buttons(mButtonSave));
}
