namespace Cubegrove.Game.Teams;

partial class TeamLivesWindow
{
    readonly Text mTextTotalFreeLivesNum = Golden(Huge), mTextNoLives = Paragraph(size: Large);
    readonly UIWarpContent<TeamLivesElement> mWarpContent = List<TeamLivesElement>();
    readonly TextButton mButtonRequest = Button(Red, "Request", "ui/heart", Large);

    public TeamLivesWindow() : base("FreeLives") => Fill(
        Text("TotalFreeLives"),
        new Picture("ui/hearts") { Width = 190 }.With(mTextTotalFreeLivesNum),
        Well(mWarpContent, mTextNoLives).Tall(),
        Buttons(mButtonRequest));
}
